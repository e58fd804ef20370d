// Receives push messages from the bank's event stream, and delivers them as Android does.
import { getUniqueId } from '@/platform/device';
import { manifest } from '@/platform/manifest';
import type { PushMessage } from '@/platform/pushMessage';
import { isInForeground } from './lifecycle';
import { showInTray } from './tray';

type Handler = (message: PushMessage) => void;

const foregroundHandlers = new Set<Handler>();
/**
 * Until setBackgroundHandler replaces it, this does nothing, and background messages still reach
 * the tray.
 */
let backgroundHandler: (message: PushMessage) => Promise<void> = async () => undefined;

/** The data key by which Braze marks its own messages. */
const MARKETING_MARK = '_ab';

/**
 * The notification appears only after the handler has finished, so a handler that rejects leaves
 * it unshown. A message with data alone runs the handler and shows nothing.
 */
const receiveInBackground = async (message: PushMessage) => {
  await backgroundHandler(message);
  if (message.notification) showInTray('push', message);
};

export const receivePush = async (message: PushMessage): Promise<void> => {
  // A marketing message goes to the tray even while the page is in the foreground, and neither
  // kind of handler sees it.
  if (message.data?.[MARKETING_MARK]) showInTray('marketing', message);
  else if (isInForeground()) for (const handler of [...foregroundHandlers]) handler(message);
  else await receiveInBackground(message);
};

const bankAddress = async (path: string) =>
  `${manifest.extra.apiUri}/demo/push/${path}?deviceId=${encodeURIComponent(await getUniqueId())}`;

/** Messages sent while the page was closed are delivered as background messages. */
const receiveMissed = async () => {
  const response = await fetch(await bankAddress('missed'));
  const messages: PushMessage[] = await response.json();
  // One at a time, so that the handler gets the messages in the order of the response.
  for (const message of messages) await receiveInBackground(message);
};

let isConnected = false;

const connect = async () => {
  if (isConnected || !('EventSource' in window)) return;
  // Set before the first await, so that handlers added in quick succession share one stream.
  isConnected = true;
  const stream = new EventSource(await bankAddress('stream'));
  stream.addEventListener('message', ({ data }) => receivePush(JSON.parse(data)));
  // EventSource reconnects by itself and fires this event each time, so messages missed during an
  // interruption are fetched as well.
  stream.addEventListener('open', () => receiveMissed().catch(() => undefined));
};

export const addForegroundHandler = (handler: Handler) => {
  foregroundHandlers.add(handler);
  void connect();
  return () => void foregroundHandlers.delete(handler);
};

export const setBackgroundHandler = (handler: typeof backgroundHandler) => {
  backgroundHandler = handler;
};
