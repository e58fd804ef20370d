// A card's limits, for a user who may not change them.
import { LimitRow } from '@/banking/cards/limits/LimitRow';
import { RuvoCashLimits } from '@/banking/cards/limits/RuvoCashLimits';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import { formatMoney, moneyValues } from '@/core/money/amount';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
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

const Limits = ({ card }: { card: PaymentCard }) => {
  const { t } = useTranslation();
  return (
    <Paper>
      {card.cardClass === CardClass.DEBIT ? (
        <LimitRow title={t('cardsView.ovCardBubbleModal.title')} details={card.cardAccountOwnerName} />
      ) : null}
      {rowsByClass[card.cardClass].map(([text, limitName, availableName]) => {
        const limit = formatMoney(card.contractLimits[limitName]);
        const available = card.usageLimits[availableName];
        return (
          <LimitRow
            key={text}
            title={t(`cardsView.settings.readOnlyLimits.${text}`)}
            details={
              limit &&
              available?.value &&
              t('cardsView.settings.readOnlyLimits.available', moneyValues(available))
            }
            value={limit || t('cardsView.settings.readOnlyLimits.monthlyLimitNotAssigned')}
          />
        );
      })}
    </Paper>
  );
};

export const LimistReadonlyView = ({ route }: ScreenProps<'CardLimitsReadonly'>) => (
  <CardScreen title="cardsView.settings.limitsDetails.title" cardNumber={route.params?.cardNumber}>
    {(card) => (
      <>
        <Limits card={card} />
        <RuvoCashLimits card={card} />
      </>
    )}
  </CardScreen>
);
