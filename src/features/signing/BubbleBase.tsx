// A decorative background bubble.
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Bubble } from '@/ui/shapes/Bubble';
import { fwc } from '@/ui/theme/sizing';

interface Props {
  /** In points of the design. */
  diameter: number;
  fillColor: string;
  /** Its position. */
  bubbleStyles?: StyleProp<ViewStyle>;
}

export const BubbleBase = ({ diameter, fillColor, bubbleStyles }: Props) => (
  <View aria-hidden style={[bubbleStyles, { pointerEvents: 'none' }]}>
    <Bubble color={fillColor} opacity={1} sizeConstant={fwc(diameter)} />
  </View>
);
