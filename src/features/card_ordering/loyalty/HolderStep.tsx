/*
 * Collects the person for whom an extra card is ordered and lets the flow go on only once nothing
 * is missing. The holder lives in the parent, so it outlasts this step. The footer button and the
 * form's submit share one guarded handler, so neither gets round the checks.
 */
import { type CardHolder, missingInHolder } from '@/banking/cards/cardHolder';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useMissing } from '@/ui/form/useMissing';

interface Props {
  /** Who orders: the card can't be theirs. */
  ordererCode: string;
  holder: CardHolder;
  setHolder: (holder: CardHolder) => void;
  onContinue: () => void;
}

/** The step that asks whom an extra card is for. */
export const HolderStep = ({ ordererCode, holder, setHolder, onContinue }: Props) => {
  const { t } = useTranslation();
  const { identityCode } = holder;
  // Two empty codes are equal, so an untouched field must not count as the orderer's own code.
  const isOrderer = identityCode !== '' && identityCode === ordererCode;
  const codeError = isOrderer ? t('ovCard.orderNew.form.ownPersonalCode') : undefined;
  const reasons = missingInHolder(holder, t);
  // The orderer's own code takes precedence over the usual reason, as it may well be a valid code.
  const missing = useMissing({ ...reasons, identityCode: codeError ?? reasons.identityCode });
  const next = missing.guard(onContinue);
  return (
    <StepLayout
      title={t('ovCard.orderNew.receiverTitleToAnotherPerson')}
      footer={
        <PrimaryButton
          title={t('ovCard.orderNew.continueButton')}
          leadsOn
          handleClick={next}
          incomplete={missing.isIncomplete}
        />
      }
    >
      <PersonDetailsForm
        holder={holder}
        setHolder={setHolder}
        codeError={codeError}
        missing={missing}
        onSubmit={next}
      />
    </StepLayout>
  );
};
