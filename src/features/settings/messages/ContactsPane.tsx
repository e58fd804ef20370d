// Customer support and, where the customer has one, their account manager.
import HeadsetIcon from 'lucide/dist/esm/icons/headset.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ManagerPhoto, managerPhotoAddress } from '@/banking/settings/ManagerPhoto';
import { call, sendMail } from '@/core/links/links';
import {
  CUSTOMER_SUPPORT_MAIL,
  CUSTOMER_SUPPORT_NUMBER,
  CUSTOMER_SUPPORT_OPEN_HOURS,
  MANAGER_ANSWERING_TIME,
} from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Profile } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { Bubble, SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * The caller supplies the handler because the two uses differ: the panel reports an analytics
 * event before it opens the mail, while the support pane only opens it.
 */
const EmailLink = ({ email, onPress }: { email: string; onPress: () => void }) => (
  <Pressable role="link" onPress={onPress} style={({ pressed }) => [styles.email, pressed && styles.pressed]}>
    <Text variant="L14" tone="interactive">
      {email}
    </Text>
  </Pressable>
);

interface PanelProps {
  icon: ReactNode;
  title?: string;
  /**
   * An empty address hides the link, and the rest of the panel stays.
   */
  email: string;
  /** Without one, the button calls customer support. */
  tel?: string;
  hours: string;
}

/**
 * Serves both the manager and customer support. The title, the number and the email are each left
 * out when empty, but the call button is always there because it has a number to fall back on.
 */
const ContactPanel = ({ icon, title, email, tel, hours }: PanelProps) => {
  const { t } = useTranslation();
  const callTitle = t('communicationWithBank.contacts.callButton');

  const write = () => {
    registerMatomoEvent('Communication with bank contacts', 'Email button click');
    sendMail(email);
  };
  const dial = () => {
    registerMatomoEvent('Communication with bank contacts', 'Call button click', callTitle);
    // `??` falls back only on a missing number. An empty string would be dialled as it is, so
    // callers must pass undefined when there is none.
    call(tel ?? CUSTOMER_SUPPORT_NUMBER);
  };

  return (
    <Paper style={styles.panel}>
      <View style={styles.contact}>
        {icon}
        <View style={styles.lines}>
          {title ? <Text variant="P16Bold">{title}</Text> : null}
          {tel ? <Text variant="L14">{tel}</Text> : null}
        </View>
      </View>
      {email ? <EmailLink email={email} onPress={write} /> : null}
      <PrimaryButton title={callTitle} handleClick={dial} />
      <Text variant="L13" tone="secondary" align="center">
        {t('communicationWithBank.companyContacts.details', { time: hours })}
      </Text>
    </Paper>
  );
};

/**
 * Puts the manager above customer support, each in a panel of its own. The manager's number gets
 * its country code here: "680 1044" becomes "+372 680 1044". With no number, undefined is passed
 * instead of a bare "+372", so the panel shows no number and its button calls support.
 */
const ContactsPaneWithManager = ({ manager }: { manager: Profile['customerManager'] }) => {
  const { firstName, lastName, email, phoneNumber } = manager;
  const { t } = useTranslation();
  const name = `${firstName} ${lastName}`;
  return (
    <StepLayout>
      <SectionTitle>{t('communicationWithBank.companyContacts.manager')}</SectionTitle>
      <ContactPanel
        icon={<ManagerPhoto name={name} address={managerPhotoAddress(firstName, lastName)} />}
        title={name}
        email={email}
        tel={phoneNumber ? `+372 ${phoneNumber}` : undefined}
        hours={MANAGER_ANSWERING_TIME}
      />
      <SectionTitle>{t('communicationWithBank.contacts.support')}</SectionTitle>
      <ContactPanel
        icon={
          <SmallBubble diameter={56}>
            <Icon icon={HeadsetIcon} />
          </SmallBubble>
        }
        email={CUSTOMER_SUPPORT_MAIL}
        tel={CUSTOMER_SUPPORT_NUMBER}
        hours={CUSTOMER_SUPPORT_OPEN_HOURS}
      />
    </StepLayout>
  );
};

/**
 * Has a single contact to show, so it fills the whole pane with a large icon and keeps the call
 * button in the footer rather than using `ContactPanel`. Its mail link and call button report no
 * analytics events.
 */
const SupportPane = () => {
  const { backgroundWhiteDefault } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  return (
    <StepLayout
      centered
      footer={
        <PrimaryButton
          title={t('communicationWithBank.contacts.callButton')}
          handleClick={() => call(CUSTOMER_SUPPORT_NUMBER)}
        />
      }
    >
      <Bubble sizeConstant={0.5} color={backgroundWhiteDefault} shadow="small">
        <Icon icon={HeadsetIcon} size={64} />
      </Bubble>
      <Text role="heading" aria-level={2} variant="P26Bold" align="center" style={styles.heading}>
        {t('communicationWithBank.contacts.support')}
      </Text>
      <EmailLink email={CUSTOMER_SUPPORT_MAIL} onPress={() => sendMail(CUSTOMER_SUPPORT_MAIL)} />
      <Text variant="P18Bold">{CUSTOMER_SUPPORT_NUMBER}</Text>
      <Text variant="L14" tone="secondary">
        {t('communicationWithBank.contacts.details', { time: CUSTOMER_SUPPORT_OPEN_HOURS })}
      </Text>
    </StepLayout>
  );
};

/**
 * The manager's first name decides which pane is shown: an empty or missing one means the customer
 * has no manager. `customerManager` itself must be present in the profile, since it is read
 * without a check.
 */
export const ContactsPane = () => {
  const { customerManager } = useProfileSelector();
  return customerManager.firstName ? <ContactsPaneWithManager manager={customerManager} /> : <SupportPane />;
};

/**
 * The negative vertical margin on `email` equals its padding. The link can thus be pressed over a
 * taller area while the extra padding takes no more room in the layout.
 */
const styles = StyleSheet.create({
  heading: { marginTop: Sizing.spacer.largeBase, marginBottom: Sizing.spacer.base },
  panel: { gap: Sizing.spacer.small, padding: Sizing.spacer.base },
  contact: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
  },
  lines: { flex: 1 },
  email: {
    minHeight: MIN_TOUCH_SIZE,
    marginVertical: -Sizing.spacer.small,
    paddingVertical: Sizing.spacer.small,
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
