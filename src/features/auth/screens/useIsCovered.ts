import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { useDelayed } from '@/core/useDelayed';
import { FADE_DURATION } from '@/features/signing/VerificationCodeView';

/** Whether the control code has faded in over the screen, whose content is then inert. */
export const useIsCovered = () => {
  const { inProgress } = useAuthenticationStateSelector();
  const hasFadedIn = useDelayed(inProgress, FADE_DURATION);
  return inProgress && hasFadedIn;
};
