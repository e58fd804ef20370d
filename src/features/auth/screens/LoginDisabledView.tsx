// Tells that nobody can sign in on this phone for now, and what still works.
import { StyleSheet, Text, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { EmptyStateCloudAnimation } from '@/ui/feedback/EmptyStateCloudAnimation';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { fh, SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { useGreeting } from './returning/useGreeting';

export const LoginDisabledView = () => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const greeting = useGreeting();
  const { textIconPrimary, infoBackground, backgroundInteractiveBlue } = colorThemeTokens;
  return (
    <View style={styles.area}>
      <Text style={[styles.greeting, { color: textIconPrimary }]}>{greeting}</Text>
      <Paper borderRadius={Sizing.borderRadius.large} style={styles.card}>
        <EmptyStateCloudAnimation />
        <Text style={[Typography.paragraphText.P14, { color: textIconPrimary }]}>
          {t('emergencyState.loginDisabledTitle')}
        </Text>
        <View style={[styles.notice, { backgroundColor: infoBackground }]}>
          <Icon name="info" size={20} color={backgroundInteractiveBlue} />
          <Text style={[styles.noticeText, { color: textIconPrimary }]}>
            {t('emergencyState.loginDisabledDetails')}
          </Text>
        </View>
      </Paper>
    </View>
  );
};

const { spacer, borderRadius } = Sizing;

const styles = StyleSheet.create({
  area: { flex: 1 },
  greeting: {
    ...Typography.heading.h5,
    marginTop: fh(SCREEN_HEIGHT * 0.2),
    marginBottom: spacer.xlarge,
    textAlign: 'center',
  },
  card: { marginHorizontal: spacer.base, padding: spacer.largeBase },
  notice: {
    flexDirection: 'row',
    gap: spacer.extraSmall,
    marginTop: spacer.base,
    padding: spacer.small,
    borderRadius: borderRadius.small,
  },
  noticeText: { ...Typography.paragraphText.P14, flex: 1 },
});
