// Shown while sign-in is unavailable on this phone; lists what still works.
import InfoIcon from 'lucide-react-native/icons/info';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { EmptyStateCloudAnimation } from '@/ui/feedback/EmptyStateCloudAnimation';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { fh, SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { useGreeting } from './returning/useGreeting';

export const LoginDisabledView = () => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const greeting = useGreeting();
  const { infoBackground, backgroundInteractiveBlue } = colorThemeTokens;
  return (
    <View style={styles.area}>
      <Text variant="h5" align="center" style={styles.greeting}>
        {greeting}
      </Text>
      <Paper borderRadius={Sizing.borderRadius.large} style={styles.card}>
        <EmptyStateCloudAnimation />
        <Text variant="P14">{t('emergencyState.loginDisabledTitle')}</Text>
        <View style={[styles.notice, { backgroundColor: infoBackground }]}>
          <Icon icon={InfoIcon} size={20} color={backgroundInteractiveBlue} />
          <Text variant="P14" style={styles.noticeText}>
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
  greeting: { marginTop: fh(SCREEN_HEIGHT * 0.2), marginBottom: spacer.xlarge },
  card: { marginHorizontal: spacer.base, padding: spacer.largeBase },
  notice: {
    flexDirection: 'row',
    gap: spacer.extraSmall,
    marginTop: spacer.base,
    padding: spacer.small,
    borderRadius: borderRadius.small,
  },
  noticeText: { flex: 1 },
});
