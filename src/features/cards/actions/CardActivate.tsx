// The notice of a card that isn't active yet, and the progress of its order.
import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import CircleDashedIcon from 'lucide/dist/esm/icons/circle-dashed.mjs';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '@/core/dates';
import { CardClass } from '@/core/enumerations';
import type { Card, PaymentCard } from '@/core/store/cardRecords';
import { usePersonalCodeSelector } from '@/core/store/selectors';
import { activationNoticeOf, stageOf } from '@/features/cards/cardStage';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * A `when` of null leaves the date out and keeps the title. The title takes the free width, which
 * pushes the date to the far end of the row.
 */
const Step = ({ title, when, isDone = false }: { title: string; when: string | null; isDone?: boolean }) => (
  <View style={styles.step}>
    <Icon
      icon={isDone ? CircleCheckIcon : CircleDashedIcon}
      size={20}
      tone={isDone ? 'success' : 'secondary'}
    />
    <Text variant="P14Bold" style={styles.stepTitle}>
      {title}
    </Text>
    {when ? (
      <Text variant="P14" tone="secondary">
        {when}
      </Text>
    ) : null}
  </View>
);

/**
 * The first step is drawn as done and the second as open, without checking any state:
 * `CardActivate` renders this only in the 'onItsWay' stage, when the card is ordered but hasn't
 * arrived.
 */
const OrderProgress = ({ card }: { card: PaymentCard }) => {
  const { t } = useTranslation();
  const backgroundColor = useTheme().colorThemeTokens.borderFooterTop;
  // Either date may be absent. The `&&` in the steps below then hands the empty value on instead
  // of formatting it, and `Step` shows its title alone.
  const { cardOrderedDate: orderedOn, cardExpectedArrivalDate: expectedOn } = card;
  return (
    <Paper style={styles.panel}>
      <Text variant="P16Bold" style={styles.title} testID={AutomationIds.cards.cardStatus}>
        {t(card.isAdditionalCard ? 'cardsView.activate.additionalCardTitle' : 'cardsView.activate.title')}
      </Text>
      <Step title={t('cardsView.activate.orderPlaced')} when={orderedOn && formatDate(orderedOn)} isDone />
      <View style={[styles.connector, { backgroundColor }]} />
      <Step
        title={t('cardsView.activate.arrived')}
        when={expectedOn && t('cardsView.activate.latest', { date: formatDate(expectedOn) })}
      />
    </Paper>
  );
};

/**
 * The notice and the progress are independent of each other: a card may get both, one or neither.
 */
export const CardActivate = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  const notice = activationNoticeOf(card, usePersonalCodeSelector());
  // Leaving out the loyalty class narrows the type to `PaymentCard`, which has the delivery office
  // and the order dates. For a loyalty card the notice gets an empty office name and no progress
  // is shown.
  const paymentCard = card.cardClass === CardClass.OV ? undefined : card;
  return (
    <>
      {notice ? (
        <InfoBanner text={t(notice, { cardOfficeName: paymentCard?.deliveryOfficeData ?? '' })} />
      ) : null}
      {paymentCard && stageOf(card) === 'onItsWay' ? <OrderProgress card={paymentCard} /> : null}
    </>
  );
};

/**
 * The connector's left margin of 9 plus half its width of 2 puts its centre at 10, the middle of
 * the 20-wide step icon. Change these together with the icon's size.
 */
const styles = StyleSheet.create({
  panel: { padding: Sizing.spacer.base },
  title: { marginBottom: Sizing.spacer.medium },
  step: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  stepTitle: { flex: 1 },
  connector: { width: 2, height: 12, marginLeft: 9, marginVertical: 2 },
});
