import { useApolloClient } from '@apollo/client/react';
import { setProfileLoading, setupdatecdq } from '@/core/store/profile';
import { useCustomerNumberSelector, useUsernameSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { clearProfileCache, requestProfileRefresh } from '@/features/profiles/profileQueries';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import type { WebViewMessage } from '@/ui/web/pageMessages';

/** The bank's systems agree on the new data by then. */
const RELOAD_DELAY = 200;

/** Takes up what the internet bank's page reports when its user has finished there. */
export const useHandleClientDetailsUpdate = () => {
  const client = useApolloClient();
  const customerNumber = useCustomerNumberSelector();
  const username = useUsernameSelector();
  const { showTechnicalError } = useErrorMessages();

  const clearCache = async () => {
    const { data } = await clearProfileCache(client, customerNumber, username);
    return data?.clearUserProfileDataCache ?? false;
  };

  const handleSuccessEvent = async ({ status }: WebViewMessage, onClose: () => void) => {
    onClose();
    if (status !== 'OK') return;
    dispatch(setProfileLoading(true));
    const isCleared = await clearCache()
      .then((isDone) => isDone || clearCache())
      .catch(() => false);
    if (!isCleared) {
      dispatch(setProfileLoading(false));
      showTechnicalError();
      return;
    }
    setTimeout(() => {
      dispatch(setupdatecdq(true));
      requestProfileRefresh();
    }, RELOAD_DELAY);
  };

  return { handleSuccessEvent };
};
