// A card's limits, for a user who may not change them.
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { RuvoCashLimits } from '@/banking/cards/limits/RuvoCashLimits';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import { formatMoney, moneyValues } from '@/core/money/amount';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { type Fact, Facts } from '@/ui/lists/Facts';
import { CardScreen } from './CardScreen';

/** The text, the contract's limit, and what is left of it. */
const rowsByClass = {
  CREDIT: [
    ['cardMonthlyLimit', 'monthlyLimit', 'availableMonthlyLimit'],
    ['cashMonthlyLimit', 'monthlyCashLimit', 'availableMonthlyCashOutLimit'],
  ],
  DEBIT: [
    ['dailyPayment', 'dailyPaymentLimit', 'availableDailyPmntLimit'],
    ['dailyCash', 'dailyCashLimit', 'availableDailyCashOutLimit'],
    ['monthly', 'monthlyLimit', 'availableMonthlyLimit'],
  ],
} as const;

/**
 * Makes one row from each entry of `rowsByClass`, which pairs a text with a field of the
 * contract's limits and a field of what remains. A new limit therefore needs only an entry there.
 */
const Limits = ({ card }: { card: PaymentCard }) => {
  const { t } = useTranslation();
  // This is false for a credit card, so only a debit card's first row carries an owner.
  const owner = card.cardClass === CardClass.DEBIT && card.cardAccountOwnerName;
  const limits = rowsByClass[card.cardClass].map(([text, limitName, availableName]): Fact => {
    const limit = formatMoney(card.contractLimits[limitName]);
    // What is left is looked up only beside an assigned limit. With a limit of 1000 and 250 left,
    // the row shows 1000 and adds the 250; with 0 left, or no amount, the addition is omitted.
    const available = limit ? card.usageLimits[availableName] : undefined;
    return [
      t(`cardsView.settings.readOnlyLimits.${text}`),
      limit || t('cardsView.settings.readOnlyLimits.monthlyLimitNotAssigned'),
      {
        valueDetail: available?.value
          ? t('cardsView.settings.readOnlyLimits.available', moneyValues(available))
          : undefined,
      },
    ];
  });
  return <Facts rows={[[t('cardsView.ovCardBubbleModal.title'), owner], ...limits]} />;
};

/**
 * A card that came without its limits offers a reload; its rows would otherwise claim that no
 * limit had been assigned.
 */
export const LimistReadonlyView = ({ route }: ScreenProps<'CardLimitsReadonly'>) => (
  <CardScreen title="cardsView.settings.limitsDetails.title" cardNumber={route.params?.cardNumber}>
    {(card) =>
      card.lacksLimits ? (
        <LoadingFailed onRetry={requestCardsRefresh} />
      ) : (
        <>
          <Limits card={card} />
          <RuvoCashLimits card={card} />
        </>
      )
    }
  </CardScreen>
);
