// The badge on a statement row's icon that tells which way the money went.

import ArrowDownLeftIcon from 'lucide/dist/esm/icons/arrow-down-left.mjs';
import ArrowUpRightIcon from 'lucide/dist/esm/icons/arrow-up-right.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { IS_NARROW } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';

type Mark = { icon: IconSource; background: keyof ColorTokens; content: keyof ColorTokens };

const marks = {
  returned: { icon: XIcon, background: 'errorContent', content: 'textWhiteToWhite' },
  in: { icon: ArrowDownLeftIcon, background: 'successStatusText', content: 'textIconInverse' },
  out: { icon: ArrowUpRightIcon, background: 'backgroundApricot', content: 'textBlackToBlack' },
} satisfies Record<string, Mark>;

export const DirectionMark = ({ direction }: { direction: keyof typeof marks }) => {
  const { colorThemeTokens } = useTheme();
  const { icon, background, content } = marks[direction];
  const colours = {
    backgroundColor: colorThemeTokens[background],
    borderColor: colorThemeTokens.backgroundWhiteDefault,
  };
  return (
    <View style={[styles.mark, colours]}>
      <Icon icon={icon} size={10} color={colorThemeTokens[content]} />
    </View>
  );
};

/** Where a badge sits on a row's avatar. It keeps clear of the initials, which don't shrink with the avatar. */
export const avatarCorner = {
  position: 'absolute',
  top: IS_NARROW ? -8 : -5,
  right: IS_NARROW ? -8 : -5,
} as const;

const styles = StyleSheet.create({
  mark: {
    ...avatarCorner,
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
