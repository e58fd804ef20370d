import { noop } from '@/core/values';
import { wait } from '@/core/wait';
import * as appState from '@/platform/appState';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

const MAX_CHECKS = 5;
const INTERVAL = 1000;

/** Gives a user who has just confirmed in another application a moment to return. */
const waitForForeground = async () => {
  for (let checks = 1; appState.currentState() !== 'active' && checks < MAX_CHECKS; checks += 1) {
    await wait(INTERVAL);
  }
};

/** Shows a pushed request's result. Resolves when the message has closed; by default only a success closes by itself. */
export const useResultMessage = () => {
  const { showToast } = useModalProvider();
  return async (message: string, style: ToastStyle, closesAutomatically?: boolean) => {
    await waitForForeground();
    await showToast(message, style, { autoClose: closesAutomatically ?? style === ToastStyle.SUCCESS }).catch(
      noop,
    );
  };
};
