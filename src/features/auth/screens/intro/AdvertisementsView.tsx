// The intro's pages, with the buttons to continue or skip to the sign-in.
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { onAction } from '@/core/store/onAction';
import { testID } from '@/core/testID';
import { getAdvertisements, getLanguage } from '@/i18n/languages';
import { useTranslation } from '@/i18n/useTranslation';
import { Path, Svg } from '@/platform/svg';
import { inLanguage } from '@/ui/accessibility/inLanguage';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { fh, fw, IS_TINY, SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { tourPictures } from './tourPictures';

const { white, black } = Colors.primary;

/**
 * One entry of the advertisement data; its svgName picks the drawing from tourPictures.
 */
type Page = ReturnType<typeof getAdvertisements>['data'][number];

const AdvertisementPage = ({ title, svgName }: Page) => {
  const { areas, lines } = tourPictures[svgName];
  const { language } = useTranslation();
  const ownLanguage = getLanguage();
  return (
    <View style={styles.page}>
      <View style={styles.line}>
        <Text
          variant={IS_TINY ? 'P18' : 'P24'}
          align="center"
          tone="white"
          style={styles.title}
          // A browser takes its time to find out which way a language is written.
          {...(ownLanguage !== language && inLanguage(ownLanguage))}
        >
          {title.replace(/\s+/g, ' ')}
        </Text>
      </View>
      <View style={styles.line}>
        <Bubble color={white} opacity={0.08} sizeConstant={BUBBLE / SCREEN_WIDTH}>
          <Svg width={PICTURE} height={PICTURE} viewBox="0 0 120 120" fill="none" aria-hidden>
            <Path d={areas} fill={white} fillOpacity={0.16} />
            <Path d={lines} stroke={white} strokeWidth={2.8} strokeLinecap="round" strokeLinejoin="round" />
          </Svg>
        </Bubble>
      </View>
    </View>
  );
};

/**
 * In milliseconds, counted from when the tour mounts.
 */
const WALLET_FLAG_WAIT = 1500;

/**
 * Whether the tour has its wallet page; undefined while the bank's flag may still arrive.
 * Decided once, so that the number of pages never changes in front of the user.
 */
const useWalletPage = (hasTurnedPage: boolean) => {
  // Undefined means undecided. Once it is true or false, nothing below changes it again.
  const [hasWallet, setHasWallet] = useState<boolean>();
  // Set while rendering, so React renders again with the decision before it shows this one; the
  // check for undefined keeps that from looping. A user who has turned a page already goes by the
  // shorter tour.
  if (hasWallet === undefined && hasTurnedPage) setHasWallet(false);

  useEffect(() => {
    // The first decision stands. If the flag arrives after 600 ms, the value is true and the
    // timer's false at 1500 ms changes nothing; a flag after 2000 ms finds false and is ignored as
    // well.
    const decide = (isEnabled: boolean) => setHasWallet((decided) => decided ?? isEnabled);
    const timer = setTimeout(() => decide(false), WALLET_FLAG_WAIT);
    const endListening = onAction((action) => {
      // A payload with the flag off decides nothing and leaves the matter to the timer or to a
      // later action.
      if (action.type === 'SET_ARE_WALLETS_ENABLED' && action.payload.isGoogleEnabled) decide(true);
    });
    // Both have to end with the component, or the listener would stay registered after the tour is
    // gone.
    return () => {
      clearTimeout(timer);
      endListening();
    };
  }, []);

  // Callers have to tell undefined from false: the page list treats them alike, but the dots stay
  // hidden while it is undefined, so that their number isn't seen to change.
  return hasWallet;
};

interface Props {
  onLeave: () => void;
}

export const AdvertisementsView = ({ onLeave }: Props) => {
  const { t } = useTranslation();
  const { bottom } = useCustomSafeAreaInsets();
  const carousel = useRef<CarouselHandle>(null);
  // Written from two sides: the next button sets it directly, and the carousel reports the page it
  // has snapped to after a swipe.
  const [index, setIndex] = useState(0);

  // Turning back to the first page makes this false again, which does no harm because the decision
  // has been made by then.
  const hasWallet = useWalletPage(index > 0);

  const { data } = getAdvertisements();
  // Relies on the wallet page being the last entry of the data. With five entries the tour has
  // four pages until the flag arrives, and five after it. Adding at the end leaves the indexes of
  // the other pages as they are.
  const pages = hasWallet ? data : data.slice(0, -1);
  // With four pages, index 3 is the last. Comparing with >= also covers an empty list, where 0 >=
  // -1 makes the button leave the tour.
  const isLast = index >= pages.length - 1;

  // The way out for both the last page's button and the skip button. The tour is recorded as shown
  // before the parent is told, so whatever the parent does next finds it recorded.
  const leave = () => {
    changeConfiguration({ tourHasShown: true });
    onLeave();
  };

  // The tour counts as shown from the first step onwards, so somebody who closes the app halfway
  // has it recorded too. The index is set along with the snap, so the dots and the button's title
  // needn't wait for the carousel.
  const onNext = () => {
    if (isLast) return leave();
    changeConfiguration({ tourHasShown: true });
    setIndex(index + 1);
    carousel.current?.snapToItem(index + 1);
  };

  // Just this way out is reported as a skip; continuing from the last page isn't. The event
  // carries the button's title in the user's language.
  const onSkipped = () => {
    registerMatomoEvent('Advertisements', 'Skip tour button click', t('skipTour'));
    leave();
  };

  return (
    <View style={[styles.tour, { paddingBottom: bottom }]} {...testID('tour-screen')}>
      <View style={styles.pages}>
        <Carousel
          ref={carousel}
          label="Ruvo Pank"
          items={pages}
          keyOf={({ id }) => id}
          itemWidth={SCREEN_WIDTH}
          onSnapToItem={setIndex}
          renderItem={(page) => <AdvertisementPage {...page} />}
        />
      </View>
      <View style={[styles.dots, hasWallet === undefined && styles.hidden]} aria-hidden>
        {pages.map(({ id }, position) => (
          <View key={id} style={[styles.dot, position === index && styles.currentDot]} />
        ))}
      </View>
      <View style={styles.buttons}>
        <PrimaryButton
          title={t(isLast ? 'continue' : 'next')}
          leadsOn
          handleClick={onNext}
          style={styles.button}
          titleStyle={{ color: black }}
          automationId="next-btn"
        />
        <View aria-hidden={isLast} style={isLast && styles.hidden}>
          <TransparentButton
            title={t('skipTour')}
            handleClick={onSkipped}
            disabled={isLast}
            titleStyle={{ color: white }}
            automationId="skip-btn"
          />
        </View>
      </View>
    </View>
  );
};

/** On a short screen the drawing makes room for the text. */
const BUBBLE = Math.min(fw(232), fh(232));
/**
 * At the full bubble size of 232 this gives 150.8, which leaves a margin around the square drawing
 * inside the circle. The page component above reads both sizes when it renders, after the module
 * has loaded.
 */
const PICTURE = BUBBLE * 0.65;

/**
 * The current dot changes its width from 6 to 18 and keeps the height and radius of the others,
 * which makes it a pill.
 */
const styles = StyleSheet.create({
  tour: { flex: 1 },
  pages: { flex: 1 },
  /** From the sentence upwards: a picture without room above it wraps to the side, out of view. */
  page: {
    flex: 1,
    flexDirection: 'column-reverse',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: fh(32),
    paddingTop: fh(48),
    overflow: 'hidden',
  },
  line: { width: '100%', alignItems: 'center', paddingHorizontal: Sizing.spacer.large },
  title: { maxWidth: 280 },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: Sizing.spacer.small },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: white },
  currentDot: { width: 18 },
  buttons: {
    paddingHorizontal: Sizing.spacer.base,
    paddingTop: Sizing.spacer.large,
    gap: Sizing.spacer.small,
  },
  button: { height: 56, borderRadius: 28, backgroundColor: white },
  /** Keeps its space, so that the button above it doesn't move. */
  hidden: { opacity: 0 },
});
