/*
 * Lays out one offer as a card: a row with logo, name and an optional "New!" badge, then the
 * details, then a row with the buttons passed as children. It holds no state; the caller decides
 * what counts as new and what the buttons do.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';

const NewPartnerBadge = () => (
  <View style={styles.badge}>
    <Text variant="P12Bold" tone="black">
      {useTranslation().t('partners.new')}
    </Text>
  </View>
);

interface Props {
  logo: ReactNode;
  name: string;
  details: string;
  isNew: boolean;
  /** Its buttons. */
  children: ReactNode;
}

export const OfferCard = ({ logo, name, details, isNew, children }: Props) => (
  <Paper style={styles.card}>
    <View style={styles.row}>
      {logo}
      <Text variant="P16Bold" style={styles.name} {...testID('title')}>
        {name}
      </Text>
      {isNew ? <NewPartnerBadge /> : null}
    </View>
    <Text variant="P14" tone="secondary">
      {details}
    </Text>
    <View style={styles.row}>{children}</View>
  </Paper>
);

/**
 * The name takes the width that logo and badge leave, which pushes the badge to the end of the
 * row. The same row style holds the buttons, so children with flex: 1 share its width equally.
 */
const styles = StyleSheet.create({
  card: { gap: Sizing.spacer.medium, padding: Sizing.spacer.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  name: { flex: 1 },
  badge: {
    paddingHorizontal: Sizing.spacer.medium,
    paddingVertical: Sizing.spacer.macro,
    borderRadius: Sizing.borderRadius.max,
    backgroundColor: Colors.secondary.pink,
  },
});
