// The loyalty card's credit: its limit, monthly repayment and repayment day.
import { useNavigation } from '@react-navigation/native';
import CalendarClockIcon from 'lucide/dist/esm/icons/calendar-clock.mjs';
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import GaugeIcon from 'lucide/dist/esm/icons/gauge.mjs';
import RepeatIcon from 'lucide/dist/esm/icons/repeat.mjs';
import { CreditDebt } from '@/banking/cards/CreditDebt';
import { headerDetails } from '@/banking/cards/cardTexts';
import { OVBonusPointsInfo } from '@/banking/cards/tiles/OVBonusPointsInfo';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import { type Amount, formatMoney, isNonZero, isPositive } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { Orvandi } from '@/core/store/cardRecords';
import { CreditRing } from '@/features/credit_cards/credit/CreditRing';
import { InterestPane, paneStyles, WideCreditPaymentButton } from '@/features/credit_cards/credit/panes';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { trackLoyaltyCredit, useChangeOVCreditLimit, useGetOVContract } from './loyaltyApi';
import { repaymentAmount } from './loyaltyRules';
import { OVCardCreditLimitModalContentView } from './OVCardCreditLimitModalContentView';
import { OVCardCreditRepaymentAmountModalContentView } from './OVCardCreditRepaymentAmountModalContentView';
import { useTopup } from './useTopup';

const TEXTS = 'ovCard.creditSettings';

/**
 * Replaces the amount's own currency with systemCurrency, so whatever currency a record carries is
 * not shown.
 */
const format = ({ value }: Amount) => formatMoney({ value, currency: systemCurrency });

/**
 * Both amounts are required here; CreditSettings checks for them before it mounts the rows.
 */
interface ContractRowsProps {
  creditLimit: Amount;
  paymentAmount: Amount;
}

/**
 * Shows the limit and the monthly repayment, and opens a sheet for each. The repayment change is
 * held here and not in its sheet, because that sheet closes as soon as an amount is chosen; the
 * progress then shows on the repayment row.
 */
const ContractRows = ({ creditLimit, paymentAmount }: ContractRowsProps) => {
  const { t } = useTranslation();
  const { showSheet } = useModalProvider();
  const limitLabel = t(`${TEXTS}.creditLimitButton`);
  const repaymentLabel = t(`${TEXTS}.monthlyRepaymentButton`);
  // Names the change by the resulting amount, not the percentage. paymentAmountPrc is optional in
  // this change, as the limit sheet sends none, hence the fallback to 0.
  const repaymentChange = useChangeOVCreditLimit(({ creditLimitAmount, paymentAmountPrc }) => {
    const value = repaymentAmount(String(creditLimitAmount), paymentAmountPrc ?? 0);
    return `${repaymentLabel} ${format({ value, currency: systemCurrency })}`;
  });

  // Runs on a press of the row and also after a new limit is saved, so the click event is recorded
  // in both cases.
  const onRepaymentAmountPressed = () => {
    trackLoyaltyCredit('OV+ monthly repayment button click', repaymentLabel);
    void showSheet(
      ({ onClose }) => (
        <OVCardCreditRepaymentAmountModalContentView
          onClose={onClose}
          onRepaymentAmountChange={repaymentChange.run}
        />
      ),
      { name: repaymentLabel },
    );
  };

  const onCreditLimitPressed = () => {
    trackLoyaltyCredit('OV+ credit limit button click', limitLabel);
    // A saved limit leads straight on to the repayment sheet, where the amounts are worked out
    // from a freshly fetched limit.
    void showSheet(() => <OVCardCreditLimitModalContentView onLimitChanged={onRepaymentAmountPressed} />);
  };

  // The limit row is locked while a repayment change runs, since that request carries the limit
  // too and could cross with a new one.
  return (
    <>
      <ValueRow
        icon={GaugeIcon}
        label={limitLabel}
        value={format(creditLimit)}
        disabled={repaymentChange.isRunning}
        onPress={onCreditLimitPressed}
        automationId="credit-limit-btn"
      />
      <ValueRow
        icon={RepeatIcon}
        label={repaymentLabel}
        value={format(paymentAmount)}
        loading={repaymentChange.isRunning}
        onPress={onRepaymentAmountPressed}
        automationId="monthly-repayment-btn"
      />
    </>
  );
};

/**
 * Draws on two sources. Debt, own money, repayment day and interest terms come from the card
 * record; the limit and monthly repayment come from the contract. Just the contract rows sit
 * inside QueryView, so the rest of the screen is there while the contract loads or if it fails.
 */
const CreditSettings = ({ card, title }: { card: Orvandi; title: string }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const contract = useGetOVContract();
  // Tied to this card's number; the payment button runs it and shows its progress.
  const topup = useTopup(card.cardNumber);
  const dayLabel = t(`${TEXTS}.repaymentDateButton`);

  const onRepaymentDatePressed = () => {
    trackLoyaltyCredit('OV+ repayment date button click', dayLabel);
    navigation.navigate('OVCardCreditRepaymentDateSelector', { cardNumber: card.cardNumber });
  };

  // The own-money row needs a balance above zero, while the debt is shown for any amount other
  // than zero. The contract rows need a positive limit and a repayment amount, otherwise they are
  // left out. A repayment day of 0 or none becomes an empty value, not "0" or "undefined".
  return (
    <Screen title={title} details={headerDetails(card, t)} contentStyle={paneStyles.column}>
      <CreditRing card={card} ovMonthlyLimit={contract.data?.creditLimit?.value} />
      <WideCreditPaymentButton onPress={topup.run} loading={topup.isRunning} />
      {isPositive(card.ownPaidBalance) ? (
        <ValueRow icon={CoinsIcon} label={t(`${TEXTS}.overDraft`)} value={format(card.ownPaidBalance)} />
      ) : null}
      {isNonZero(card.loanDebt) ? (
        <CreditDebt amount={{ ...card.loanDebt, currency: systemCurrency }} />
      ) : null}
      <QueryView query={contract}>
        {({ creditLimit, paymentAmount }) =>
          isPositive(creditLimit) && paymentAmount ? (
            <ContractRows creditLimit={creditLimit} paymentAmount={paymentAmount} />
          ) : null
        }
      </QueryView>
      <ValueRow
        icon={CalendarClockIcon}
        label={dayLabel}
        value={String(card.loanRepaymentDay || '')}
        hint={t(`${TEXTS}.finePrint`)}
        onPress={onRepaymentDatePressed}
        automationId="repayment-day-btn"
      />
      <InterestPane terms={card} />
      <OVBonusPointsInfo parentView="OVCCSettings" />
    </Screen>
  );
};

/**
 * Looks the card up by class and number, so the screen can be opened with a card number alone, as
 * the credit tile does.
 */
export const OVCardCreditSettingsView = ({ route }: ScreenProps<'OVCardCreditSettings'>) => {
  const title = useTranslation().t(`${TEXTS}.title`);
  return (
    <WithCard cardClass={CardClass.OV} cardNumber={route.params?.cardNumber} title={title}>
      {(card) => <CreditSettings card={card} title={title} />}
    </WithCard>
  );
};
