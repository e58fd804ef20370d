/*
 * Renders a view without children, sized by `style` alone.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';

export const EmptyView = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={style} />;
