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
  error?: string | false;
  style?: StyleProp<ViewStyle>;
  /** For what has no field of its own to be led to. */
  ref?: Ref<ViewInstance>;
}

/** A field's error message. What `useMissing` says of a field can be spread into it. */
export const FieldError = ({ error, style, ref }: Props) => {
  const { errorContent } = useTheme().colorThemeTokens;
  if (!error) return null;
  return (
    <MotionView ref={ref} role="alert" tabIndex={-1} style={[styles.row, fadeIn, style]}>
      <Icon icon={CircleAlertIcon} size={14} color={errorContent} />
      <Text variant="L12Tight" style={styles.message}>
        {error}
      </Text>
    </MotionView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginVertical: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
  message: { flex: 1, marginLeft: Sizing.spacer.extraSmall },
});
