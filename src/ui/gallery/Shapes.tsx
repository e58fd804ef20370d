import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Avatar } from '../Avatar';
import { Bubble, SmallBubble, SmallBubbleWithStars, SmallErrorBubbleWithNot } from '../Bubble';
import { Carousel, type CarouselHandle } from '../Carousel';
import { Circle } from '../Circle';
import { DateSelector } from '../DateSelector';
import { Icon, type IconName, icons } from '../icons/Icon';
import { Paper } from '../Paper';
import { AdvertisementPagination, CarouselSlider, PaginationDots, SLIDER_TRACK_WIDTH } from '../pagination';
import { StepIndicator } from '../StepIndicator';
import { SCREEN_WIDTH } from '../sizing';
import { Tab, TabRow } from '../Tab';
import { useTheme } from '../theme';
import { Typography } from '../typography';
import { Specimen } from './Specimen';

const iconNames = Object.keys(icons) as IconName[];
const cards = Array.from({ length: 12 }, (_, index) => `Card ${index + 1}`);

const Cards = () => {
  const { colorThemeTokens } = useTheme();
  const carousel = useRef<CarouselHandle>(null);
  const [card, setCard] = useState(0);
  const moveTo = (index: number) => {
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
              <Text style={[Typography.paragraphText.P20Bold, { color: colorThemeTokens.textIconPrimary }]}>
                {name}
              </Text>
            </Paper>
          )}
        />
      </View>
      <AdvertisementPagination index={card} count={cards.length} onSnapToItem={moveTo} />
      <PaginationDots index={card} total={cards.length} onSnapToItem={moveTo} />
      <CarouselSlider
        currentIndex={card}
        maxValue={cards.length - 1}
        sliderWidth={SLIDER_TRACK_WIDTH}
        onChange={moveTo}
      />
    </Specimen>
  );
};

export const Shapes = () => {
  const { colorThemeTokens } = useTheme();
  const [tab, setTab] = useState(0);
  const [day, setDay] = useState<Date>();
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
          <Icon name="savings" size={36} />
        </Bubble>
        <SmallBubble withDarkColor />
        <SmallErrorBubbleWithNot color={colorThemeTokens.backgroundWhiteDefault}>
          <Icon name="payments" />
        </SmallErrorBubbleWithNot>
        <SmallBubbleWithStars color={colorThemeTokens.backgroundWhiteDefault}>
          <Icon name="card" />
        </SmallBubbleWithStars>
        <Avatar
          name="Mari Maasikas"
          size={0.15}
          style={[Typography.paragraphText.P18, { color: colorThemeTokens.textWhiteToWhite }]}
        />
        <Circle>
          <Icon name="info" size={20} />
        </Circle>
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
        {iconNames.map((name) => (
          <Icon key={name} name={name} />
        ))}
      </Specimen>
    </>
  );
};

const styles = StyleSheet.create({
  wholeWidth: { marginHorizontal: -16 },
  card: { height: 160, marginHorizontal: 8, alignItems: 'center', justifyContent: 'center' },
  calendar: { padding: 16 },
});
