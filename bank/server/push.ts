// The push service. A browser phone listens on an event stream; messages sent while it is disconnected are
// queued until it fetches them.

import { createHash } from 'node:crypto';
import type { Person } from '../people/types.ts';
import { HttpError, type Routes } from './http.ts';
import type { LocalizedText } from './language.ts';
import { isRecord, newId } from './values.ts';

export type PushMessage = {
  messageId: string;
  notification?: { title: string; body: string };
  data: Record<string, string>;
};

/** Keeps proxies from closing a quiet stream. */
const HEARTBEAT = 25_000;

type Notification = {
  title: LocalizedText;
  body: LocalizedText | string;
  data: Record<string, string | null>;
  /** By default all of the person's phones. */
  isFor?: (deviceId: string) => boolean;
};

type Listener = (message: PushMessage) => void;

export const createPush = () => {
  /** The person who last used each phone. */
  const owners = new Map<string, string>();
  const listeners = new Map<string, Set<Listener>>();
  const missed = new Map<string, PushMessage[]>();

  const send = (deviceId: string, message: Omit<PushMessage, 'messageId'>) => {
    const complete = { messageId: newId(), ...message };
    const open = listeners.get(deviceId);
    if (open?.size) for (const listener of open) listener(complete);
    else missed.set(deviceId, [...(missed.get(deviceId) ?? []), complete]);
  };

  const devicesOf = (personalCode: string) =>
    [...owners].filter(([, owner]) => owner === personalCode).map(([deviceId]) => deviceId);

  const listen = (deviceId: string) => {
    const encoder = new TextEncoder();
    let stop = () => {};
    return new ReadableStream<Uint8Array>({
      start: (stream) => {
        const listener: Listener = (message) =>
          stream.enqueue(encoder.encode(`data: ${JSON.stringify(message)}\n\n`));
        const heartbeat = setInterval(() => stream.enqueue(encoder.encode(':\n\n')), HEARTBEAT);
        const open = listeners.get(deviceId) ?? new Set();
        listeners.set(deviceId, open.add(listener));
        stream.enqueue(encoder.encode(':\n\n'));
        stop = () => {
          clearInterval(heartbeat);
          open.delete(listener);
        };
      },
      cancel: () => stop(),
    });
  };

  const deviceOf = (url: URL) => {
    const deviceId = url.searchParams.get('deviceId');
    if (!deviceId) throw new HttpError(400, 'A deviceId is required');
    return deviceId;
  };

  const routes: Routes = {
    'GET /demo/push/stream': ({ url }) =>
      new Response(listen(deviceOf(url)), {
        headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-store' },
      }),
    'GET /demo/push/missed': ({ url }) => {
      const waiting = missed.get(deviceOf(url)) ?? [];
      missed.delete(deviceOf(url));
      return waiting;
    },
    'POST /demo/push': (call) => {
      const { deviceId, personalCode, message } = call.body();
      const devices = typeof deviceId === 'string' ? [deviceId] : devicesOf(String(personalCode));
      if (!isRecord(message)) throw new HttpError(400, 'A message is required');
      for (const device of devices) send(device, { data: {}, ...message });
      return { devices: devices.length };
    },
  };

  return {
    routes,
    devicesOf,
    /** Whoever knows the id of somebody's phone could pass for it. */
    tokensOf: (personalCode: string) =>
      devicesOf(personalCode).map((deviceId) => createHash('sha256').update(deviceId).digest('base64url')),
    isUsedBy: (deviceId: string, personalCode: string) => owners.set(deviceId, personalCode),
    /**
     * Sends a notification to the person's phones, in their language. Null data fields are left out. Returns whether
     * it has gone to the phone that they have had last.
     */
    notify: ({ personalCode, language }: Person, { title, body, data, isFor = () => true }: Notification) => {
      const notification = { title: title[language], body: typeof body === 'string' ? body : body[language] };
      const fields = Object.entries(data).filter((entry): entry is [string, string] => entry[1] !== null);
      const devices = devicesOf(personalCode);
      for (const deviceId of devices.filter(isFor))
        send(deviceId, { notification, data: Object.fromEntries(fields) });
      return devices.slice(-1).some(isFor);
    },
  };
};
