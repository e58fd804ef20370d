/*
 * Asks for the new saver's name, which may be left empty. Both buttons end in `submit`, which
 * trims the name, stores it with the parent and moves on. The next button and the field's own
 * submit first pass the check for a missing name, while skipping goes around it.
 */
import { LONGEST_DEPOSIT_NAME } from '@/banking/deposits/NameChangeOption';
import { removeSpecialCharacters } from '@/core/validation/validation';
import { trackNew } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FormField } from '@/ui/form/FormField';
import { useMissing } from '@/ui/form/useMissing';

interface Props {
  name: string;
  setName: (name: string) => void;
  onSubmit: () => void;
}

export const DigitalSaverAddName = ({ name, setName, onSubmit }: Props) => {
  const { t } = useTranslation();
  // A name of spaces alone counts as missing, since trimming would leave nothing of it.
  const missing = useMissing({ name: name.trim() === '' });

  // Skipping does not clear the field: a typed " Bike " is still stored as "Bike".
  const submit = (button: 'next' | 'skip for now') => {
    trackNew(`name ${button} button clicked`);
    setName(name.trim());
    onSubmit();
  };
  const next = missing.guard(() => submit('next'));

  return (
    <StepLayout
      title={t('digitalSaver.register.addNameTitle')}
      footer={
        <>
          <PrimaryButton
            title={t('digitalSaver.register.nextStep')}
            leadsOn
            incomplete={missing.isIncomplete}
            handleClick={next}
          />
          <TransparentButton
            title={t('digitalSaver.register.skip')}
            handleClick={() => submit('skip for now')}
          />
        </>
      }
    >
      <FormField
        {...missing.at('name')}
        label={t('digitalSaver.register.addNamePlaceholder')}
        value={name}
        tidy={removeSpecialCharacters}
        onChange={setName}
        onSubmit={next}
        maxLength={LONGEST_DEPOSIT_NAME}
      />
    </StepLayout>
  );
};
