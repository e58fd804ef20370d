import CircleAlertIcon from 'lucide-react-native/icons/circle-alert';
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, type ViewInstance, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { fadeIn } from '@/ui/motion/fading';
import { MotionView } from '@/ui/motion/motion';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /** Nothing is rendered without one. */
  message?: string | false;
  style?: StyleProp<ViewStyle>;
  /** For what has no field of its own to be led to. */
  ref?: Ref<ViewInstance>;
}

/** A field's error message. */
export const FieldError = ({ message, style, ref }: Props) => {
  const { errorContent } = useTheme().colorThemeTokens;
  if (!message) return null;
  return (
    <MotionView ref={ref} role="alert" tabIndex={-1} style={[styles.row, fadeIn, style]}>
      <Icon icon={CircleAlertIcon} size={14} color={errorContent} />
      <Text variant="L12Tight" style={styles.message}>
        {message}
      </Text>
    </MotionView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginVertical: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
  message: { flex: 1, marginLeft: Sizing.spacer.extraSmall },
});
