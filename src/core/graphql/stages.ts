// What a request is while it passes through the client's stages.
import type { GraphQLFormattedError } from 'graphql';
import type { BankDocument } from './document';

export type Operation<Data> = {
  document: BankDocument<Data, never>;
  variables: object;
  headers: Readonly<Record<string, string>>;
  signal: AbortSignal;
  /** In milliseconds, retries included. */
  timeLimit?: number;
  /** Whether nobody waits for it any more, so that it isn't sent again. */
  isAbandoned?: () => boolean;
};

export type BankResponse<Data> = { data?: Data | null; errors?: readonly GraphQLFormattedError[] };

/** Rejects without a usable response. */
export type Send = <Data>(operation: Operation<Data>) => Promise<BankResponse<Data>>;

/** One concern of every request: it changes, repeats or watches what the stages after it send. */
export type Stage = (send: Send) => Send;
