import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { useDelayed } from '@/core/useDelayed';
import { FADE_DURATION } from '@/features/signing/VerificationCodeView';

/** Whether the control code covers the screen. What lies under it is then out of everybody's reach. */
export const useIsCovered = () => {
  const { inProgress } = useAuthenticationStateSelector();
  const wasInProgress = useDelayed(inProgress, FADE_DURATION);
  return inProgress && wasInProgress;
};
