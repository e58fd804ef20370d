import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { useDelayed } from '@/core/useDelayed';
import { FADE_DURATION } from '@/features/signing/VerificationCodeView';

/** Whether the control code covers the screen. The content under it is then inert. */
export const useIsCovered = () => {
  const { inProgress } = useAuthenticationStateSelector();
  const wasInProgress = useDelayed(inProgress, FADE_DURATION);
  return inProgress && wasInProgress;
};
