/*
 * Lays out one item of a list as a row: a translated bullet sign, hidden from screen readers, and
 * the item's text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Sizing } from '@/ui/theme/sizing';
import { Text } from './Text';

export const Bullet = ({ children }: { children: ReactNode }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.bullet}>
      <Text aria-hidden variant="P14">
        {t('bulletPoint')}
      </Text>
      <Text variant="P14" style={styles.text}>
        {children}
      </Text>
    </View>
  );
};

/**
 * `flex: 1` confines the text to the width beside the sign, so its wrapped lines start below the
 * first one.
 */
const styles = StyleSheet.create({
  bullet: { flexDirection: 'row', gap: Sizing.spacer.small },
  text: { flex: 1 },
});
