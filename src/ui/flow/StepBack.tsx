import { useBackStep } from './backSteps';

/** In a screen that shows one step of a flow: Back returns to the step before, and keeps what has been entered. */
export const StepBack = ({ onBack }: { onBack: () => void }) => {
  useBackStep({ onBack });
  return null;
};
