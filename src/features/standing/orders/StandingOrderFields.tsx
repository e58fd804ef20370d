// The parts of the standing order form that open a picker.
import CalendarIcon from 'lucide/dist/esm/icons/calendar.mjs';
import { useState } from 'react';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { useOpenAccountSelect } from '@/banking/accounts/useOpenAccountSelect';
import { normalizeAccountNumber } from '@/banking/payments/orderValidation';
import { PreviousAccountButton } from '@/banking/payments/PreviousAccountButton';
import { type Recipient, type TypedRecipient, withTyped } from '@/banking/payments/typedRecipient';
import {
  getFrequencyText,
  type RegularPaymentAgreement,
  RLPPaymentFrequency,
} from '@/banking/standing/regularPayments';
import type { CalendarDay } from '@/core/dates';
import { systemCurrency } from '@/core/money/basics';
import { selectCurrentAccount } from '@/core/store/profile';
import { useAccountsSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { ChoiceField } from '@/features/standing/ChoiceField';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { DateSelector } from '@/ui/calendar/DateSelector';
import { FormField } from '@/ui/form/FormField';
import { PickerRow } from '@/ui/form/PickerRow';
import type { Missing } from '@/ui/form/useMissing';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { type AmountType, type StandingOrderForm, tomorrow } from './standingOrderForm';
import { getDayText, getTermText } from './standingOrderTexts';

/**
 * The fields hold no copy of the form: they show what it has and report edits upwards.
 */
interface Props {
  form: StandingOrderForm;
  /**
   * Takes only the keys that change, so a field can't overwrite the others with older values.
   */
  onChange: (changes: Partial<StandingOrderForm>) => void;
}

const ids = AutomationIds.recurringPayment;
const LONGEST_BENEFICIARY = 70;
/** In days from today. */
const LATEST_START = 90;
/**
 * 3650 is 10 × 365, so about ten years ahead.
 */
const LATEST_END = 3650;

/**
 * The order here is the order of the options. Each value is also the end of a translation key, so
 * a new one needs its text.
 */
const amountTypes: AmountType[] = ['fixedAmount', 'allBalance', 'sumOverBalance'];
const { DayFrequency, WeekFrequency, MonthFrequency, QuarterFrequency } = RLPPaymentFrequency;
/**
 * Limits what a new order can choose. The editor shows an existing order's frequency as a fact, so
 * it doesn't depend on this list.
 */
const frequencies = [DayFrequency, WeekFrequency, MonthFrequency, QuarterFrequency];

/**
 * `day` may be empty, as the end of a termless order is; `latest` counts days ahead.
 */
type Calendar = { title: string; day: CalendarDay; latest: number; onPick: (day: CalendarDay) => void };

/**
 * A hook that returns a function, so that fields can open the calendar from an event, where hooks
 * can't be called.
 */
const useOpenCalendar = () => {
  const { showDialog } = useModalProvider();
  // An empty day opens the calendar on tomorrow, which is also the earliest choice: neither a
  // first payment nor an end can be set to today. The dialog's promise is dropped, as the chosen
  // day comes back through `onPick`.
  return ({ title, day, latest, onPick }: Calendar) =>
    void showDialog(
      ({ onClose }) => (
        <DateSelector
          value={day || tomorrow()}
          minDate={tomorrow()}
          maxDaysInFuture={latest}
          onChange={onPick}
          onClose={onClose}
        />
      ),
      { title },
    );
};

/**
 * Only these fields need the original agreement, to tell what was typed from what was prefilled.
 */
interface PartyProps extends Props {
  /** What the form was filled with. */
  agreement: RegularPaymentAgreement;
  onSubmit: () => void;
  missing: Missing<'beneficiaryName' | 'beneficiaryAccount' | 'remitterAccount'>;
}

/**
 * Reads just the three values that the form and the agreement have in common, so it serves for
 * both.
 */
const recipientOf = (agreement: RegularPaymentAgreement): Recipient => ({
  name: agreement.beneficiaryName,
  accountNumber: agreement.beneficiaryAccount.accountNumber,
  reference: agreement.externalReference,
});

/**
 * The recipient's name, account number and reference are treated as one value: typing in one field
 * or pressing the previous account button goes through `typeRecipient`, which writes all three.
 */
export const PartyFields = ({ form, agreement, onChange, onSubmit, missing }: PartyProps) => {
  const { t } = useTranslation();
  // With fewer than two accounts there is nothing to choose between, and the picker is disabled.
  const accounts = useAccountsSelector();
  const { remitterAccount } = form;
  const openAccountSelect = useOpenAccountSelect({
    title: t('overview.accountSelect'),
    selected: remitterAccount,
    // The choice reaches beyond the form: the account also becomes the current one in the store,
    // and stays so if the order is never signed.
    onSelect: (account) => {
      dispatch(selectCurrentAccount(account));
      onChange({ remitterAccount: account });
    },
  });

  // `entered` follows the form on each render, while `filled` is what the form started from.
  // `withTyped` needs both, and so does the button for the previous account.
  const entered = recipientOf(form);
  const filled = recipientOf(agreement);
  // `typed` holds only the field being edited, such as `{ name }`. The result is a whole
  // recipient, so the account number and reference are written back with it, and must not be left
  // out in case they changed too. The beneficiary's currency is set to `systemCurrency` each time.
  const typeRecipient = (typed: TypedRecipient) => {
    const { name, accountNumber, reference } = withTyped(entered, typed, filled);
    onChange({
      beneficiaryName: name,
      beneficiaryAccount: { accountNumber, currency: systemCurrency },
      externalReference: reference,
    });
  };

  return (
    <>
      <FormField
        {...missing.at('beneficiaryName')}
        label={t('recurringPaymentAgreementDetails.beneficiary')}
        value={form.beneficiaryName}
        onChange={(name) => typeRecipient({ name })}
        maxLength={LONGEST_BENEFICIARY}
        onSubmit={onSubmit}
        automationId={ids.receiver}
      />
      <FormField
        {...missing.at('beneficiaryAccount')}
        label={t('recurringPaymentAgreementDetails.beneficiaryAccount')}
        value={form.beneficiaryAccount.accountNumber}
        tidy={normalizeAccountNumber}
        onChange={(accountNumber) => typeRecipient({ accountNumber })}
        autoCapitalize
        isReplaceable
        onSubmit={onSubmit}
        automationId={ids.accountNumber}
      />
      <PreviousAccountButton entered={entered} filled={filled} onPress={typeRecipient} />
      <PickerRow
        {...missing.at('remitterAccount')}
        label={t('recurringPaymentAgreementDetails.remitterAccount')}
        value={getAccountLabel(accounts, remitterAccount.accountNumber, remitterAccount.currency)}
        disabled={accounts.length < 2}
        onPress={openAccountSelect}
        automationId={ids.payersAccount}
      />
    </>
  );
};

/**
 * Switches the amount type and the amount in one change, so the form never holds the new type with
 * the old type's sum.
 */
export const AmountTypeField = ({ form, onChange }: Props) => {
  const { t } = useTranslation();
  // Amounts of the types left so far, kept while this field stays mounted. The form itself holds
  // only the current one.
  const [amounts, setAmounts] = useState<Partial<Record<AmountType, string>>>({});

  /** The sum to pay isn't the balance to keep: each type has an amount of its own. */
  const chooseType = (amountType: AmountType) => {
    // Worked out before `setAmounts`, because the new state can't be read until the next render.
    // With `50` entered as `fixedAmount`, going to `sumOverBalance` stores the 50 and gives an
    // empty amount; going back finds the 50 again. The spread of `form.amount` keeps the currency.
    const entered = { ...amounts, [form.amountType]: form.amount.value };
    setAmounts(entered);
    onChange({ amountType, amount: { ...form.amount, value: entered[amountType] ?? '' } });
  };

  return (
    <ChoiceField
      label={t('recurringPaymentAgreementDetails.amountTypeSelect')}
      options={amountTypes.map((id) => ({ id, title: t(`recurringPaymentAgreementDetails.${id}`) }))}
      selected={form.amountType}
      onSelect={chooseType}
      automationId={ids.sumOfPayments}
    />
  );
};

/**
 * The editor shows these for a new order only; an existing one has its frequency and first payment
 * among the facts.
 */
export const ScheduleFields = ({ form, onChange }: Props) => {
  const { t } = useTranslation();
  const openCalendar = useOpenCalendar();
  const title = t('recurringPaymentAgreementDetails.firstPayment');

  // The form keeps its day until `onPick` brings another, so opening the calendar alone changes
  // nothing.
  const chooseStart = () =>
    openCalendar({
      title,
      day: form.startDate,
      latest: LATEST_START,
      onPick: (startDate) => onChange({ startDate }),
    });

  return (
    <>
      <ChoiceField
        label={t('recurringPaymentAgreementDetails.frequency')}
        options={frequencies.map((id) => ({ id, title: getFrequencyText(t, id) }))}
        selected={form.paymentFrequency}
        onSelect={(paymentFrequency) => onChange({ paymentFrequency })}
        automationId={ids.frequency}
      />
      <PickerRow
        label={title}
        value={getDayText(form.startDate)}
        icon={CalendarIcon}
        onPress={chooseStart}
        automationId={ids.firstPayment}
      />
    </>
  );
};

/**
 * The form has no separate flag for the kind of term: an empty `endDate` means termless, and any
 * day selects the other option.
 */
export const TermField = ({ form, onChange }: Props) => {
  const { t } = useTranslation();
  const openCalendar = useOpenCalendar();
  const title = t('recurringPaymentAgreementDetails.until');

  // Choosing the option with a day only opens the calendar. The selection follows `form.endDate`,
  // so a termless order remains termless until a day is picked. Choosing termless clears the day
  // at once.
  const chooseEnd = () =>
    openCalendar({
      title,
      day: form.endDate,
      latest: LATEST_END,
      onPick: (endDate) => onChange({ endDate }),
    });

  return (
    <ChoiceField
      label={title}
      options={[
        { id: 'termless', title: t('eBillAgreementDetails.noEndDate') },
        { id: 'day', title: t('recurringPaymentAgreementDetails.untilOption') },
      ]}
      selected={form.endDate ? 'day' : 'termless'}
      value={getTermText(t, form.endDate)}
      onSelect={(id) => (id === 'day' ? chooseEnd() : onChange({ endDate: '' }))}
      automationId={ids.termOfAgreement}
    />
  );
};
