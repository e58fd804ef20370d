// The next repayment with its amounts, and how the credit is repaid.
import CalendarClockIcon from 'lucide/dist/esm/icons/calendar-clock.mjs';
import SettingsIcon from 'lucide/dist/esm/icons/settings-2.mjs';
import { StyleSheet } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { CurrentCard } from '@/banking/cards/CurrentCard';
import type { CreditCardDetails } from '@/banking/cards/cardApi';
import { hasEnded } from '@/banking/cards/cardRules';
import { creditUsageOf } from '@/banking/cards/tiles/creditUsage';
import { dateFormat, formatDateCloseRangeNamely } from '@/core/dates';
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard } from '@/core/store/cardRecords';
import { useAccountsSelector, useTheAccountSelector } from '@/core/store/selectors';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { LabelValue } from '@/ui/lists/LabelValue';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { trackCredit } from './analytics';
import { LoanType, nextPaymentDate, repaymentRows, repaymentSentence } from './creditRules';
import { PaneRows } from './panes';
import { RepaymentModeChangeModalContent } from './RepaymentModeChangeModalContent';

const TEXTS = 'creditCard.creditSettings';

interface Props {
  card: CreditCard;
  details: CreditCardDetails;
}

/**
 * Shows how the credit is repaid now, and above it the row that opens the change sheet. Without
 * the permission the sentence stands alone and keeps its full padding; for an ended card the row
 * stays but is disabled.
 */
const RepaymentMode = ({ card, details }: Props) => {
  const { t } = useTranslation();
  const { showSheet } = useModalProvider();
  const title = t(`${TEXTS}.repaymentSettings.title`);
  // The payment may be missing. That matters to the fixed mode only, as the other sentences ignore
  // the amount.
  const sentence = repaymentSentence(details.loanRepaymentMode, details.loanMonthPayment?.value, t);

  const onOpenRepaymentSettingsPressed = () => {
    trackCredit('Repayment settings button click', title);
    // The content gets its card from `CurrentCard` rather than from this closure, so the open
    // sheet follows the stored card instead of the one at the time of the press. Both wrappers
    // receive the same `onClose`, which lets the sheet close when the card leaves the list as well
    // as from within.
    void showSheet(({ onClose }) => (
      <CurrentCard of={card} onClose={onClose}>
        {(current) => <RepaymentModeChangeModalContent card={current} onClose={onClose} />}
      </CurrentCard>
    ));
  };

  return (
    <Paper>
      {card.permissions.canChangeRepaymentSettings ? (
        <ValueRow
          icon={SettingsIcon}
          value={title}
          disabled={hasEnded(card)}
          right={hasEnded(card) ? false : undefined}
          onPress={onOpenRepaymentSettingsPressed}
          automationId="repayment-settings-btn"
        />
      ) : null}
      <Text
        variant="P14"
        tone="secondary"
        style={[styles.sentence, card.permissions.canChangeRepaymentSettings && styles.underRow]}
        testID="repayment-setting"
      >
        {sentence}
      </Text>
    </Paper>
  );
};

/**
 * Puts the next payment, its amounts and the account into one panel and the repayment mode into a
 * second. The loan type decides the shape: a card repaid in full gets the fine print and no second
 * panel, so its mode can't be changed from here.
 */
export const RepaymentSettingsPane = ({ card, details }: Props) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  // Looked up by number and currency together. When no account is found, the row below stays with
  // an empty value.
  const account = useTheAccountSelector(card.cardAccount, systemCurrency);
  const isRepaidInFull = card.loanType.value === LoanType.REPAID_IN_FULL;
  // `creditUsageOf` yields a bare value, so the currency is borrowed from the monthly limit to
  // make an amount that `repaymentRows` can format.
  const usedCredit = { ...card.loanMonthlyLimit, value: creditUsageOf(card).used };
  const today = useToday();
  // A missing or zero repayment day gives null instead of a computed date. Otherwise the result is
  // strictly after today: with day 10, 9 March gives 10 March, while 10 March already gives 10
  // April.
  const dueDay = details.loanRepaymentDay ? nextPaymentDate(today, details.loanRepaymentDay) : null;

  return (
    <>
      <Paper>
        <ValueRow
          icon={CalendarClockIcon}
          value={t(`${TEXTS}.repayment.nextPaymentDate`, {
            date: formatDateCloseRangeNamely(dueDay, dateFormat),
          })}
          hint={formatMoney(details.loanRepaymentAmountDue)}
        />
        <PaneRows>
          {repaymentRows(card.loanType.value, details, usedCredit).map(({ label, value }) => (
            <LabelValue
              key={label}
              label={t(`${TEXTS}.repayment.${label}`)}
              value={value || t('statementView.noAmount')}
            />
          ))}
          {isRepaidInFull ? (
            <Text variant="P14" tone="secondary">
              {t(`${TEXTS}.repayment.fixedPaymentFinePrint`)}
            </Text>
          ) : null}
          <LabelValue
            label={t(`${TEXTS}.repayment.accountLabel`)}
            value={account ? getAccountLabel(accounts, account.accountNumber, account.currency) : ''}
          />
        </PaneRows>
      </Paper>
      {isRepaidInFull ? null : <RepaymentMode card={card} details={details} />}
    </>
  );
};

/**
 * Under the row the sentence drops its top padding, as `underRow` comes later in the style array
 * and overrides `sentence`.
 */
const styles = StyleSheet.create({
  sentence: { padding: Sizing.spacer.base },
  underRow: { paddingTop: 0 },
});
