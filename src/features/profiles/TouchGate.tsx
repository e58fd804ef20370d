// Every touch inside it asks first whether it may go on.
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { globalStyles } from '@/ui/theme/palette';

type Props = PropsWithChildren<{
  /** Gives whether the touch ends here. */
  stopsTouch: () => boolean;
}>;

export const TouchGate = ({ stopsTouch, children }: Props) => (
  <View style={globalStyles.flex} onStartShouldSetResponderCapture={stopsTouch}>
    {children}
  </View>
);
