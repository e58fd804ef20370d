// The label inside a text field. The field itself carries it for screen readers.
import { StyleSheet } from 'react-native';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { Text } from '@/ui/text/Text';

interface Props {
  id: string;
  label?: string;
  color: string;
  /** Stays above the value and takes the lines it needs. */
  wraps: boolean;
  isRaised: boolean;
  /** Something stands at the right end of the field. */
  hasSuffix: boolean;
  disabled: boolean;
}

export const FieldLabel = ({ id, label, color, wraps, isRaised, hasSuffix, disabled }: Props) => {
  const rising = useTransition(['transform'], 400);
  if (wraps)
    return (
      <Text id={id} aria-hidden variant="P12" style={[styles.wrappedLabel, { color }]}>
        {label}
      </Text>
    );
  if (!label) return null;
  return (
    <MotionView
      aria-hidden
      aria-disabled={disabled}
      style={[
        styles.label,
        hasSuffix && styles.besideSuffix,
        isRaised ? styles.raised : styles.resting,
        rising,
      ]}
    >
      <Text id={id} numberOfLines={1} style={{ color }}>
        {label}
      </Text>
    </MotionView>
  );
};

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    top: 0,
    left: 14,
    right: 14,
    transformOrigin: 'left top',
    pointerEvents: 'none',
  },
  besideSuffix: { right: 48 },
  resting: { transform: [{ translateY: 20 }, { scale: 1 }] },
  // Scaled down, the label has room for more text.
  raised: { right: -24, transform: [{ translateY: 7 }, { scale: 0.75 }] },
  wrappedLabel: {
    width: '100%',
    paddingHorizontal: 14,
    paddingTop: 10,
    marginBottom: -8,
    pointerEvents: 'none',
  },
});
