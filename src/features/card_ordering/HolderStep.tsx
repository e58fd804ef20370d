import { type CardHolder, missingInHolder } from '@/banking/cards/cardHolder';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useMissing } from '@/ui/form/useMissing';

interface Props {
  holder: CardHolder;
  setHolder: (holder: CardHolder) => void;
  onContinue: () => void;
  acceptsAnyName?: boolean;
  loading?: boolean;
}

/** The step that asks whom an extra card is for. */
export const HolderStep = ({ onContinue, loading, ...form }: Props) => {
  const { t } = useTranslation();
  const missing = useMissing(missingInHolder(form.holder, t));
  const next = missing.guard(onContinue);
  return (
    <StepLayout
      title={t('ovCard.orderNew.receiverTitleToAnotherPerson')}
      footer={
        <PrimaryButton
          title={t('ovCard.orderNew.continueButton')}
          handleClick={next}
          incomplete={missing.isIncomplete}
          loading={loading}
        />
      }
    >
      <PersonDetailsForm {...form} at={missing.at} onSubmit={next} />
    </StepLayout>
  );
};
