import { noop } from '@/core/values';
import * as appState from '@/platform/appState';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

const LOOKS = 5;
const INTERVAL = 1000;

/** Gives a user who has just confirmed in another application a moment to return. */
const untilSeen = async () => {
  for (let looks = 1; appState.currentState() !== 'active' && looks < LOOKS; looks += 1) {
    await new Promise((resolve) => setTimeout(resolve, INTERVAL));
  }
};

/** Shows a pushed request's result. Resolves when the message has closed; by default only a success closes by itself. */
export const useResultMessage = () => {
  const { showToast } = useModalProvider();
  return async (message: string, style: ToastStyle, goesByItself = style === ToastStyle.SUCCESS) => {
    await untilSeen();
    await showToast(message, style, { autoClose: goesByItself }).catch(noop);
  };
};
