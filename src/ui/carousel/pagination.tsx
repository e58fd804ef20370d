// A carousel's pagination: a dot for each item, or a slider when there are many.
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/core/enumerations';
import { useAdjustable } from '@/ui/accessibility/useAdjustable';
import { Icon } from '@/ui/icons/Icon';
import { fw } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { CarouselDot } from './CarouselDot';
import { CarouselSlider } from './CarouselSlider';

export { CarouselSlider } from './CarouselSlider';

export const SLIDER_TRACK_WIDTH = fw(140);

/**
 * Zero-based positions, which also serve as React keys: 3 gives [0, 1, 2], and 0 gives an empty
 * row.
 */
const positions = (count: number) => Array.from({ length: count }, (_, position) => position);

interface DotRowProps {
  index: number;
  count: number;
  /** What a screen reader says for the current item. */
  itemName: string | undefined;
  onSnapToItem: (index: number) => void;
  children: ReactNode;
}

/**
 * Makes the whole row one adjustable control. Its last position is count - 1, because index starts
 * at zero: with 3 items, index 2 is the end of the row and is read out as "3 / 3". Arrow keys and
 * presses on a dot go to the same callback.
 */
const DotRow = ({ index, count, itemName, onSnapToItem, children }: DotRowProps) => (
  <View {...useAdjustable(index, count - 1, onSnapToItem, itemName)} style={styles.row}>
    {children}
  </View>
);

type AdvertisementPaginationProps = Omit<DotRowProps, 'children'>;

/**
 * Keeps no position of its own: a press calls the parent, and another dot becomes active when a
 * new index comes back.
 */
export const AdvertisementPagination = (props: AdvertisementPaginationProps) => (
  <DotRow {...props}>
    {positions(props.count).map((position) => (
      <CarouselDot key={position} index={position} activeIndex={props.index} onPress={props.onSnapToItem} />
    ))}
  </DotRow>
);

interface PaginationDotsProps extends Omit<DotRowProps, 'count' | 'children'> {
  total: number;
}

/** The last dot stands for the "order a new card" item. */
export const PaginationDots = ({ index, total, itemName, onSnapToItem }: PaginationDotsProps) => {
  const { colorThemeTokens, theme } = useTheme();
  const { backgroundInteractiveBlue, textWhiteToWhite, textBlackToBlack } = colorThemeTokens;
  // The plus lies on the blue dot, not on the row's background. Any theme but the light one takes
  // the black token.
  const plusColor = theme === Theme.LIGHT ? textWhiteToWhite : textBlackToBlack;
  return (
    <DotRow index={index} count={total} itemName={itemName} onSnapToItem={onSnapToItem}>
      {positions(total).map((position) => {
        // With a total of 3 this is position 2; with a total of 1 the new card's dot stands alone.
        const isNewCard = position === total - 1;
        return (
          <CarouselDot
            key={position}
            index={position}
            activeIndex={index}
            onPress={onSnapToItem}
            style={isNewCard && { backgroundColor: backgroundInteractiveBlue }}
            icon={isNewCard ? <Icon icon={PlusIcon} size={8} color={plusColor} /> : null}
          />
        );
      })}
    </DotRow>
  );
};

/** Ten cards and the "order a new card" item. */
const MOST_DOTS = 11;

/**
 * 11 items still get dots; 12 get the slider, whose highest value is then 11, the last index.
 * Either way the parent receives the chosen position through onSnapToItem.
 */
export const CardsPagination = (props: PaginationDotsProps) =>
  props.total > MOST_DOTS ? (
    <CarouselSlider
      currentIndex={props.index}
      itemName={props.itemName}
      maxValue={props.total - 1}
      sliderWidth={SLIDER_TRACK_WIDTH}
      onChange={props.onSnapToItem}
    />
  ) : (
    <PaginationDots {...props} />
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center', justifyContent: 'center', minWidth: 44 },
});
