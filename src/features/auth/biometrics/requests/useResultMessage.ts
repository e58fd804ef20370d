import { noop } from '@/core/values';
import * as appState from '@/platform/appState';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

const LOOKS = 5;
const INTERVAL = 1000;

/** A user who has just answered in another application is given a moment to come back. */
const untilSeen = async () => {
  for (let looks = 1; appState.currentState() !== 'active' && looks < LOOKS; looks += 1) {
    await new Promise((resolve) => setTimeout(resolve, INTERVAL));
  }
};

/** Tells how a pushed request ended. Settles once the message has gone; as a rule only good news goes by itself. */
export const useResultMessage = () => {
  const { showToast } = useModalProvider();
  return async (message: string, style: ToastStyle, goesByItself = style === ToastStyle.SUCCESS) => {
    await untilSeen();
    await showToast(message, style, { autoClose: goesByItself }).catch(noop);
  };
};
