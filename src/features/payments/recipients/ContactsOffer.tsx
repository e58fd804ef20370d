// The list row that offers access to the contacts, and the sheet that it opens.
import BookUserIcon from 'lucide/dist/esm/icons/book-user.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { StyleSheet, View } from 'react-native';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { keepFocus } from '@/ui/form/keepFocus';
import { Icon } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Avatar } from '@/ui/shapes/Avatar';
import { Text } from '@/ui/text/Text';
import { fwc, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { askForContactPermission } from './contactsPermission';

/**
 * Explains why access is useful before the system is asked for it. `onClose` comes from the sheet
 * that shows this content.
 */
const NamePaymentPermissionsNotGrantedModalContent = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation();
  // Serves as both the button's label and the event's last argument, so the event carries the text
  // in the user's language.
  const title = t('namePaymentPermissionsNotGranted.grantButton');

  const grant = async () => {
    registerMatomoEvent('Contacts permissions', 'Grant access to contacts button click', title);
    // The outcome isn't read here: once the request has settled, the sheet closes after a refusal
    // just as after a grant.
    await askForContactPermission();
    onClose();
  };

  return (
    <>
      <SheetHeader title={t('namePaymentPermissionsNotGranted.headertitle')} />
      <StepLayout centered footer={<PrimaryButton title={title} handleClick={grant} />}>
        <Notice
          icon={BookUserIcon}
          title={t('namePaymentPermissionsNotGranted.title')}
          details={t('namePaymentPermissionsNotGranted.details')}
        />
      </StepLayout>
    </>
  );
};

/**
 * Has two separate targets: the offer opens the sheet, and the cross stores in the configuration
 * that the offer is disabled. The row itself reads neither that setting nor the permission, so
 * whatever renders it must decide whether it appears.
 */
export const ContactsOffer = () => {
  const { backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  const { showSheet } = useModalProvider();
  const { t } = useTranslation();
  const title = t('contactPermissionsButton.title');

  // Opening the sheet doesn't request the permission yet; that waits for the button inside it.
  const openSheet = () => {
    registerMatomoEvent('Payments', 'Allow access to contacts button click', title);
    void showSheet(({ onClose }) => <NamePaymentPermissionsNotGrantedModalContent onClose={onClose} />);
  };

  // The cross is a sibling of the pressable area, not its child, so pressing it doesn't open the
  // sheet too.
  return (
    <View style={styles.row}>
      <Pressable
        {...keepFocus}
        tabIndex={0}
        role="button"
        onPress={openSheet}
        style={({ pressed }) => [styles.offer, pressed && styles.pressed]}
      >
        <Avatar size={fwc(38)} color={backgroundInteractiveBlue}>
          <Icon icon={BookUserIcon} size={20} tone="inverse" />
        </Avatar>
        <View style={styles.texts}>
          <Text variant="P14Bold">{title}</Text>
          <Text variant="P12" tone="secondary">
            {t('contactPermissionsButton.details')}
          </Text>
        </View>
      </Pressable>
      <IconButton
        icon={XIcon}
        size={18}
        label={t('contactPermissionsButton.swipeLabel')}
        onPress={() => changeConfiguration({ contactsPermissionOfferingDisabled: true })}
      />
    </View>
  );
};

/**
 * `offer` and `texts` take the free width, which keeps the cross at the row's end and lets long
 * translations wrap. `minHeight` rather than a fixed height leaves room for them to grow.
 * `pressed` dims the offer alone, not the cross.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    paddingHorizontal: Sizing.spacer.base,
  },
  offer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    minHeight: 64,
    paddingVertical: Sizing.spacer.medium,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.5 },
});
