/*
 * After a successful update on the bank's page, clears the cached profile and, after a short
 * delay, asks for a fresh one. The loading flag is set meanwhile, and a failure clears it again.
 */
import { setProfileLoading, setupdatecdq } from '@/core/store/profile';
import { dispatch } from '@/core/store/store';
import { clearProfileCache, requestProfileRefresh } from '@/features/profiles/profileQueries';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import type { WebViewMessage } from '@/ui/web/pageMessages';

/** Lets the change propagate through the bank's systems. */
const RELOAD_DELAY = 200;

/** Handles the message that the internet bank's page posts when the user has finished. */
export const useHandleClientDetailsUpdate = () => {
  const { showTechnicalError } = useErrorMessages();

  const handleSuccessEvent = async ({ status }: WebViewMessage) => {
    if (status !== 'OK') return;
    dispatch(setProfileLoading(true));
    const first = await clearProfileCache();
    // A refusal is tried once more; any other failure stands.
    const outcome = !first.ok && first.error.kind === 'refused' ? await clearProfileCache() : first;
    if (!outcome.ok) {
      dispatch(setProfileLoading(false));
      // A dropped request ends without an error message.
      if (outcome.error.kind !== 'dropped') showTechnicalError();
      return;
    }
    setTimeout(() => {
      // Set before the refresh, so that the prompt is decided anew even if the dates come back
      // unchanged.
      dispatch(setupdatecdq(true));
      requestProfileRefresh();
    }, RELOAD_DELAY);
  };

  return { handleSuccessEvent };
};
