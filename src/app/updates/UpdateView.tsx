// All that is left of the application once this version may no longer be used.
import SmartphoneIcon from 'lucide-react-native/icons/smartphone';
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { openStore, openUrl } from '@/core/links/links';
import { addresses } from '@/i18n/addresses';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { useUpdateHeader } from '@/ui/headers/useUpdateHeader';
import { Logo } from '@/ui/icons/Logo';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

export const UpdateView = () => {
  /** The phone is too old for the next version. */
  const { hasSdkNotification } = useConfiguration().state.appVersionInfo;
  const { t, language } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const { bottom } = useCustomSafeAreaInsets();
  const { updateHeader } = useUpdateHeader(false, false);

  useLayoutEffect(() => {
    updateHeader(
      <Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />,
    );
  }, [colorThemeTokens]);

  const InternetBankButton = hasSdkNotification ? PrimaryButton : SecondaryButton;
  return (
    <View style={[styles.screen, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Notice
          icon={SmartphoneIcon}
          title={t(hasSdkNotification ? 'update.titleNotAllowed' : 'update.title')}
          details={t(hasSdkNotification ? 'update.updateNotAllowedDetails' : 'update.updateAllowedDetails')}
        />
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: bottom }]}>
        {hasSdkNotification ? null : (
          <PrimaryButton title={t('update.updateButton')} handleClick={openStore} />
        )}
        <InternetBankButton
          title={t('update.openInBrowserButton')}
          handleClick={() => openUrl(addresses[language].internetBank)}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: Sizing.spacer.large,
  },
  buttons: { gap: Sizing.spacer.medium, paddingHorizontal: Sizing.spacer.base },
});
