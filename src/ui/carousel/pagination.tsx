// Where the user is in a carousel, drawn under it: a dot for each item, or a slider over many.
import PlusIcon from 'lucide-react-native/icons/plus';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Theme } from '@/core/enumerations';
import { useCardsSelector, useOvContractSelector } from '@/core/store/selectors';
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

/** The last dot is the place where a new card is ordered. */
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

const MOST_DOTS = 10;

interface CardCounts {
  cardCount: number;
  loyaltyCardCount: number;
  hasLoyaltyContract: boolean;
  hasOffer: boolean;
}

/** One for each item of the cards tab's carousel. Its last one is the place for a new card. */
export const countDots = ({ cardCount, loyaltyCardCount, hasLoyaltyContract, hasOffer }: CardCounts) => {
  if (cardCount === 0 && hasLoyaltyContract) return loyaltyCardCount + 1;
  return cardCount + (hasOffer ? 2 : 1);
};

interface CardsPaginationProps {
  currentIndex: number;
  carouselContent: readonly unknown[];
  /** The loyalty cards of a profile without other cards. */
  ovData: readonly unknown[];
  /** A credit-card offer leads the carousel. */
  isActiveCCOffer: boolean;
  onSnapToItem: (index: number) => void;
}

export const CardsPagination = ({
  currentIndex,
  carouselContent,
  ovData,
  isActiveCCOffer,
  onSnapToItem,
}: CardsPaginationProps) => {
  const cardCount = useCardsSelector().length;
  const { hasContract } = useOvContractSelector();

  if (cardCount > MOST_DOTS) {
    return (
      <View style={styles.lowered}>
        <CarouselSlider
          currentIndex={currentIndex}
          maxValue={carouselContent.length - 1}
          sliderWidth={SLIDER_TRACK_WIDTH}
          onChange={onSnapToItem}
        />
      </View>
    );
  }
  const total = countDots({
    cardCount,
    loyaltyCardCount: ovData.length,
    hasLoyaltyContract: hasContract,
    hasOffer: isActiveCCOffer,
  });
  return (
    <View style={styles.raised}>
      <PaginationDots index={currentIndex} total={total} onSnapToItem={onSnapToItem} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center', justifyContent: 'center', minWidth: 44 },
  lowered: { top: 5 },
  raised: { top: -15 },
});
