// All that is left of the application once this version may no longer be used.
import { useLayoutEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useConfiguration } from '../core/ConfigurationProvider';
import { openStore, openUrl } from '../core/links';
import { addresses } from '../i18n/addresses';
import { useTranslation } from '../i18n/useTranslation';
import { Bubble } from '../ui/Bubble';
import { Icon } from '../ui/icons/Icon';
import { Logo } from '../ui/Logo';
import { PrimaryButton } from '../ui/PrimaryButton';
import { SecondaryButton } from '../ui/SecondaryButton';
import { useCustomSafeAreaInsets } from '../ui/safeArea';
import { Sizing } from '../ui/sizing';
import { useTheme } from '../ui/theme';
import { Typography } from '../ui/typography';
import { useUpdateHeader } from '../ui/useUpdateHeader';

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
        <Bubble sizeConstant={0.5} color={colorThemeTokens.backgroundWhiteDefault}>
          <Icon name="smartphone" size={72} color={colorThemeTokens.textIconInteractive} />
        </Bubble>
        <Text role="heading" style={[styles.title, { color: colorThemeTokens.textIconPrimary }]}>
          {t(hasSdkNotification ? 'update.titleNotAllowed' : 'update.title')}
        </Text>
        <Text style={[styles.details, { color: colorThemeTokens.textIconSecondary }]}>
          {t(hasSdkNotification ? 'update.updateNotAllowedDetails' : 'update.updateAllowedDetails')}
        </Text>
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
  title: {
    ...Typography.paragraphText.P26,
    marginTop: Sizing.spacer.largeBase,
    marginBottom: Sizing.spacer.small,
    textAlign: 'center',
  },
  details: { ...Typography.paragraphText.P16, textAlign: 'center' },
  buttons: { gap: Sizing.spacer.medium, paddingHorizontal: Sizing.spacer.base },
});
