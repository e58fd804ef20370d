/*
 * Presents the two states of the application's access to the contacts, each as a screen of its own
 * that the caller picks by route. With access granted, the one action opens the permission
 * settings, since nothing here withdraws the access itself. Without it, the button asks for the
 * permission and the screen closes once that is given.
 */
import BookUserIcon from 'lucide/dist/esm/icons/book-user.mjs';
import type { ScreenProps } from '@/banking/navigation/routes';
import { openPermissionsSettingsView } from '@/core/device/permissions';
import { askForContactPermission } from '@/features/payments/recipients/contactsPermission';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { Screen } from '@/ui/layout/Screen';

export const NamePaymentPermissionsGrantedView = () => {
  const { t } = useTranslation();
  return (
    <Screen
      title={t('namePaymentPermissionsGranted.headertitle')}
      centered
      footer={
        <SecondaryButton
          title={t('namePaymentPermissionsGranted.denyButton')}
          handleClick={openPermissionsSettingsView}
        />
      }
    >
      <Notice
        icon={BookUserIcon}
        title={t('namePaymentPermissionsGranted.title')}
        details={t('namePaymentPermissionsGranted.details')}
      />
    </Screen>
  );
};

export const NamePaymentPermissionsNotGrantedView = ({
  navigation,
}: ScreenProps<'NamePaymentPermissionsNotGranted'>) => {
  const { t } = useTranslation();

  // A refusal leaves the screen open, so the button can be pressed again. The focus is checked
  // after the wait because the customer may have left in the meantime, and goBack would then close
  // some other screen.
  const grant = async () => {
    if ((await askForContactPermission()) && navigation.isFocused()) navigation.goBack();
  };

  return (
    <Screen
      title={t('namePaymentPermissionsNotGranted.headertitle')}
      centered
      footer={<PrimaryButton title={t('namePaymentPermissionsNotGranted.grantButton')} handleClick={grant} />}
    >
      <Notice
        icon={BookUserIcon}
        title={t('namePaymentPermissionsNotGranted.title')}
        details={t('namePaymentPermissionsNotGranted.details')}
      />
    </Screen>
  );
};
