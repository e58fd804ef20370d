// The customer's accounts, each in a large bubble. The one in the middle is the current account everywhere.
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import {
  getAccountIndex,
  getAccountLabel,
  useSynchronizedAccountSwiper,
} from '@/banking/accounts/accountSelection';
import { addEventListener, Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { updateBalance } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { AdvertisementPagination, CarouselSlider, SLIDER_TRACK_WIDTH } from '@/ui/carousel/pagination';
import { createTrackedRow } from '@/ui/carousel/scrollTracking';
import { Bubble } from '@/ui/shapes/Bubble';
import { IS_COMPACT, SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/** Smaller, it would cut off its content. */
const SMALLEST = 188;
/**
 * Takes a share of the screen's width, but never less than SMALLEST: 400 gives 268 at 0.67, while
 * a compact 250 gives 180 at 0.72 and is raised to 188. It is also the distance between
 * neighbouring items, on which the scroll positions below rely.
 */
export const SLIDER_BUBBLE_SIZE = Math.max(SCREEN_WIDTH * (IS_COMPACT ? 0.72 : 0.67), SMALLEST);
const GAP = Sizing.spacer.base;

/** With more accounts, a slider replaces the dots. */
const MOST_DOTS = 5;

/** Debounces the selection while the user scrolls, in milliseconds. */
const SELECTION_DELAY = 300;

interface PaginationProps {
  index: number;
  count: number;
  itemName: string | undefined;
  onSnapToItem: (index: number) => void;
}

/**
 * Picks the control by the number of accounts: none for a single one, dots for two to five, a
 * slider from six on. The dots and the slider both report a chosen index through onSnapToItem.
 */
const AccountSliderPagination = (props: PaginationProps) => {
  const { index, count, itemName, onSnapToItem } = props;
  // Keeps a strip of fixed height free below the bubble.
  if (count < 2) return <View style={styles.noDots} />;
  if (count <= MOST_DOTS) return <AdvertisementPagination {...props} />;
  return (
    <CarouselSlider
      currentIndex={index}
      itemName={itemName}
      maxValue={count - 1}
      sliderWidth={SLIDER_TRACK_WIDTH}
      onChange={onSnapToItem}
    />
  );
};

interface ItemProps {
  index: number;
  scrollPosition: Animated.Value;
  children: ReactNode;
}

/** A bubble's content is visible only while it is centred. */
const SliderItem = ({ index, scrollPosition, children }: ItemProps) => {
  const { backgroundWhiteDefault } = useTheme().colorThemeTokens;
  // Turns the scroll position into opacity. For index 2 and a width of 268, the content is
  // invisible at 268, full at 536 and gone again at 804; halfway, at 670, it is at 0.5. Clamping
  // stops the values from running below 0 further out.
  const opacity = scrollPosition.interpolate({
    inputRange: [index - 1, index, index + 1].map((place) => place * SLIDER_BUBBLE_SIZE),
    outputRange: [0, 1, 0],
    extrapolate: 'clamp',
  });
  // The gap is taken off the bubble and not off the item, so items stay exactly SLIDER_BUBBLE_SIZE
  // apart.
  return (
    <View style={styles.item}>
      <Bubble
        sizeConstant={(SLIDER_BUBBLE_SIZE - GAP) / SCREEN_WIDTH}
        opacity={1}
        color={backgroundWhiteDefault}
      >
        <Animated.View style={{ opacity }}>{children}</Animated.View>
      </Bubble>
    </View>
  );
};

interface Props {
  accountPage: (account: BankAccount) => ReactNode;
}

export const AccountBubbleSlider = ({ accountPage }: Props) => {
  const accounts = useAccountsSelector();
  const selectedIndex = useSelector(({ profile }) =>
    getAccountIndex(profile.currentProfile.accounts, profile.currentAccount),
  );
  const { onCurrentAccountChanged } = useSynchronizedAccountSwiper();
  const navigation = useNavigation();
  const { t } = useTranslation();
  // selectedIndex is negative when the current account is not in the list; the slider then starts
  // at the first one. This state runs ahead of the store: it changes when a bubble settles, the
  // current account only after the delay.
  const [activeIndex, setActiveIndex] = useState(Math.max(selectedIndex, 0));
  // Starts where the carousel does. Starting at 0 with another first item would leave the centred
  // bubble without visible content until the first scroll.
  const [scrollPosition] = useState(() => new Animated.Value(activeIndex * SLIDER_BUBBLE_SIZE));
  // Created once, in state: a new component type on each render would make React unmount the row
  // and its bubbles.
  const [TrackedRow] = useState(() => createTrackedRow(scrollPosition));
  const carousel = useRef<CarouselHandle>(null);
  /** The account that the user has moved to, until it becomes the current one. */
  const chosen = useRef<BankAccount>(undefined);
  // The timer of the pending selection, kept so that a later move or an early selection can cancel
  // it.
  const selection = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Makes the chosen account current, either when the timer fires or earlier on blur. It clears
  // both the timer and the choice, so a second call does nothing.
  const select = () => {
    clearTimeout(selection.current);
    if (chosen.current) onCurrentAccountChanged(chosen.current);
    chosen.current = undefined;
  };

  // Runs when a bubble comes to rest or a position is picked. The index and the balance are
  // updated at once, but the selection waits: three moves 200 ms apart restart the timer twice,
  // and only the third account becomes current.
  const settleOn = (index: number) => {
    const account = accounts[index];
    // An index outside the list, such as -1 for an account that was not found, changes nothing
    // here.
    if (!account) return;
    registerMatomoEvent('Overview', 'Account changed', account.currency);
    setActiveIndex(index);
    updateBalance(account);
    emit(Events.SCROLL_TO_ACCOUNT, index);
    chosen.current = account;
    clearTimeout(selection.current);
    selection.current = setTimeout(select, SELECTION_DELAY);
  };

  // What opens next is about the account that the user has just moved to.
  const selectAtOnce = useEffectEvent(() => {
    // The swipe must be finished first: the bubble it ends on may become the choice through
    // settleOn, and select then commits that one rather than the account before it.
    carousel.current?.finishSwipe();
    select();
  });
  // The listener is added once per navigation object. The effect event still sees the latest
  // accounts and choice when the blur comes.
  useEffect(() => navigation.addListener('blur', () => selectAtOnce()), [navigation]);

  // For moves that do not start with a finger on the carousel, which therefore has to be brought
  // along.
  const slideTo = (index: number) => {
    settleOn(index);
    carousel.current?.snapToItem(index);
  };

  // Needs the currency besides the number, because accounts in different currencies may share a
  // number.
  const slideToAccount = useEffectEvent((account: Pick<BankAccount, 'accountNumber' | 'currency'>) => {
    // While another screen is in front the event is ignored.
    if (navigation.isFocused()) slideTo(getAccountIndex(accounts, account));
  });
  useEffect(() => addEventListener(Events.SWIPE_TO_ACCOUNT, (account) => slideToAccount(account)), []);

  // Other screens select accounts, too.
  const followSelection = useEffectEvent(() => {
    // Nothing to follow if the current account is not listed or is already shown. A pending choice
    // also wins, or the slider would jump back from the bubble that the user has just reached.
    if (selectedIndex < 0 || selectedIndex === activeIndex || chosen.current) return;
    // Sets the index directly instead of calling settleOn, which would report a change by the user
    // and select the account all over again.
    setActiveIndex(selectedIndex);
    carousel.current?.snapToItem(selectedIndex, false);
  });
  useEffect(() => followSelection(), [selectedIndex]);

  // Undefined if the list has become shorter than activeIndex; the pagination then gets no item
  // name.
  const shown = accounts[activeIndex];
  return (
    <View>
      <Carousel
        ref={carousel}
        items={accounts}
        keyOf={({ accountNumber, currency }) => accountNumber + currency}
        renderItem={(account, index) => (
          <SliderItem index={index} scrollPosition={scrollPosition}>
            {accountPage(account)}
          </SliderItem>
        )}
        itemWidth={SLIDER_BUBBLE_SIZE}
        firstItem={activeIndex}
        Row={TrackedRow}
        onSnapToItem={settleOn}
        label={t('accountList.title')}
      />
      <AccountSliderPagination
        index={activeIndex}
        count={accounts.length}
        itemName={
          shown && `${getAccountLabel(accounts, shown.accountNumber, shown.currency)}, ${shown.currency}`
        }
        onSnapToItem={slideTo}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  noDots: { height: 20 },
  item: { width: SLIDER_BUBBLE_SIZE, alignItems: 'center' },
});
