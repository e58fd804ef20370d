import CircleAlertIcon from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import { createContext, type ReactNode, type Ref, use, useId } from 'react';
import { type StyleProp, StyleSheet, type ViewInstance, type ViewStyle } from 'react-native';
import { Announcement } from '@/ui/accessibility/Announcement';
import { Icon } from '@/ui/icons/Icon';
import { fadeIn } from '@/ui/motion/fading';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /** Nothing is rendered without one. */
  error?: string | false;
  style?: StyleProp<ViewStyle>;
  /** For what has no field of its own to be led to. */
  ref?: Ref<ViewInstance>;
  id?: string;
}

/** A field's error message. What `useMissing` says of a field can be spread into it. */
export const FieldError = ({ error, style, ref, id }: Props) => {
  const { errorContent } = useTheme().colorThemeTokens;
  if (!error) return null;
  return (
    <Announcement ref={ref} id={id} tabIndex={-1} style={[styles.row, fadeIn, style]}>
      <Icon icon={CircleAlertIcon} size={14} color={errorContent} />
      <Text variant="L12Tight" style={styles.message}>
        {error}
      </Text>
    </Announcement>
  );
};

const ErrorOfField = createContext<{ id: string; error: string } | undefined>(undefined);

/** Shows an error below its field, and ties them together for a screen reader. */
export const WithFieldError = ({
  children,
  ...props
}: Pick<Props, 'error' | 'style'> & { children: ReactNode }) => {
  const id = useId();
  return (
    <ErrorOfField value={props.error ? { id, error: props.error } : undefined}>
      {children}
      <FieldError {...props} id={id} />
    </ErrorOfField>
  );
};

/** The props of a button inside `WithFieldError`, or nothing while its choice is right. Android knows only the hint. */
export const useErrorHint = () => {
  const mistake = use(ErrorOfField);
  return mistake && { accessibilityHint: mistake.error, 'aria-describedby': mistake.id };
};

/** The same for a text field. */
export const useErrorProps = () => {
  const hint = useErrorHint();
  return hint && { ...hint, 'aria-invalid': true };
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginVertical: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
  message: { flexShrink: 1, marginLeft: Sizing.spacer.extraSmall },
});
