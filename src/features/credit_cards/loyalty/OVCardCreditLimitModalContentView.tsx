/*
 * Lets the customer choose a new credit limit for the loyalty card and sends it. The field starts
 * from the contract's limit, is checked against the loyalty rules on each render, and is saved
 * once it differs and has no error. After a successful save the sheet doesn't close itself but
 * calls onLimitChanged, leaving the next step to whoever opened it.
 */
import { useState } from 'react';
import { formatMoney, rangeValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { toWholeAmount } from '@/core/money/typedAmount';
import { FinePrint } from '@/features/credit_cards/FinePrint';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { CardLimitSelect } from '@/ui/form/CardLimitSelect';
import { useMissing } from '@/ui/form/useMissing';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { trackLoyaltyCredit, useChangeOVCreditLimit, useGetOVContract } from './loyaltyApi';
import { CREDIT_LIMIT, creditLimitError } from './loyaltyRules';

const TEXTS = 'ovCard.creditAmount';

interface Props {
  onLimitChanged: () => void;
}

export const OVCardCreditLimitModalContentView = ({ onLimitChanged }: Props) => {
  const { t } = useTranslation();
  const contract = useGetOVContract();
  // Covers both a contract not yet loaded and a null creditLimit: either way `limit` is an empty
  // string.
  const { value: limit = '' } = contract.data?.creditLimit ?? {};
  const [typed, setTyped] = useState<string>();
  // `typed` stays undefined until the first edit, so a limit that loads late still fills the
  // field. With `||` instead of `??`, an emptied field would jump back to the old limit.
  const value = typed ?? limit;
  const [isSaved, setSaved] = useState(false);
  const { run, isRunning } = useChangeOVCreditLimit(
    ({ creditLimitAmount }) =>
      `${t(`${TEXTS}.title`)} ${formatMoney({ value: String(creditLimitAmount), currency: systemCurrency })}`,
  );
  useSheetLock(isRunning);

  // Both sides are converted first, so two spellings that toWholeAmount reads alike don't count as
  // a change.
  const isChanged = toWholeAmount(value) !== toWholeAmount(limit);
  // isSaved covers the time after the request. The contract may by then hold the new limit, making
  // isChanged false, and the button would otherwise turn from loading to disabled.
  const isSaving = isRunning || isSaved;

  const { min, max, step } = CREDIT_LIMIT;
  const error = creditLimitError(value);
  const messages = {
    invalidValue: t(`${TEXTS}.invalidValue`, rangeValues(min, max, systemCurrency)),
    invalidStep: t(`${TEXTS}.invalidStep`, { currency: systemCurrency }),
  };

  // The same error feeds the field's message and this guard, which wraps `confirm` so that the
  // button goes through the check first.
  const missing = useMissing({ limit: error && messages[error] });

  const confirm = async () => {
    trackLoyaltyCredit('OV+ credit limit button click', t(`${TEXTS}.confirmButton`));
    // The limit is sent without paymentAmountPrc; the repayment is a separate choice.
    const outcome = await run({ creditLimitAmount: Number(toWholeAmount(value)) });
    if (!outcome.ok) return;
    setSaved(true);
    onLimitChanged();
  };

  return (
    <>
      <SheetHeader
        title={t(`${TEXTS}.title`)}
        hasEntries={isChanged}
        leaveQuestion={{ title: 'cardsView.settings.unsavedChangesConfirmation', isToConfirm: true }}
      />
      <StepLayout
        footer={
          <PrimaryButton
            title={t(`${TEXTS}.confirmButton`)}
            disabled={contract.loading || (!isChanged && !isSaving)}
            incomplete={missing.isIncomplete}
            loading={isSaving}
            handleClick={missing.guard(confirm)}
            automationId="confirm-btn"
          />
        }
      >
        <CardLimitSelect
          {...missing.at('limit')}
          label={t(`${TEXTS}.title`)}
          hideLabel
          isNotSelectedLabel={t(`${TEXTS}.valueNotSelected`)}
          value={value}
          minValue={min}
          maxValue={max}
          step={step}
          error={error && messages[error]}
          onChange={setTyped}
          automationId="card-monthly-limit-field"
        />
        <FinePrint>{t(`${TEXTS}.fineprint`)}</FinePrint>
      </StepLayout>
    </>
  );
};
