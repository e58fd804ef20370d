/*
 * Collects the holder of an extra card and lets the flow go on once the details are complete. The
 * holder lives with the caller; this step derives the reasons that still stand in the way from it
 * on each render. Those reasons feed both the form and the button.
 */
import { type CardHolder, missingInHolder } from '@/banking/cards/cardHolder';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useMissing } from '@/ui/form/useMissing';

interface Props {
  /** Who orders, if the card can't be theirs. */
  ordererCode?: string;
  holder: CardHolder;
  setHolder: (holder: CardHolder) => void;
  onContinue: () => void;
  acceptsAnyName?: boolean;
  loading?: boolean;
}

/** The step that asks whom an extra card is for. */
export const HolderStep = ({ ordererCode, onContinue, loading, ...form }: Props) => {
  const { t } = useTranslation();
  const { identityCode } = form.holder;
  // Two empty codes must not count as a match, or an untouched field would show the error.
  const isOrderer = identityCode !== '' && identityCode === ordererCode;
  const codeError = isOrderer ? t('ovCard.orderNew.form.ownPersonalCode') : undefined;
  const reasons = missingInHolder(form.holder, t, form);
  // The clash with the orderer's own code takes the place of the field's usual reason.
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
          loading={loading}
        />
      }
    >
      <PersonDetailsForm {...form} codeError={codeError} missing={missing} onSubmit={next} />
    </StepLayout>
  );
};
