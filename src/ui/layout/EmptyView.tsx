import { type StyleProp, View, type ViewStyle } from 'react-native';

/** Stands where a screen shows nothing, or keeps a gap. */
export const EmptyView = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={style} />;
