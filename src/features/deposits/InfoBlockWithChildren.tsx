// A card that presents a product, with its buttons.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title: string;
  icon: IconSource;
  /** The colour of the icon's bubble. */
  color?: string;
  details: string;
  /**
   * Sits at the right end of the heading row, because the title takes up the free width.
   */
  tag?: ReactNode;
  /**
   * Laid out in one row. Each `BlockButton` has `flex: 1`, so two of them share the width equally.
   */
  children: ReactNode;
}

/**
 * With a `color` the icon turns black; without one it takes the primary tone and the bubble gets
 * an undefined colour.
 */
export const InfoBlockWithChildren = ({ title, icon, color, details, tag, children }: Props) => (
  <Paper style={styles.card}>
    <View style={styles.row}>
      <SmallBubble diameter={40} color={color}>
        <Icon icon={icon} size={20} tone={color ? 'black' : 'primary'} />
      </SmallBubble>
      <Text role="heading" aria-level={2} variant="P16Bold" style={styles.fill}>
        {title}
      </Text>
      <View>{tag}</View>
    </View>
    <Text variant="P14">{details}</Text>
    <View style={styles.row}>{children}</View>
  </Paper>
);

interface ButtonProps {
  title: string;
  /** The product, for a screen reader. */
  about: string;
  /** Without the fill. */
  plain?: boolean;
  disabled?: boolean;
  automationId?: string;
  onPress: () => void;
}

/**
 * The other props are spread first, so that the label, handler and style set here win. The label
 * joins title and product, as in "Open: Savings", which tells apart buttons with the same title on
 * neighbouring cards.
 */
export const BlockButton = ({ about, plain, onPress, ...button }: ButtonProps) => (
  <SecondaryButton
    {...button}
    label={`${button.title}: ${about}`}
    handleClick={onPress}
    style={[styles.fill, plain && styles.plain]}
  />
);

const styles = StyleSheet.create({
  card: { gap: Sizing.spacer.medium, padding: Sizing.spacer.base },
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  fill: { flex: 1 },
  plain: { backgroundColor: 'transparent' },
});
