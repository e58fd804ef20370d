// A decorative background bubble.
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Bubble } from '@/ui/shapes/Bubble';
import { fwc } from '@/ui/theme/sizing';

interface Props {
  /** In points of the design. */
  diameter: number;
  fillColor: string;
  fillOpacity?: number;
  /** Its position. */
  bubbleStyles?: StyleProp<ViewStyle>;
}

export const BubbleBase = ({ diameter, fillColor, fillOpacity = 1, bubbleStyles }: Props) => (
  <View aria-hidden style={[bubbleStyles, { pointerEvents: 'none' }]}>
    <Bubble color={fillColor} opacity={fillOpacity} sizeConstant={fwc(diameter)} />
  </View>
);
