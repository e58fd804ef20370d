/*
 * Shows the carousel with its three position controls, then the bubbles, tabs, step marks, the
 * calendar and the icons. Cards keeps the position of the carousel, while Shapes keeps the chosen
 * tab and day. Because that state is split, moving through the cards renders Cards again but not
 * the calendar and the other samples. In each case the parent holds the value, and the component
 * reports a change through its callback.
 */
import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import PiggyBankIcon from 'lucide/dist/esm/icons/piggy-bank.mjs';
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Tab, TabRow } from '@/ui/buttons/Tab';
import { DateSelector } from '@/ui/calendar/DateSelector';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import {
  AdvertisementPagination,
  CarouselSlider,
  PaginationDots,
  SLIDER_TRACK_WIDTH,
} from '@/ui/carousel/pagination';
import { StepIndicator } from '@/ui/flow/StepIndicator';
import { Icon } from '@/ui/icons/Icon';
import { ApplePayMark, GarminPayMark, GooglePayMark } from '@/ui/icons/walletMarks';
import { Paper } from '@/ui/layout/Paper';
import { Avatar } from '@/ui/shapes/Avatar';
import { SmallBubbleWithStars, SmallErrorBubbleWithNot } from '@/ui/shapes/BadgedBubble';
import { Bubble, SmallBubble } from '@/ui/shapes/Bubble';
import { IconMark } from '@/ui/shapes/StatusMark';
import { Text } from '@/ui/text/Text';
import { SCREEN_WIDTH } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { Specimen } from './Specimen';

/**
 * Index 0 gives "Card 1" and index 11 gives "Card 12". The names serve as keys in the carousel, so
 * they must stay unique.
 */
const cards = Array.from({ length: 12 }, (_, index) => `Card ${index + 1}`);

/**
 * One index drives four components. A swipe reports the new index through onSnapToItem, and the
 * three controls below follow it. A press on a control goes through moveTo, which must move the
 * carousel too. The dots and the advertisement pagination take the number of cards, 12, but the
 * slider takes its highest index, 11. On a screen 400 points wide an item is 320 wide.
 */
const Cards = () => {
  // The carousel is not told its position by a prop, so it is moved through this handle. The
  // handle is null until the carousel is mounted.
  const carousel = useRef<CarouselHandle>(null);
  const [card, setCard] = useState(0);
  // For the controls only. The carousel itself gets setCard, because it is already at the card it
  // reports and needs no order to go there.
  const moveTo = (index: number) => {
    // Set at once, so the controls show the new card without waiting for the carousel to report
    // that it has arrived.
    setCard(index);
    carousel.current?.snapToItem(index);
  };
  return (
    <Specimen name="Carousel, AdvertisementPagination, PaginationDots, CarouselSlider">
      <View style={styles.wholeWidth}>
        <Carousel
          ref={carousel}
          label="Cards"
          items={cards}
          keyOf={(name) => name}
          itemWidth={SCREEN_WIDTH * 0.8}
          onSnapToItem={setCard}
          renderItem={(name) => (
            <Paper style={styles.card}>
              <Text variant="P20Bold">{name}</Text>
            </Paper>
          )}
        />
      </View>
      <AdvertisementPagination
        index={card}
        count={cards.length}
        itemName={cards[card]}
        onSnapToItem={moveTo}
      />
      <PaginationDots index={card} total={cards.length} itemName={cards[card]} onSnapToItem={moveTo} />
      <CarouselSlider
        currentIndex={card}
        itemName={cards[card]}
        maxValue={cards.length - 1}
        sliderWidth={SLIDER_TRACK_WIDTH}
        onChange={moveTo}
      />
    </Specimen>
  );
};

/**
 * The three tabs share one index, and each is active when its own number equals it. The disabled
 * tab gets the same handler as the others, so it is up to Tab to hold back its presses. The
 * calendar's onClose does nothing, so the calendar stays in place after a choice.
 */
export const Shapes = () => {
  const { colorThemeTokens } = useTheme();
  const [tab, setTab] = useState(0);
  // Undefined until a day is picked, so the calendar first appears without a chosen date.
  const [day, setDay] = useState<string>();
  return (
    <>
      <Cards />
      <Specimen name="Bubble, Avatar, Circle" inRow>
        <Bubble
          sizeConstant={0.25}
          opacity={1}
          color={colorThemeTokens.backgroundWhiteDefault}
          shadow="small"
        >
          <Icon icon={PiggyBankIcon} size={36} />
        </Bubble>
        <SmallBubble withDarkColor />
        <SmallErrorBubbleWithNot color={colorThemeTokens.backgroundWhiteDefault}>
          <Icon icon={ArrowRightLeftIcon} />
        </SmallErrorBubbleWithNot>
        <SmallBubbleWithStars color={colorThemeTokens.backgroundWhiteDefault}>
          <Icon icon={CreditCardIcon} />
        </SmallBubbleWithStars>
        <Avatar
          name="Mari Maasikas"
          size={0.15}
          style={[Typography.paragraphText.P18, { color: colorThemeTokens.textWhiteToWhite }]}
        />
        <IconMark icon={InfoIcon} />
      </Specimen>
      <Specimen name="Tab">
        <TabRow>
          <Tab title="Payments" tab={0} activeTab={tab} onPress={setTab} />
          <Tab title="Saved" tab={1} activeTab={tab} onPress={setTab} hasBgColorAnimation />
          <Tab title="Closed" tab={2} activeTab={tab} onPress={setTab} disabled />
        </TabRow>
      </Specimen>
      <Specimen name="StepIndicator">
        <StepIndicator step={1} />
        <StepIndicator step={2} />
        <StepIndicator step={3} />
      </Specimen>
      <Specimen name="DateSelector">
        <Paper style={styles.calendar}>
          <DateSelector value={day} maxDaysInFuture={180} onChange={setDay} onClose={() => undefined} />
        </Paper>
      </Specimen>
      <Specimen name="Icon" inRow>
        <Icon icon={WalletIcon} />
        <Icon icon={CreditCardIcon} tone="interactive" />
        <Icon icon={TriangleAlertIcon} tone="error" />
        <Icon icon={ApplePayMark} />
        <Icon icon={GooglePayMark} />
        <Icon icon={GarminPayMark} />
      </Specimen>
    </>
  );
};

/**
 * The negative margin widens the carousel by 16 points on each side, past the padding around the
 * section. The card's own margin of 8 on each side leaves 16 between neighbours.
 */
const styles = StyleSheet.create({
  wholeWidth: { marginHorizontal: -16 },
  card: { height: 160, marginHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  calendar: { padding: 16 },
});
