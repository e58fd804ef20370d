// A carousel of advertisements, one per page, with pagination dots.
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { AdvertisementPagination, CarouselSlider, SLIDER_TRACK_WIDTH } from '@/ui/carousel/pagination';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';

const MOST_DOTS = 10;

export type Slide = {
  key: string;
  /** What a screen reader says for it. */
  name?: string;
  element: ReactNode;
};

interface Props {
  slides: readonly Slide[];
  /** Called each time a slide becomes the current one. */
  onShown?: (key: string) => void;
}

export const AdvertisementStrip = ({ slides, onShown }: Props) => {
  const count = slides.length;
  const [position, setPosition] = useState({ index: 0, count });
  const carousel = useRef<CarouselHandle>(null);
  const { t } = useTranslation();

  if (position.count !== count) {
    // A dismissal moves to the slide before.
    const wanted = count < position.count ? position.index - 1 : position.index;
    setPosition({ index: Math.max(Math.min(wanted, count - 1), 0), count });
  }
  const { index } = position;
  const currentKey = position.count === count ? slides[index]?.key : undefined;
  const moveTo = (next: number) => setPosition({ index: next, count });

  // A new row stands at its first item, and scrolling it there would make the browser lay the screen out twice.
  const shownIndex = useRef(0);
  useEffect(() => {
    if (shownIndex.current !== index) carousel.current?.snapToItem(index);
    shownIndex.current = index;
  }, [index]);

  const reportShown = useEffectEvent((key: string) => onShown?.(key));
  useEffect(() => {
    if (currentKey) reportShown(currentKey);
  }, [currentKey]);

  if (count === 0) return null;
  return (
    <View style={[styles.strip, count === 1 && styles.withoutDots]}>
      <Carousel
        ref={carousel}
        items={slides}
        keyOf={({ key }) => key}
        itemWidth={SCREEN_WIDTH}
        label={t('partners.title')}
        onSnapToItem={moveTo}
        renderItem={({ element }) => <View style={styles.slide}>{element}</View>}
      />
      {count > MOST_DOTS ? (
        <CarouselSlider
          currentIndex={index}
          itemName={slides[index]?.name}
          maxValue={count - 1}
          sliderWidth={SLIDER_TRACK_WIDTH}
          onChange={moveTo}
        />
      ) : null}
      {count > 1 && count <= MOST_DOTS ? (
        <AdvertisementPagination
          index={index}
          count={count}
          itemName={slides[index]?.name}
          onSnapToItem={moveTo}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  // Centred, so that it reaches the screen's edges from inside a padded parent too.
  strip: { alignSelf: 'center', width: SCREEN_WIDTH },
  withoutDots: { marginBottom: Sizing.spacer.small },
  slide: { flexGrow: 1, paddingHorizontal: Sizing.spacer.base },
});
