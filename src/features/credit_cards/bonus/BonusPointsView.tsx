/*
 * Shows a customer's bonus money and, below it, the level they hold. BonusScreen supplies the
 * record, so Balance and LevelCard fetch nothing themselves and needn't handle loading. The level
 * card leads on to the screen of all levels. Opening this screen and pressing that card are each
 * reported to analytics.
 */
import { useNavigation } from '@react-navigation/native';
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { formatDate, toCalendarDay } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { OvBonusPoints } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { RightArrowIcon } from '@/ui/lists/StateWithIcon';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { BonusScreen } from './BonusScreen';
import { findLevel, nextLevelText, progressOf } from './bonusLevels';
import { LimitIndicator } from './LimitIndicator';

/**
 * The expiry line hangs on the amount, and the date is formatted inside that branch. A record with
 * 0 expiring and no date therefore shows the balance alone.
 */
const Balance = ({ bonus: { bonusBalance, expiringAmount, expireDate } }: { bonus: OvBonusPoints }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.bubble}>
      <PaymentBubble plainBubble sizeConstant={0.67} icon={<Icon icon={GiftIcon} size={26} tone="white" />}>
        <Text
          variant="L13"
          tone="secondary"
          style={styles.caption}
        >{`${t('bonusPoints.bonusMoney')} (${systemCurrency})`}</Text>
        <PaymentAmount amount={bonusBalance} />
        {expiringAmount ? (
          <Text variant="L13" tone="secondary" align="center" style={styles.expiry}>
            {t('bpOverview.validUntil', {
              amount: formatDecimal(expiringAmount),
              date: formatDate(toCalendarDay(expireDate)),
            })}
          </Text>
        ) : null}
      </PaymentBubble>
    </View>
  );
};

/**
 * The ring shows the way from the held level to the next. At level 2 with 150 euros to go it is
 * (300 - 150) * 100 / 300 = 50 per cent full. At level 4 there is no next level, so the ring is
 * empty and the hint is missing.
 */
const LevelCard = ({ bonus }: { bonus: OvBonusPoints }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const held = findLevel(bonus.achievedLevel);
  // A level outside the table hides the whole card, while the balance above it stays.
  if (!held) return null;

  // Passes no parameters, because the levels screen takes the same record from the store.
  const openLevels = () => {
    registerMatomoEvent('OV bonus points', 'Ruvo bonus points levels button clicked');
    navigation.navigate('BonusPointsStatesView');
  };

  return (
    <Pressable role="button" onPress={openLevels} style={({ pressed }) => pressed && styles.pressed}>
      <Paper style={styles.card}>
        <ValueRow
          value={t('bonusPoints.bonusPointsStagesTitle')}
          hint={nextLevelText(bonus, t)}
          right={<RightArrowIcon />}
        />
        <LimitIndicator onWhite size={170} lineWidth={12} percentage={progressOf(held.level, bonus)}>
          <Text variant="P18Bold">{`${held.level}. ${t('bonusPoints.stage')}`}</Text>
          <Text variant="P12" tone="secondary" align="center">
            {t('bonusPoints.eurEqualsPoints', { points: held.points })}
          </Text>
        </LimitIndicator>
      </Paper>
    </Pressable>
  );
};

export const BonusPointsView = () => {
  const { t } = useTranslation();
  // The empty dependencies give one event per mount, not one per render. It is sent even while the
  // record is still awaited, since the effect belongs to this component and not to the content
  // that BonusScreen renders later.
  useEffect(() => {
    registerMatomoEvent('OV bonus points', 'Bonus points view');
  }, []);

  return (
    <BonusScreen title={t('bonusPoints.title')}>
      {(bonus) => (
        <>
          <Balance bonus={bonus} />
          <LevelCard bonus={bonus} />
        </>
      )}
    </BonusScreen>
  );
};

const styles = StyleSheet.create({
  bubble: { alignItems: 'center', marginBottom: Sizing.spacer.largeBase },
  // Clears the gift in the bubble's corner.
  caption: { marginTop: Sizing.spacer.large },
  expiry: { maxWidth: '85%' },
  card: { gap: Sizing.spacer.small, paddingBottom: Sizing.spacer.largeBase },
  pressed: { opacity: 0.6 },
});
