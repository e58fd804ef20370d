/*
 * Shows the continue and cancel buttons of a step and leaves what they do to the caller.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';

interface Props {
  onContinue: () => void;
  onCancel: () => void;
  /**
   * Blocks only the continue button; cancelling stays possible.
   */
  continueDisabled?: boolean;
  /**
   * Shows continue as loading and disables cancel, so a step cannot be cancelled while its request
   * is under way.
   */
  isRunning?: boolean;
}

export const ButtonsContainer = ({ onContinue, onCancel, continueDisabled, isRunning }: Props) => {
  const { t } = useTranslation();
  return (
    <>
      <PrimaryButton
        title={t('settings.limitsAndRights.continue')}
        handleClick={onContinue}
        disabled={continueDisabled}
        loading={isRunning}
        automationId={AutomationIds.limitsAndRights.nextBtn}
      />
      <TransparentButton
        title={t('settings.limitsAndRights.cancel')}
        handleClick={onCancel}
        disabled={isRunning}
      />
    </>
  );
};
