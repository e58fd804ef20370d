// The four levels of the bonus programme, and how points are earned and used.
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OvBonusPoints } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { StepTitle } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { BonusScreen } from './BonusScreen';
import { findLevel, type Level, levels, nextLevelText, progressOf } from './bonusLevels';
import { LimitIndicator } from './LimitIndicator';

/**
 * Takes 56 per cent of the screen's width, but at least 200. A width of 390 gives 218; a width of
 * 320 would give 179 and gets 200.
 */
const RING_SIZE = Math.max(Math.round(SCREEN_WIDTH * 0.56), 200);

/**
 * One page of the carousel. The level comes from the table and the standing from the record, so
 * the same record fills passed levels, part of the held one and nothing of those above. The first
 * level begins at 0 euros and so has no line about monthly payments.
 */
const LevelRing = ({ level, points, from, bonus }: Level & { bonus: OvBonusPoints }) => {
  const { t } = useTranslation();
  return (
    <LimitIndicator size={RING_SIZE} lineWidth={15} percentage={progressOf(level, bonus)}>
      <Text variant="P18">{`${level}. ${t('bonusPoints.stage')}`}</Text>
      <Text variant="P16Bold" align="center">
        {t('bonusPoints.eurEqualsPoints', { points })}
      </Text>
      {from > 0 ? (
        <Text variant="P12" tone="secondary" align="center">
          {t('bonusPoints.monthlyPaymentsFrom', { amount: from })}
        </Text>
      ) : null}
    </LimitIndicator>
  );
};

const Levels = ({ bonus }: { bonus: OvBonusPoints }) => {
  const { t } = useTranslation();
  const carousel = useRef<CarouselHandle>(null);
  const held = findLevel(bonus.achievedLevel);
  // The table is sorted by level and starts at 1, so a level's position is its number less one:
  // level 3 is item 2. The 0 for an unknown level just gives the effect a value, as nothing is
  // rendered then.
  const index = held ? held.level - 1 : 0;
  // The first item is set when the carousel mounts. This moves it when the held level changes
  // while the screen is open.
  useEffect(() => {
    carousel.current?.snapToItem(index);
  }, [index]);
  // Has to come after the hooks, which React needs in the same order on each render.
  if (!held) return null;

  return (
    <View>
      <StepTitle>{t('bonusPoints.youAreAtStage', { stage: held.level })}</StepTitle>
      <Text tone="secondary" align="center">
        {nextLevelText(bonus, t)}
      </Text>
      <View style={styles.carousel}>
        <Carousel
          ref={carousel}
          label={t('bonusPoints.stages')}
          items={levels}
          keyOf={({ level }) => String(level)}
          renderItem={(level) => <LevelRing {...level} bonus={bonus} />}
          itemWidth={RING_SIZE + Sizing.spacer.largeBase}
          firstItem={index}
        />
      </View>
    </View>
  );
};

export const BonusPointsStatesView = () => {
  const { t } = useTranslation();
  // The two topics stand outside Levels, so they stay on the screen even when the held level is
  // unknown.
  return (
    <BonusScreen title={t('bonusPoints.stages')} contentStyle={styles.content}>
      {(bonus) => (
        <>
          <Levels bonus={bonus} />
          {(['howToEarn', 'howToUse'] as const).map((topic) => (
            <AccordionButton
              key={topic}
              title={t(`bonusPoints.${topic}Title`)}
              details={t(`bonusPoints.${topic}`)}
              icon={<Icon icon={InfoIcon} size={20} />}
              bubbleDiameter={40}
            />
          ))}
        </>
      )}
    </BonusScreen>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  carousel: { marginHorizontal: -Sizing.spacer.base, marginVertical: Sizing.spacer.largeBase },
});
