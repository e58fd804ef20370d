// All that is left of the application once this version may no longer be used.
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useConfiguration } from '../core/ConfigurationProvider';
import { openStore, openUrl } from '../core/links';
import { addresses } from '../i18n/addresses';
import { useTranslation } from '../i18n/useTranslation';
import { Logo } from '../ui/Logo';
import { Notice } from '../ui/Notice';
import { PrimaryButton } from '../ui/PrimaryButton';
import { SecondaryButton } from '../ui/SecondaryButton';
import { useCustomSafeAreaInsets } from '../ui/safeArea';
import { Sizing } from '../ui/sizing';
import { useTheme } from '../ui/theme';
import { useUpdateHeader } from '../ui/useUpdateHeader';

export const UpdateView = () => {
  /** The phone is too old for the next version. */
  const { hasSdkNotification } = useConfiguration().state.appVersionInfo;
  const { t, language } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const { bottom } = useCustomSafeAreaInsets();
  const { updateHeader } = useUpdateHeader(false, false);

  // A layout effect runs before the screen is painted, so the logo is in the header from the first
  // frame. The element carries its colours with it, so it has to be handed over again when the
  // theme changes.
  useLayoutEffect(() => {
    updateHeader(
      <Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />,
    );
  }, [colorThemeTokens]);

  // There is one primary button in either case. With `hasSdkNotification` the store button below
  // is left out, because an update wouldn't install, and the internet bank moves up to primary.
  // Otherwise the store comes first and the internet bank is secondary.
  const InternetBankButton = hasSdkNotification ? PrimaryButton : SecondaryButton;
  // The buttons are outside the scroll view, so they stay in reach however long the text is. The
  // bottom inset keeps them clear of the phone's own controls.
  return (
    <View style={[styles.screen, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Notice
          icon="smartphone"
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

/**
 * `flexGrow` lets short content fill the scroll view and be centred in it, while longer content
 * can still outgrow it and scroll. With `flex: 1` it would be held to the visible height.
 */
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
