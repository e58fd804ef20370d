// The only screen once this version may no longer be used.

import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { openExternalLink, openStore } from '@/core/links/links';
import { addresses } from '@/i18n/addresses';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { Logo } from '@/ui/icons/Logo';
import { Screen } from '@/ui/layout/Screen';
import { usePressPause } from '@/ui/navigation/pressPause';
import { useTheme } from '@/ui/theme/theme';

/**
 * Leaves the user two ways on, the store and the internet bank, or only the internet bank when the
 * phone can't take the next version. The same flag picks the buttons, the title and the details,
 * so the three have to change together.
 */
export const UpdateView = () => {
  /** The phone is too old for the next version. */
  const { hasSdkNotification } = useConfiguration('appVersionInfo');
  const { t, language } = useTranslation();
  const { colorThemeTokens } = useTheme();
  usePressPause();

  // Without a store button the internet bank becomes the main action; otherwise it comes second.
  // The capital letter matters, as JSX would take a lowercase name for a built-in element.
  const InternetBankButton = hasSdkNotification ? PrimaryButton : SecondaryButton;
  const buttons = (
    <>
      {hasSdkNotification ? null : <PrimaryButton title={t('update.updateButton')} handleClick={openStore} />}
      <InternetBankButton
        title={t('update.openInBrowserButton')}
        handleClick={() => openExternalLink(addresses[language].internetBank)}
      />
    </>
  );

  // There is no back button, since the user has nothing to go back to.
  return (
    <Screen
      title={<Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />}
      back="none"
      centered
      footer={buttons}
    >
      <Notice
        icon={SmartphoneIcon}
        title={t(hasSdkNotification ? 'update.titleNotAllowed' : 'update.title')}
        details={t(hasSdkNotification ? 'update.updateNotAllowedDetails' : 'update.updateAllowedDetails')}
      />
    </Screen>
  );
};
