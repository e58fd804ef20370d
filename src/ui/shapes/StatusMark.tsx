// The marks that head a modal: how something went, or what it is about.
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';

/** A circle, fuller towards its corners. */
const outline =
  'M4.49866 5.8515L4.49942 5.85062C7.53866 2.32535 12.0583 0.5 18 0.5C23.9412 0.5 28.4606 2.32506 31.4998 5.84976C34.0927 8.88641 35.4998 13.0663 35.5 17.9989C35.4797 22.9346 34.0919 27.1144 31.4999 30.1501C28.4607 33.6749 23.9412 35.5 18 35.5C12.0586 35.5 7.53912 33.6748 4.49989 30.1499C1.90793 27.1348 0.5 22.9345 0.5 18C0.5 13.0638 1.8883 8.86505 4.49866 5.8515Z';

/**
 * The colours are names of tokens, not values: Mark looks them up when it renders, so a mark
 * follows a change of theme.
 */
type Look = { icon: IconSource; background: keyof ColorTokens; content: keyof ColorTokens };

/**
 * `satisfies` checks each entry against Look yet keeps the exact keys. With a plain annotation of
 * `Record<string, Look>`, Status would widen to any string and a misspelt status would compile.
 */
const looks = {
  success: { icon: CheckIcon, background: 'successBackground', content: 'successStatusText' },
  info: { icon: InfoIcon, background: 'infoBackground', content: 'infoStatusText' },
  warning: { icon: TriangleAlertIcon, background: 'warningBackground', content: 'warningStatusText' },
  failure: { icon: XIcon, background: 'errorBackground', content: 'errorStatusText' },
} as const satisfies Record<string, Look>;

/**
 * Grows by itself when an entry is added to `looks`.
 */
export type Status = keyof typeof looks;

/**
 * The outline is drawn in a view box of 36, so it is scaled by 48 / 36, about 1.33. The icon takes
 * half the side, 24.
 */
const SIZE = 48;

/**
 * Both exported marks end up here: the outline is filled with one token's colour, and the icon is
 * centred over it in the other's.
 */
const Mark = ({ icon, background, content }: Look) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={{ width: SIZE, height: SIZE }}>
      <Svg width={SIZE} height={SIZE} viewBox="0 0 36 36">
        <Path d={outline} fill={colorThemeTokens[background]} />
      </Svg>
      <View style={styles.icon}>
        <Icon icon={icon} size={SIZE / 2} color={colorThemeTokens[content]} />
      </View>
    </View>
  );
};

/**
 * The entry's fields are exactly Mark's props, so a new field in Look reaches Mark without a
 * change here.
 */
export const StatusMark = ({ status }: { status: Status }) => <Mark {...looks[status]} />;

/**
 * For a modal that reports no outcome: any icon, always in the same neutral pair of colours.
 */
export const IconMark = ({ icon }: { icon: IconSource }) => (
  <Mark icon={icon} background="backgroundChampDefault" content="textIconInteractive" />
);

const styles = StyleSheet.create({
  icon: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
