import { useNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';

/** Gives a function that starts a sign-in, or tells the user that there is no connection to start it over. */
export const useWhenConnected = () => {
  const { isConnected } = useNetworkState();
  const { showErrorMessage } = useErrorMessages();
  return (start: () => void) => {
    if (isConnected) start();
    else showErrorMessage('errors.noConnection', { autoClose: true });
  };
};
