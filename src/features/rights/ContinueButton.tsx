import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';

export interface ContinueProps {
  onContinue: () => void;
  continueDisabled?: boolean;
  isRunning?: boolean;
}

export const ContinueButton = ({ onContinue, continueDisabled, isRunning }: ContinueProps) => (
  <PrimaryButton
    title={useTranslation().t('settings.limitsAndRights.continue')}
    handleClick={onContinue}
    disabled={continueDisabled}
    loading={isRunning}
    automationId={AutomationIds.limitsAndRights.nextBtn}
  />
);
