// The push service between the bank and phones. A browser phone listens on a stream; what arrives while it isn't
// listening waits until it asks.
import { Refusal, type Routes } from './http.ts';
import { isRecord, newId } from './values.ts';

/**
 * Passes messages to phones over server-sent event streams and keeps those that find no open
 * stream. A message goes to a device, or to a person, whose devices are looked up among the
 * recorded owners; send then either tells the open listeners or queues it. Queued messages aren't
 * replayed on a new stream: the phone has to fetch them through the missed route. Everything lives
 * in memory inside createPush, so it lasts as long as the process.
 */
export type PushMessage = {
  messageId: string;
  notification?: { title: string; body: string };
  data: Record<string, string>;
};

/** Keeps proxies from closing a quiet stream. */
const HEARTBEAT = 25_000;

type Listener = (message: PushMessage) => void;

export const createPush = () => {
  /** The person who last used each phone. */
  const owners = new Map<string, string>();
  // A set for each phone, since one phone may have several streams open, and each gets the
  // message.
  const listeners = new Map<string, Set<Listener>>();
  // Oldest first, as send appends at the end.
  const missed = new Map<string, PushMessage[]>();

  const send = (deviceId: string, message: Omit<PushMessage, 'messageId'>) => {
    const complete = { messageId: newId(), ...message };
    const open = listeners.get(deviceId);
    // Checks the size because the set stays behind, empty, after the last stream closes; such a
    // phone counts as not listening.
    if (open?.size) for (const tell of open) tell(complete);
    else missed.set(deviceId, [...(missed.get(deviceId) ?? []), complete]);
  };

  const devicesOf = (personalCode: string) =>
    [...owners].filter(([, owner]) => owner === personalCode).map(([deviceId]) => deviceId);

  const listen = (deviceId: string) => {
    const encoder = new TextEncoder();
    // Does nothing until start has put the real clean-up in its place, which lets cancel reach the
    // timer and listener made there.
    let stop = () => {};
    return new ReadableStream<Uint8Array>({
      start: (stream) => {
        // The blank line ends an event. JSON escapes line breaks within the text, so a message
        // always fits on one data line.
        const tell: Listener = (message) =>
          stream.enqueue(encoder.encode(`data: ${JSON.stringify(message)}\n\n`));
        const heartbeat = setInterval(() => stream.enqueue(encoder.encode(':\n\n')), HEARTBEAT);
        const open = listeners.get(deviceId) ?? new Set();
        listeners.set(deviceId, open.add(tell));
        // A line starting with a colon is a comment that clients ignore; sending one now gives the
        // client something at once, not after the first 25 seconds.
        stream.enqueue(encoder.encode(':\n\n'));
        // Without this the timer would go on and try to write to a closed stream, which throws.
        stop = () => {
          clearInterval(heartbeat);
          open.delete(tell);
        };
      },
      cancel: () => stop(),
    });
  };

  const deviceOf = (url: URL) => {
    const deviceId = url.searchParams.get('deviceId');
    if (!deviceId) throw new Refusal(400, 'Which phone?');
    return deviceId;
  };

  const routes: Routes = {
    'GET /demo/push/stream': ({ url }) =>
      new Response(listen(deviceOf(url)), {
        headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-store' },
      }),
    'GET /demo/push/missed': ({ url }) => {
      const waiting = missed.get(deviceOf(url)) ?? [];
      // Clears the queue as it is handed over, so a second request gets an empty list.
      missed.delete(deviceOf(url));
      return waiting;
    },
    'POST /demo/push': async (call) => {
      const { deviceId, personalCode, message } = await call.body();
      // A deviceId wins over a personalCode. A person without a recorded phone gives an empty
      // list, and the answer is then 0 devices.
      const devices = typeof deviceId === 'string' ? [deviceId] : devicesOf(String(personalCode));
      if (!isRecord(message)) throw new Refusal(400, 'Which message?');
      // The empty data comes first, so it only fills in for a message that has none.
      for (const device of devices) send(device, { data: {}, ...message });
      return { devices: devices.length };
    },
  };

  return {
    routes,
    devicesOf,
    // A phone has one owner at a time: the latest person to use it replaces the one before, who
    // then gets no more messages there.
    isUsedBy: (deviceId: string, personalCode: string) => owners.set(deviceId, personalCode),
    sendTo: (personalCode: string, message: Omit<PushMessage, 'messageId'>) => {
      const devices = devicesOf(personalCode);
      for (const deviceId of devices) send(deviceId, message);
      // Counts the phones addressed, including those whose message is only waiting.
      return { devices: devices.length };
    },
  };
};
