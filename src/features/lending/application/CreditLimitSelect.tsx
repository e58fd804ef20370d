// The first step: the limit, a promotion code and the repayment method.
import { View } from 'react-native';
import { SelectAccount } from '@/banking/accounts/SelectAccount';
import { moneyValues, rangeValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useIsCompany } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { trackOrder } from '@/features/lending/analytics';
import {
  applicationLimits,
  isRepaymentComplete,
  LIMIT_STEP,
  limitError,
} from '@/features/lending/creditTerms';
import { CreditLimitField, formStyles } from '@/features/lending/fields';
import { RepaymentPicker } from '@/features/lending/RepaymentPicker';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { StepLayout } from '@/ui/flow/StepLayout';
import { PickerRow } from '@/ui/form/PickerRow';
import { type Missing, useMissing } from '@/ui/form/useMissing';
import type { StepProps } from './applicationState';
import { CampaignCodeField, useCampaignCodeCheck } from './CampaignCodeField';

/**
 * Both variants take the same props so that one Terms element can stand for either. The company
 * variant reads only state and update.
 */
interface TermsProps extends Pick<StepProps, 'state' | 'update'> {
  missing: Missing<'limit' | 'repayment'>;
  /**
   * The check is created in CreditLimitSelect and passed down, because the Next button has to
   * consult the same check that the code field shows.
   */
  codeCheck: ReturnType<typeof useCampaignCodeCheck>;
}

/**
 * The picker reports method and amount together and both go into one update, so an amount can't
 * stay behind from a method that is no longer chosen.
 */
const PrivateTerms = ({ state, update, missing, codeCheck }: TermsProps) => {
  const { t } = useTranslation();
  return (
    <>
      <RepaymentPicker
        {...missing.at('repayment')}
        label={t('cardsView.ordering.repaymentChoice')}
        method={state.repaymentMode}
        amount={state.repaymentModeAmount}
        onChange={(repaymentMode, repaymentModeAmount) => update({ repaymentMode, repaymentModeAmount })}
      />
      <CampaignCodeField state={state} update={update} check={codeCheck} />
    </>
  );
};

/**
 * A company has no choice of repayment: the row is disabled and its text is fixed. The form counts
 * as complete because a company's state starts with FULL_REPAYMENT, which needs no amount. The
 * account picker appears only when the state already holds an account.
 */
const CompanyTerms = ({ state, update }: TermsProps) => {
  const { t } = useTranslation();
  return (
    <>
      <PickerRow
        label={t('cardsView.ordering.repaymentChoiceBusiness')}
        value={t('creditCard.creditSettings.repaymentSettings.businessRepaymentMode')}
        disabled
        onPress={noop}
      />
      <InfoBanner text={t('cardsView.ordering.creditLimitBusinessNotification')} />
      {state.relatedAccount ? (
        <SelectAccount
          eurAccountsOnly
          selectedAccount={state.relatedAccount}
          setAccount={(relatedAccount) => update({ relatedAccount })}
        />
      ) : null}
    </>
  );
};

export const CreditLimitSelect = ({ state, update, onContinue }: StepProps) => {
  const isCompany = useIsCompany();
  const { t } = useTranslation();
  const range = applicationLimits(isCompany);
  // Undefined for a valid limit, otherwise a key of messages below. With a step of 100, "1250"
  // gives invalidStep and "1300" passes.
  const error = limitError(state.creditLimit, range);
  const messages = {
    invalidValue: t('ovCard.creditAmount.invalidValue', rangeValues(range.min, range.max, systemCurrency)),
    invalidStep: t(
      'cardsView.ordering.creditLimitStep',
      moneyValues({ value: LIMIT_STEP, currency: systemCurrency }),
    ),
  };
  // The limit carries its own message, while repayment is a plain flag. A private customer starts
  // with the method NONE, so the step is incomplete until a method is chosen.
  const missing = useMissing({
    limit: error && messages[error],
    repayment: !isRepaymentComplete(state.repaymentMode, state.repaymentModeAmount),
  });
  const codeCheck = useCampaignCodeCheck({ state, update });
  // Both candidates are defined at module level, so the component type stays the same between
  // renders and the fields keep their focus and local state.
  const Terms = isCompany ? CompanyTerms : PrivateTerms;

  // Used by the button and by submitting the limit field, so both go through the same guard. A
  // typed but unchecked code makes the first press run the check only; going on takes another
  // press, and the step is tracked only then.
  const next = missing.guard(() => {
    // The user sees whether it exists before going on.
    if (codeCheck.isPending) return void codeCheck.run();
    trackOrder(`${isCompany ? 'Business credit' : 'Credit'} card application 1st step Next button clicked`);
    onContinue();
  });

  return (
    <StepLayout
      step={1}
      title={t('cardsView.ordering.creditLimitTitle')}
      footer={
        <PrimaryButton
          title={t('next')}
          leadsOn={!codeCheck.isRefused}
          incomplete={missing.isIncomplete}
          loading={codeCheck.isRunning}
          handleClick={next}
        />
      }
    >
      <View style={formStyles.fields}>
        <CreditLimitField
          {...missing.at('limit')}
          range={range}
          value={state.creditLimit}
          onChange={(creditLimit) => update({ creditLimit })}
          onSubmit={next}
          error={error && messages[error]}
        />
        <Terms state={state} update={update} missing={missing} codeCheck={codeCheck} />
      </View>
    </StepLayout>
  );
};
