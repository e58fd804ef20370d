import { useAuthenticationStateSelector } from '../../core/store/selectors';
import { FADE_DURATION } from '../../signing/VerificationCodeView';
import { useDelayed } from './useDelayed';

/** Whether the control code covers the screen. What lies under it is then out of everybody's reach. */
export const useIsCovered = () => {
  const { inProgress } = useAuthenticationStateSelector();
  const wasInProgress = useDelayed(inProgress, FADE_DURATION);
  return inProgress && wasInProgress;
};
