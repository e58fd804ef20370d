/** A message of the push service, as the bank sends it. */
export type PushMessage = {
  messageId?: string;
  notification?: { title?: string; body?: string };
  data?: PushData;
};

export type PushData = Partial<Record<string, string>>;
