// The line under a field that says what is wrong with it.
import CircleAlertIcon from 'lucide-react-native/icons/circle-alert';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { fadeIn, fadeOut } from '@/ui/motion/fading';
import { MotionView } from '@/ui/motion/motion';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

export interface ValidationMessageHandle {
  /** Without a text the component's own is shown. */
  show: (text?: string) => void;
  hide: () => void;
}

interface Props {
  text?: string;
  ref?: Ref<ValidationMessageHandle>;
}

export const ValidationMessage = ({ text = '', ref }: Props) => {
  const { colorThemeTokens } = useTheme();
  const [message, setMessage] = useState('');
  const [isLeaving, setIsLeaving] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(timer.current), []);

  const show = (newMessage = text) => {
    clearTimeout(timer.current);
    setIsLeaving(false);
    setMessage(newMessage);
  };

  const hide = () => {
    clearTimeout(timer.current);
    setIsLeaving(true);
    timer.current = setTimeout(() => setMessage(''), 250);
  };

  useImperativeHandle(ref, () => ({ show, hide }));

  if (!message) return null;
  return (
    <MotionView role="alert" style={[styles.row, isLeaving ? fadeOut : fadeIn]}>
      <Icon icon={CircleAlertIcon} size={14} color={colorThemeTokens.errorContent} />
      <Text variant="L12Tight" style={styles.message}>
        {message}
      </Text>
    </MotionView>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginVertical: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.base,
  },
  message: { flex: 1, marginLeft: Sizing.spacer.extraSmall },
});
