// A carousel's pagination: a dot for each item, or a slider when there are many.
import PlusIcon from 'lucide-react-native/icons/plus';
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

const positions = (count: number) => Array.from({ length: count }, (_, position) => position);

interface DotRowProps {
  index: number;
  count: number;
  onSnapToItem: (index: number) => void;
  children: ReactNode;
}

const DotRow = ({ index, count, onSnapToItem, children }: DotRowProps) => (
  <View {...useAdjustable(index, count - 1, onSnapToItem)} style={styles.row}>
    {children}
  </View>
);

type AdvertisementPaginationProps = Omit<DotRowProps, 'children'>;

export const AdvertisementPagination = ({ index, count, onSnapToItem }: AdvertisementPaginationProps) => (
  <DotRow index={index} count={count} onSnapToItem={onSnapToItem}>
    {positions(count).map((position) => (
      <CarouselDot key={position} index={position} activeIndex={index} onPress={onSnapToItem} />
    ))}
  </DotRow>
);

interface PaginationDotsProps {
  index: number;
  total: number;
  onSnapToItem: (index: number) => void;
}

/** The last dot stands for the "order a new card" item. */
export const PaginationDots = ({ index, total, onSnapToItem }: PaginationDotsProps) => {
  const { colorThemeTokens, theme } = useTheme();
  const { backgroundInteractiveBlue, textWhiteToWhite, textBlackToBlack } = colorThemeTokens;
  const plusColor = theme === Theme.LIGHT ? textWhiteToWhite : textBlackToBlack;
  return (
    <DotRow index={index} count={total} onSnapToItem={onSnapToItem}>
      {positions(total).map((position) => {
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

export const CardsPagination = ({ index, total, onSnapToItem }: PaginationDotsProps) =>
  total > MOST_DOTS ? (
    <CarouselSlider
      currentIndex={index}
      maxValue={total - 1}
      sliderWidth={SLIDER_TRACK_WIDTH}
      onChange={onSnapToItem}
    />
  ) : (
    <PaginationDots index={index} total={total} onSnapToItem={onSnapToItem} />
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center', justifyContent: 'center', minWidth: 44 },
});
