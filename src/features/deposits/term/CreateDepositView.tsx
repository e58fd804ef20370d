// Step 1 of a new term deposit: the amount, the period, and what they earn.

import { useEffect } from 'react';
import { View } from 'react-native';
import { allowsPaymentsFromSome } from '@/banking/accounts/accountSelection';
import { getinterestFrequencyDescription } from '@/banking/deposits/depositDisplay';
import { InterestPaymentFrequency } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import type { ScreenProps } from '@/banking/navigation/routes';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useAccountsEurSelector, useProfileSelector } from '@/core/store/selectors';
import { hasFunds } from '@/features/deposits/AccountSelector';
import { track } from '@/features/deposits/track';
import { getCountedWord } from '@/i18n/languages';
import { useTranslation } from '@/i18n/useTranslation';
import { announce } from '@/platform/announce';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { NoRights } from '@/ui/feedback/NoRights';
import { AmountField } from '@/ui/form/AmountField';
import { CampaignCode } from '@/ui/form/CampaignCode';
import { PickerRow } from '@/ui/form/PickerRow';
import { Screen } from '@/ui/layout/Screen';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { useDialogs } from '@/ui/modal/useDialogs';
import { CreationStep } from './CreationStep';
import { Interest } from './Interest';
import { AMOUNT_RANGE, getAmountError, getPeriodError, hasChoices, PERIOD_RANGE } from './termRules';
import { useCalculateDepositInterest } from './useCalculateDepositInterest';

interface FieldProps {
  label: string;
  value: string;
  unit: string;
  helperText?: string;
  error?: string;
  automationId: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
}

/**
 * The unit takes the place of the currency, so the same field serves an amount in euros and a
 * period in months.
 */
const WholeNumberField = ({ unit, ...input }: FieldProps) => (
  <AmountField {...input} currency={unit} hasNoCents />
);

/**
 * The unbreakable space keeps the unit beside the upper limit. A range from 3 to 60 with the unit
 * EUR reads 3–60 EUR. Only the upper limit goes through formatDecimal; the lower one is printed as
 * it is.
 */
const rangeText = ({ min, max }: typeof AMOUNT_RANGE, unit: string) =>
  `${min}–${formatDecimal(max, 0)}\u00a0${unit}`;

/**
 * The order of the radio buttons in the dialog.
 */
const frequencies = [InterestPaymentFrequency.IN_THE_END, InterestPaymentFrequency.MONTHLY];

/**
 * The hook below holds what is typed, the campaign code and the calculation. This component shows
 * them and sends each change back through type, setFrequency or code. The way on opens only when
 * there is a result for the terms.
 */
const TermsStep = ({ route, navigation }: ScreenProps<'CreateDeposit'>) => {
  const { form, terms, result, isPeriodOfCampaign, failure, retry, type, setFrequency, code } =
    useCalculateDepositInterest(route.params?.periodInMonths);
  // What was chosen in step 2 before the user came back. Nothing here changes it: it is handed on
  // again, and it tells the step whether there are entries.
  const choices = route.params?.choices;
  const { customerType } = useProfileSelector();
  const { choose } = useDialogs();
  const { t, language } = useTranslation();

  const monthsWord = (count: number) => t(getCountedWord('month', count, language));
  // The customer type is passed along with the text, as the amount is judged by both.
  const amountError = getAmountError(form.amountText, customerType);
  const accounts = useAccountsEurSelector();
  // Without terms there is nothing to judge yet. Each account is tested alone against the whole
  // amount, so 400 on one and 700 on another aren't added up for a deposit of 1000. This changes
  // only the helper text and doesn't hold the user back; step 2 checks the chosen account.
  const lacksFunds = terms !== undefined && !accounts.some((account) => hasFunds(account, terms.amount));
  const periodError = getPeriodError(form.periodText);
  // The word follows the number as it is typed, by the rules of the language. An empty field
  // counts as 0.
  const periodUnit = monthsWord(Number(form.periodText));
  // Either a text or a falsy value. A text replaces the permitted range under the period field,
  // and its wording depends on whether a code was accepted or the campaign applies without one.
  const periodOfCampaign =
    isPeriodOfCampaign &&
    t(`deposits.createDeposit.${code.isAccepted ? 'periodOfCode' : 'periodOfCampaign'}`, {
      period: `${form.periodText}\u00a0${periodUnit}`,
    });
  // The helper text changes without the focus moving there, so it is also announced. Because the
  // effect depends on the finished text, an ordinary render doesn't repeat it, while another
  // period or a newly accepted code does announce again.
  useEffect(() => {
    if (periodOfCampaign) announce(periodOfCampaign);
  }, [periodOfCampaign]);

  const chooseFrequency = async () => {
    const chosen = await choose<InterestPaymentFrequency>(
      (pick) => (
        <View role="radiogroup">
          {frequencies.map((frequency) => (
            <SelectableListItem
              key={frequency}
              id={frequency}
              title={t(getinterestFrequencyDescription(frequency))}
              isSelected={frequency === form.frequency}
              onSelected={pick}
            />
          ))}
        </View>
      ),
      { title: t('deposits.createDeposit.interestPayment') },
    );
    // A dialog closed without a choice keeps the present frequency.
    if (chosen) setFrequency(chosen);
  };

  // Used by the code's own button. When proceed applies a code, it calls code.apply directly, so
  // that this event counts only presses of that button.
  const applyCode = () => {
    track('Term deposit promotional code Implement button clicked');
    code.apply();
  };

  // Both number fields submit through this as well as the button. With a code typed but not yet
  // applied, the first press only applies it and stays on this step; going on takes another press.
  const proceed = () => {
    // The submit keys work even while the button is disabled, so the terms or the result may be
    // absent.
    if (!terms || !result) return;
    // The user sees what it gives before going on.
    if (code.isPending) return code.apply();
    // Comes after the check for a pending code, so a press that merely applied one isn't counted
    // as going on.
    track('New Term deposit 1st step Next button clicked');
    // On a first visit the choices are undefined, which step 2 turns into an empty set.
    navigation.navigate('CreateDepositForm', { terms, choices });
  };

  // A failed calculation takes the place of the interest and offers a retry. Loading is shown only
  // while terms exist without a result, so a form that gives no terms yet doesn't look busy.
  return (
    <CreationStep
      step={1}
      hasEntries={hasChoices(choices)}
      primaryButton={
        <PrimaryButton
          title={t('deposits.createDeposit.continue')}
          leadsOn={!code.error}
          disabled={!result}
          handleClick={proceed}
        />
      }
    >
      <WholeNumberField
        label={t('deposits.createDeposit.amount')}
        value={form.amountText}
        unit={systemCurrency}
        // A later first day leaves time to bring the money.
        helperText={
          lacksFunds ? t('formFieldValidation.notEnoughFunds') : rangeText(AMOUNT_RANGE, systemCurrency)
        }
        error={amountError && t(amountError)}
        automationId={AutomationIds.deposits.amount}
        onChange={(amountText) => type({ amountText })}
        onSubmit={proceed}
      />
      <WholeNumberField
        label={t('deposits.createDeposit.period')}
        value={form.periodText}
        unit={periodUnit}
        helperText={periodOfCampaign || rangeText(PERIOD_RANGE, monthsWord(PERIOD_RANGE.max))}
        error={periodError && t(periodError)}
        automationId={AutomationIds.deposits.period}
        onChange={(periodText) => type({ periodText })}
        onSubmit={proceed}
      />
      <PickerRow
        label={t('deposits.createDeposit.interestPayment')}
        value={t(getinterestFrequencyDescription(form.frequency))}
        onPress={chooseFrequency}
        automationId={AutomationIds.deposits.paymentOfInterest}
      />
      <CampaignCode
        campaignCode={code.text}
        hasActiveCampaign={code.isAccepted}
        campaignCodeOpen={code.isOpen}
        error={code.error && t(code.error)}
        setCampaignCode={code.type}
        setCampaignCodeOpen={code.setOpen}
        checkCampaignCode={applyCode}
        onRemoveCode={() => code.type('')}
      />
      {failure ? (
        <LoadingFailed compact message={failure.message} onRetry={retry} />
      ) : (
        <Interest data={result} isLoading={Boolean(terms) && !result} />
      )}
    </CreationStep>
  );
};

/** The deposit takes its money without a payment, so it needs an account that the user may pay from. */
export const CreateDepositView = (props: ScreenProps<'CreateDeposit'>) => {
  // One account with the right to pay is enough here. Which one the money comes from is settled in
  // step 2.
  const mayPay = allowsPaymentsFromSome(useAccountsEurSelector());
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();
  // The rights are checked outside TermsStep, so its form and calculation don't start for someone
  // who may not open a deposit. All hooks here run before this return.
  if (canChange && mayPay) return <TermsStep {...props} />;
  return (
    <Screen title={t('deposits.createDeposit.title')}>
      <NoRights title={t('deposits.noRightToOpen')} />
    </Screen>
  );
};
