// An illustration with a title and an explanation.

import { StyleSheet, View } from 'react-native';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  icon: IconSource;
  title: string;
  details?: string;
  /** Picks the bubble colour that stands out on a white surface. */
  onWhite?: boolean;
}

/**
 * Returns a fragment, so the parent's own layout places the three parts, and its `gap`, if any,
 * would fall between them. The default bubble is white and would vanish on a white card, which is
 * why `ServiceOverlay` sets `onWhite` and `ServiceNotAvailableView` doesn't. Missing or empty
 * `details` leave out the last text altogether, while the title keeps its bottom margin.
 */
export const Notice = ({ icon, title, details, onWhite = false }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { backgroundChampDefault, backgroundWhiteDefault } = colorThemeTokens;
  return (
    <>
      <View style={styles.picture}>
        <Bubble sizeConstant={0.4} color={onWhite ? backgroundChampDefault : backgroundWhiteDefault}>
          <Icon icon={icon} size={56} tone="interactive" />
        </Bubble>
      </View>
      <Text role="heading" variant="P26" align="center" style={styles.title}>
        {title}
      </Text>
      {details ? (
        <Text tone="secondary" align="center">
          {details}
        </Text>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  picture: { alignItems: 'center' },
  title: { marginTop: Sizing.spacer.largeBase, marginBottom: Sizing.spacer.small },
});
