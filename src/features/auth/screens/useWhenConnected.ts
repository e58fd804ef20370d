import { useNetworkState } from '@/platform/network';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';

/** Returns a function that starts a sign-in, or shows an error when offline. */
export const useWhenConnected = () => {
  const { isConnected } = useNetworkState();
  const { showErrorMessage } = useErrorMessages();
  return (start: () => void) => {
    if (isConnected === false) showErrorMessage('errors.noConnection', { autoClose: true });
    else start();
  };
};
