// The wait for the bank's automatic decision on a private application.
import LeafIcon from 'lucide/dist/esm/icons/leaf.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps, StackParams } from '@/banking/navigation/routes';
import { useCountdown } from '@/core/useCountdown';
import { useTranslation } from '@/i18n/useTranslation';
import { announce } from '@/platform/announce';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { AdvertisementPagination } from '@/ui/carousel/pagination';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { ProgressRing } from '@/ui/shapes/ProgressRing';
import { Text } from '@/ui/text/Text';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { useApplicationDecision } from './useApplicationDecision';

const USUAL_SECONDS = 30;
const BANNER_WIDTH = SCREEN_WIDTH - Sizing.spacer.large;

const benefits = [
  { name: 'protection', icon: ShieldCheckIcon },
  { name: 'virtualCard', icon: LeafIcon },
] as const;

const Countdown = () => {
  const seconds = useCountdown(USUAL_SECONDS);
  const { backgroundInteractiveBlue, backgroundChampDefault } = useTheme().colorThemeTokens;
  return (
    <ProgressRing
      size={96}
      lineWidth={8}
      percentage={100 - (seconds * 100) / USUAL_SECONDS}
      color={backgroundInteractiveBlue}
      trackColor={backgroundChampDefault}
    >
      <Text variant="P26Bold">{seconds}</Text>
    </ProgressRing>
  );
};

const Benefits = () => {
  const [index, setIndex] = useState(0);
  const carousel = useRef<CarouselHandle>(null);
  const { t } = useTranslation();

  const show = (position: number) => {
    setIndex(position);
    carousel.current?.snapToItem(position, false);
  };

  const shown = benefits[index];
  return (
    <View>
      <Carousel
        ref={carousel}
        label={t('mainHeader.creditCard')}
        items={benefits}
        keyOf={({ name }) => name}
        width={BANNER_WIDTH}
        itemWidth={BANNER_WIDTH}
        onSnapToItem={setIndex}
        renderItem={({ name, icon }) => (
          <Paper style={styles.benefit}>
            <View style={styles.benefitTexts}>
              <Text variant="P12Bold" tone="interactive">
                {t(`cardsView.ordering.${name}`)}
              </Text>
              <Text variant="P14Bold">{t(`cardsView.ordering.${name}Details`)}</Text>
            </View>
            <SmallBubble diameter={64}>
              <Icon icon={icon} size={28} tone="interactive" />
            </SmallBubble>
          </Paper>
        )}
      />
      <AdvertisementPagination
        index={index}
        count={benefits.length}
        itemName={shown && t(`cardsView.ordering.${shown.name}`)}
        onSnapToItem={show}
      />
    </View>
  );
};

const Waiting = (params: StackParams['CreditOfferStatus']) => {
  const leave = useApplicationDecision(params);
  const { t } = useTranslation();
  const status = t('cardsView.ordering.offerInProgress');
  useEffect(() => announce(status), [status]);
  return (
    <Screen
      title={t('mainHeader.creditCard')}
      details={t('cardsView.ordering.offerTitle')}
      onLeave={leave}
      contentStyle={styles.content}
    >
      <Paper style={styles.status}>
        <Countdown />
        <Text variant="P20Bold" align="center">
          {status}
        </Text>
        <Text variant="P14" tone="secondary" align="center">
          {t('cardsView.ordering.offerInProgressDetails').trim()}
        </Text>
      </Paper>
      <Benefits />
    </Screen>
  );
};

export const CreditOfferStatusView = ({ route: { params } }: ScreenProps<'CreditOfferStatus'>) =>
  params?.decision ? <Waiting {...params} /> : <Redirect to="cardsTab" />;

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: Sizing.spacer.medium },
  status: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizing.spacer.base,
    padding: Sizing.spacer.largeBase,
  },
  benefit: {
    width: BANNER_WIDTH,
    minHeight: 120,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.base,
    padding: Sizing.spacer.base,
  },
  benefitTexts: { flex: 1, gap: Sizing.spacer.macro },
});
