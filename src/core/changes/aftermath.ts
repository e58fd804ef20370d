// What a user hears of a change that they have left while the bank hadn't answered.
import type { BankError } from '@/core/graphql/request';
import type { ChangeOutcome } from './sentChanges';

/** What a change without a failure comes to. */
export type Effect = 'made' | 'accepted' | 'prepared';

/** What has become of a change whose user has left it. */
export type Aftermath = { kind: Effect | 'unknown' } | { kind: 'refused'; reason?: string };

/** For a change that has ended. */
export const aftermathOf = (changed: ChangeOutcome<unknown>): Aftermath => {
  if (changed.ok) return { kind: changed.effect ?? 'made' };
  const { kind, message } = changed.error;
  // A change that ends with `network` was never sent, so it isn't done, either.
  return kind === 'unknown' ? { kind } : { kind: 'refused', reason: message };
};

interface Ended {
  /** What its last change has left to tell. */
  aftermath?: Aftermath;
  error?: BankError;
  /** The user has left it, and knows its name. */
  isLeft: boolean;
  /** It has sent no change. */
  hasOnlyRead: boolean;
  /** The user has asked for another change since, perhaps for the same. */
  hasAskedSince: boolean;
}

/** For an action that has ended. Undefined if there is nothing to tell, or if it may be wrong by now. */
export const findAftermath = ({ aftermath, error, ...ended }: Ended): Aftermath | undefined => {
  const { isLeft, hasOnlyRead, hasAskedSince } = ended;
  if (aftermath) return aftermath.kind === 'prepared' && hasAskedSince ? undefined : aftermath;
  if (!error || !isLeft) return undefined;
  if (hasOnlyRead) return hasAskedSince ? undefined : { kind: 'refused' };
  if (error.kind === 'dropped') return undefined;
  // While the refusal was being looked into, the user may have repeated the change with success.
  return error.kind === 'refused' && hasAskedSince ? { kind: 'unknown' } : aftermathOf({ ok: false, error });
};
