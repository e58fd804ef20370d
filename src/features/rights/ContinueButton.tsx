/*
 * Shows a single continue button for a step, with its states decided by the caller.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';

export interface ContinueProps {
  onContinue: () => void;
  /**
   * Disables the button, so it must stay unset where `onContinue` has to explain what is missing.
   */
  continueDisabled?: boolean;
  /** `onContinue` then says what is missing. */
  isIncomplete?: boolean;
  isRunning?: boolean;
}

export const ContinueButton = ({ onContinue, continueDisabled, isIncomplete, isRunning }: ContinueProps) => (
  <PrimaryButton
    title={useTranslation().t('settings.limitsAndRights.continue')}
    leadsOn
    handleClick={onContinue}
    disabled={continueDisabled}
    incomplete={isIncomplete}
    loading={isRunning}
    automationId={AutomationIds.limitsAndRights.nextBtn}
  />
);
