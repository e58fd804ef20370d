// Prompts for the periodic update of the customer's data. It can be postponed until the deadline.

import { useIsFocused } from '@react-navigation/native';
import BriefcaseBusinessIcon from 'lucide/dist/esm/icons/briefcase-business.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import StarIcon from 'lucide/dist/esm/icons/star.mjs';
import { type ReactElement, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAction } from '@/banking/requests/useAction';
import { formatDate } from '@/core/dates';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { dismissClientDetailsUpdate } from '@/core/store/profile';
import { isCompany, type Profile } from '@/core/store/profileRecords';
import { useProfileLoading, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import type { TextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { BlurBottomWrapper } from '@/ui/layout/BlurBottomWrapper';
import { Paper } from '@/ui/layout/Paper';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { usePressPause } from '@/ui/navigation/pressPause';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { globalStyles } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { Typography } from '@/ui/theme/typography';
import { showBankPage } from '@/ui/web/bankPage';
import { isPreventive } from './clientDataDates';
import { getDetails, getTitle, getUpdateButtonText, mayUpdate } from './clientDataTexts';
import { useHandleClientDetailsUpdate } from './useHandleClientDetailsUpdate';

interface ClientDetailsTextProps {
  /** The update can still be postponed. */
  preventive: boolean;
  /** The formatted deadline. Empty if the bank names none. */
  date: string;
}

/**
 * Puts together up to two parts: a paragraph and a sentence with the deadline in bold. The
 * sentence needs its beginning, its end and a date; if the date is empty the whole sentence is
 * left out, rather than shown with a gap. The space between the parts appears only if there is a
 * paragraph.
 */
export const ClientDetailsText = ({ preventive, date }: ClientDetailsTextProps) => {
  const { t } = useTranslation();
  const { text, beforeDate, afterDate } = getDetails(useProfileSelector(), preventive);
  return (
    <Text align="center">
      {text && t(text)}
      {beforeDate && afterDate && date ? (
        <>
          {text ? ' ' : null}
          {t(beforeDate)}
          <Text style={Typography.fontWeight.bold700}>{date}</Text>
          {t(afterDate)}
        </>
      ) : null}
    </Text>
  );
};

/**
 * Narrows the translation keys to this one group, so a mistyped reason fails the type check.
 */
type Reason = Extract<TextKey, `clientDetails.details.${string}`>;

interface ClientDetailListRowProps {
  title: Reason;
  icon: ReactElement;
}

export const ClientDetailListRow = ({ title, icon }: ClientDetailListRowProps) => {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <SmallBubble>{icon}</SmallBubble>
      <Text style={styles.rowText}>{t(title)}</Text>
    </View>
  );
};

/**
 * Gives four reasons, of which only the third depends on the kind of customer: business for a
 * company, prizes for a person. The titles also serve as React keys in the panel, so they must
 * stay distinct.
 */
const reasonsFor = (profile: Profile): { title: Reason; icon: IconSource }[] => [
  { title: 'clientDetails.details.card', icon: CreditCardIcon },
  { title: 'clientDetails.details.services', icon: InfoIcon },
  isCompany(profile)
    ? { title: 'clientDetails.details.business', icon: BriefcaseBusinessIcon }
    : { title: 'clientDetails.details.prizes', icon: StarIcon },
  { title: 'clientDetails.details.law', icon: ShieldCheckIcon },
];

/** Opens the internet bank's page for the customer's data. */
const useUpdate = () => {
  const profile = useProfileSelector();
  const modals = useModalProvider();
  const { handleSuccessEvent } = useHandleClientDetailsUpdate();
  const { t } = useTranslation();

  // The action lasts until the bank's page has given its result, and `isRunning` shows as progress
  // on the button meanwhile.
  return useAction(async (bank) => {
    // Companies and persons have separate pages. For a person with the customer number 123, the
    // address ends in `contactupd`, the language suffix and `?ProfileID=123`.
    const page = isCompany(profile) ? 'contactbusupd' : 'contactupd';
    const targetUrl = `${IBANK_ROOT}/${page}${t('ibankLangSuffix')}?ProfileID=${profile.customerNumber}`;
    const message = await showBankPage(modals, { targetUrl, bank });
    // Without a message nothing is reloaded and the panel stays as it was. The handler is not
    // awaited, so the action ends here, and the loading flag in the store covers the rest of the
    // work.
    if (message) void handleSuccessEvent(message);
  });
};

/**
 * Shows the title, the explanation, the reasons and the buttons that suit the user's right and the
 * deadline. It keeps no record of whether it is open: postponing dispatches a dismissal to the
 * store, and a finished update sets the loading flag there, which replaces the contents with a
 * loader.
 */
export const ClientDetailsUpdatePanel = () => {
  const profile = useProfileSelector();
  const isLoading = useProfileLoading();
  const { t } = useTranslation();
  const update = useUpdate();
  // The measured height of the button bar becomes the bottom padding of the scrolled content, so
  // the last reason can be scrolled clear of the bar. It is 0 until the first measurement, and
  // stays so when there is no bar.
  const [barHeight, setBarHeight] = useState(0);
  usePressPause(isLoading);

  // Each open tab holds one.
  const isFocused = useIsFocused();
  // Only the panel in the focused tab reports, so one prompt is not counted once per open tab.
  // Coming back to the tab counts as a new view.
  useEffect(() => {
    if (isFocused) registerMatomoEvent('ClientDetailsUpdatePanel', 'Client Update details page loaded');
  }, [isFocused]);

  // Used by the reminder button and, for a user who may not update, by the main button. The update
  // action is left before the store is told to dismiss the prompt.
  const postpone = () => {
    update.leave();
    dispatch(dismissClientDetailsUpdate());
  };

  // Must stay below all the hooks, since React needs the same hooks on every render.
  if (isLoading) return <CustomLoader />;
  // Together with `canUpdate` this decides the buttons. With the right and time left, there are
  // both update and postpone; with the right but no time left, only update. Without the right but
  // with time left, the main button postpones. With neither, there is no bar, and the panel offers
  // no way to dismiss it.
  const preventive = isPreventive(profile.cdq);
  const canUpdate = mayUpdate(profile);
  // Empty for an authority that has no texts of its own; the heading is then left out.
  const title = getTitle(profile);
  return (
    <View style={styles.panel}>
      <ScrollView tabIndex={0} contentContainerStyle={[styles.content, { paddingBottom: barHeight }]}>
        {title ? (
          <Text role="heading" variant="P26" align="center">
            {t(title)}
          </Text>
        ) : null}
        <ClientDetailsText preventive={preventive} date={formatDate(profile.cdq.nextUpdateDate)} />
        <Paper borderRadius={Sizing.borderRadius.largeBase} style={styles.reasons}>
          {reasonsFor(profile).map((reason) => (
            <ClientDetailListRow
              key={reason.title}
              title={reason.title}
              icon={<Icon icon={reason.icon} tone="interactive" />}
            />
          ))}
        </Paper>
      </ScrollView>
      {canUpdate || preventive ? (
        <BlurBottomWrapper onHeight={setBarHeight} containerStyle={styles.buttons}>
          <PrimaryButton
            title={t(getUpdateButtonText(profile))}
            handleClick={canUpdate ? update.run : postpone}
            loading={update.isRunning}
          />
          {canUpdate && preventive ? (
            <SecondaryButton title={t('clientDetails.remindMeLaterButton')} handleClick={postpone} />
          ) : null}
        </BlurBottomWrapper>
      ) : null}
    </View>
  );
};

/**
 * `rowText` takes the width left beside the bubble, so a long reason wraps instead of running out
 * of the row.
 */
const styles = StyleSheet.create({
  panel: { ...globalStyles.flex, width: '100%' },
  content: { padding: Sizing.spacer.base, gap: Sizing.spacer.base },
  reasons: { padding: Sizing.spacer.base, gap: Sizing.spacer.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  rowText: { flex: 1 },
  buttons: { gap: Sizing.spacer.small },
});
