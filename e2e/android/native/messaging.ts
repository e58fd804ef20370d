// Firebase Cloud Messaging: which message has opened the application.
import type { PushMessage } from '@/platform/pushMessage';
import type { Native } from './device';

/** The main thread is busy with the returning activity first. */
const TIME_TO_ANNOUNCE = 50;

export const messaging = ({ device, host, emit, setTimeout }: Native) => {
  /** Of a tap while the application was running. It is announced, and handed out once more to whoever asks. */
  let lastOpened: PushMessage | undefined;
  const handedOut = new Set<string>();

  /** This process has received it, or an earlier one has stored it. */
  const find = (id: string) => {
    const received = host.received.get(id);
    if (received) return received;
    const stored = device.pushes.get(id);
    device.pushes.delete(id);
    return stored;
  };

  host.onNewIntent.add(({ messageId }) => {
    const message = messageId && find(messageId);
    if (!message) return;
    host.received.delete(messageId);
    lastOpened = message;
    setTimeout(() => emit('rnfb_messaging_notification_opened', message), TIME_TO_ANNOUNCE);
  });

  return {
    getToken: async () => 'push-token',
    /** Without an activity nothing has opened it yet. */
    getInitialNotification: async () => {
      const opened = lastOpened;
      lastOpened = undefined;
      if (opened) return opened;
      const id = host.intent?.messageId;
      if (!id || handedOut.has(id)) return null;
      const message = find(id);
      if (!message) return null;
      handedOut.add(id);
      return message;
    },
  };
};
