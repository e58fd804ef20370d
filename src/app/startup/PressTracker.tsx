// Tells when a press begins, and when it has taken effect: if its button went in between, it would be lost.
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { globalStyles } from '@/ui/theme/palette';

type Props = PropsWithChildren<{ onChange: (isPressed: boolean) => void }>;

export const PressTracker = ({ onChange, children }: Props) => {
  const onEnd = () => onChange(false);
  return (
    <View
      style={globalStyles.flex}
      onTouchStart={() => onChange(true)}
      onTouchEnd={onEnd}
      onTouchCancel={onEnd}
    >
      {children}
    </View>
  );
};
