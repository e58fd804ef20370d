import { type StyleProp, View, type ViewStyle } from 'react-native';

/** An empty placeholder or spacer. */
export const EmptyView = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={style} />;
