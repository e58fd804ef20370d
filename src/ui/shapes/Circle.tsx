// An outlined squircle around an icon.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Path, Svg } from '@/platform/svg';
import { useTheme } from '@/ui/theme/theme';

/**
 * Equal to the side of the view box, so a unit of the path is one point on the screen. A change
 * here scales the line's thickness too.
 */
const SIZE = 36;
/**
 * Runs from 0.5 to 35.5, which leaves half a unit on each side for a line one unit thick. Without
 * that margin the view box would cut the line.
 */
export const circleOutline =
  'M4.49866 5.8515L4.49942 5.85062C7.53866 2.32535 12.0583 0.5 18 0.5C23.9412 0.5 28.4606 2.32506 31.4998 5.84976C34.0927 8.88641 35.4998 13.0663 35.5 17.9989C35.4797 22.9346 34.0919 27.1144 31.4999 30.1501C28.4607 33.6749 23.9412 35.5 18 35.5C12.0586 35.5 7.53912 33.6748 4.49989 30.1499C1.90793 27.1348 0.5 22.9345 0.5 18C0.5 13.0638 1.8883 8.86505 4.49866 5.8515Z';

interface Props {
  children?: ReactNode;
  automationId?: string;
}

/**
 * The outer view may be stretched by its parent; the circle keeps its size at the start of it. The
 * children are laid over the drawing and centred, and may be left out for an empty circle.
 */
export const Circle = ({ children, automationId }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={styles.holder} {...testID(automationId)}>
      <View style={styles.circle}>
        <Svg width={SIZE} height={SIZE} viewBox="0 0 36 36" fill="none">
          <Path d={circleOutline} stroke={colorThemeTokens.textIconPrimary} />
        </Svg>
        <View style={styles.content}>{children}</View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  holder: { alignItems: 'flex-start' },
  circle: { width: SIZE, height: SIZE },
  content: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
