// Shown while sign-in is unavailable on this phone; lists what still works.
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { EmptyStateCloudAnimation } from '@/ui/feedback/EmptyStateCloudAnimation';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { fh, IS_TINY, SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { useGreeting } from './returning/useGreeting';

/**
 * Takes no props and has no button or state of its own, so the parent decides when it appears and
 * goes.
 */
export const LoginDisabledView = () => {
  const { t } = useTranslation();
  const greeting = useGreeting();
  return (
    <View style={styles.area}>
      <Text variant={IS_TINY ? 'P20' : 'h5'} align="center" style={styles.greeting}>
        {greeting}
      </Text>
      <Paper borderRadius={Sizing.borderRadius.large} style={styles.card}>
        <EmptyStateCloudAnimation />
        <Text variant="P14">{t('emergencyState.loginDisabledTitle')}</Text>
        <InfoBanner text={t('emergencyState.loginDisabledDetails')} />
      </Paper>
    </View>
  );
};

/**
 * Has to stand above the style sheet, which reads it while the module loads. The component may
 * stand above both, because it reads the styles when it renders.
 */
const { spacer } = Sizing;

/**
 * The greeting's top margin starts from a fifth of the screen's height, 160 for a height of 800,
 * before fh is applied to it.
 */
const styles = StyleSheet.create({
  area: { flex: 1 },
  greeting: { marginTop: fh(SCREEN_HEIGHT * 0.2), marginBottom: spacer.largeBase },
  card: { gap: spacer.base, marginHorizontal: spacer.base, padding: spacer.base },
});
