import { useState } from 'react';
import { type CardHolder, isHolderComplete } from '@/banking/cards/orderSteps';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { checkIdentityCode } from '@/core/validation/personalCode';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';

/** The props of a `PersonDetailsForm` whose code is checked on leaving its field, and `checkCode` for the submit. */
export const useHolderForm = (holder: CardHolder, setHolder: (holder: CardHolder) => void) => {
  const [rejectedCode, setRejectedCode] = useState<string>();
  const checkCode = () => {
    const isValid = checkIdentityCode(holder.identityCode);
    if (!isValid) setRejectedCode(holder.identityCode);
    return isValid;
  };
  const identityCodeError = rejectedCode === holder.identityCode;
  return {
    checkCode,
    form: { extraCardInfo: holder, updateForm: setHolder, identityCodeError, onBlur: checkCode },
  };
};

interface Props {
  holder: CardHolder;
  setHolder: (holder: CardHolder) => void;
  /** Called with a valid personal code only. */
  onContinue: () => void;
  acceptsAnyName?: boolean;
  loading?: boolean;
}

/** The step that asks whom an extra card is for. */
export const HolderStep = ({ holder, setHolder, onContinue, acceptsAnyName, loading }: Props) => {
  const { t } = useTranslation();
  const { form, checkCode } = useHolderForm(holder, setHolder);
  const next = () => {
    if (checkCode()) onContinue();
  };
  return (
    <StepLayout
      title={t('ovCard.orderNew.receiverTitleToAnotherPerson')}
      footer={
        <PrimaryButton
          title={t('ovCard.orderNew.continueButton')}
          handleClick={next}
          disabled={!isHolderComplete(holder)}
          loading={loading}
        />
      }
    >
      <PersonDetailsForm {...form} onSubmit={next} acceptsAnyName={acceptsAnyName} />
    </StepLayout>
  );
};
