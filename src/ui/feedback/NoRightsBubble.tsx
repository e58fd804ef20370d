// The illustration for people who have no account or card yet.
import PiggyBankIcon from 'lucide-react-native/icons/piggy-bank';
import WalletIcon from 'lucide-react-native/icons/wallet';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { fh, fw } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Worked out once, when the module loads, so later changes of window size don't reach it. The
 * smaller value wins: with 180 and 220 it is 180, which makes the icon 72 wide and the radius 90.
 */
const SIDE = Math.min(fw(200), fh(200));

interface Props {
  isUnderAge: boolean;
  /** Size and shape in place of the usual circle. */
  imageStyle?: StyleProp<ViewStyle>;
}

/**
 * `imageStyle` replaces the circle instead of adding to it, so a caller who passes one must also
 * give the width and height.
 */
export const NoRightsBubble = ({ isUnderAge, imageStyle = styles.circle }: Props) => {
  const { backgroundWhiteDefault } = useTheme().colorThemeTokens;
  return (
    <View aria-hidden style={[styles.picture, { backgroundColor: backgroundWhiteDefault }, imageStyle]}>
      <Icon icon={isUnderAge ? PiggyBankIcon : WalletIcon} size={SIDE / 2.5} tone="interactive" />
    </View>
  );
};

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', alignItems: 'center', justifyContent: 'center' },
  circle: { width: SIDE, height: SIDE, borderRadius: SIDE / 2 },
});
