// What a standing order pays, and what for.
import { normalizeReference } from '@/banking/payments/orderValidation';
import { isPositiveAmount } from '@/core/money/amount';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { AmountField } from '@/ui/form/AmountField';
import { FormField } from '@/ui/form/FormField';
import type { Missing } from '@/ui/form/useMissing';
import type { StandingOrderForm } from './standingOrderForm';

/**
 * Field names what a component may report as lacking: the amount for SumField, the description for
 * ReasonFields.
 */
interface Props<Field extends string> {
  form: StandingOrderForm;
  /**
   * Takes only the changed keys. The amount is one key holding value and currency, so SumField
   * passes on the old currency along with a new value.
   */
  onChange: (changes: Partial<StandingOrderForm>) => void;
  onSubmit: () => void;
  missing: Missing<Field>;
}

const ids = AutomationIds.recurringPayment;
const LONGEST_DESCRIPTION = 210;

export const SumField = ({ form, onChange, onSubmit, missing }: Props<'amount'>) => {
  const { t } = useTranslation();
  const { amountType, amount } = form;
  // An empty value is not treated as zero but left to the check for missing fields. A fixed amount
  // of "0" gets the message that it isn't positive, which takes precedence over any error from
  // missing.
  const isZero = amountType === 'fixedAmount' && amount.value !== '' && !isPositiveAmount(amount.value);
  const { ref, error } = missing.at('amount');
  return (
    <AmountField
      ref={ref}
      label={t('recurringPaymentAgreementDetails.amount')}
      value={amount.value}
      currency={amount.currency}
      onChange={(value) => onChange({ amount: { ...amount, value } })}
      waitsWithError
      error={isZero ? t('recurringPaymentAgreementDetails.amountNotPositive') : error}
      onSubmit={onSubmit}
      automationId={ids.sum}
    />
  );
};

interface ReasonProps extends Props<'description'> {
  /**
   * The two flags are independent: both fields, one or neither can be shown.
   */
  hasDescription: boolean;
  hasReference: boolean;
}

/** One of the two is enough. */
export const ReasonFields = (props: ReasonProps) => {
  // Both fields share the single "description" entry of missing. The description takes it when
  // shown, and the reference only when it stands alone, so with both on the screen the error
  // appears once, at the description.
  const { form, onChange, onSubmit, missing, hasDescription, hasReference } = props;
  const { t } = useTranslation();
  return (
    <>
      {hasDescription ? (
        <FormField
          {...missing.at('description')}
          label={t('recurringPaymentAgreementDetails.description')}
          value={form.description}
          onChange={(description) => onChange({ description })}
          maxLength={LONGEST_DESCRIPTION}
          onSubmit={onSubmit}
          automationId={ids.descriptionText}
        />
      ) : null}
      {hasReference ? (
        <FormField
          {...(hasDescription ? undefined : missing.at('description'))}
          label={t('recurringPaymentAgreementDetails.referenceNumber')}
          value={form.externalReference}
          tidy={normalizeReference}
          onChange={(externalReference) => onChange({ externalReference })}
          onSubmit={onSubmit}
          isReplaceable
          automationId={ids.bankReferenceText}
        />
      ) : null}
    </>
  );
};
