// The changes of this session. Whoever asks for the same again, while the first has no answer, gets that one's
// outcome. Changes of one record are made one after another.

import { type Failure, failure } from '@/core/graphql/request';
import { onSignOut } from '@/core/store/onSignOut';
import { deepEqual } from '@/core/values';
import { captureException } from '@/platform/errorReports';
import type { Effect } from './aftermath';
import type { Meaning, RecordId } from './change';
import {
  beginDoubts,
  type Earlier,
  endDoubts,
  endTry,
  findUnanswered,
  isHarmless,
  isInDoubt,
  isUnanswered,
  nameOf,
  type PaymentName,
} from './doubts';
import { type ChangeName, hasEnded, isSameForm, type Wait } from './waits';

/** The draft that a new one replaces, such as a payment that the user has corrected. */
export interface Replaced {
  draft: RecordId;
  /** The bank still lists it, so no try has concluded it. Undefined if the bank doesn't say. */
  isWaiting?: boolean;
}

export interface RequestedChange extends Meaning {
  /** Equal for the same operation with the same choice. */
  key: string;
  name?: ChangeName;
  pays: readonly PaymentName[];
  /** The form that it is sent from: see `findForm`. */
  form: readonly string[];
  replaced?: Replaced;
  callerEndsDoubts?: boolean;
  findMade?: () => Promise<unknown>;
}

export type ChangeOutcome<Value> = { ok: true; data: Value; effect?: Effect } | Failure;

export interface SentChange extends RequestedChange {
  wait: Wait;
  /** The key of the change that has entered the payment which this one concludes. */
  entryKey?: string;
  ending?: Promise<unknown>;
  outcome?: ChangeOutcome<unknown>;
}

/** Of this session, the latest last. */
let changes: readonly SentChange[] = [];
/** For each record, a promise that resolves once its last change has ended. */
const turns = new Map<string, Promise<unknown>>();
onSignOut(() => {
  changes = [];
  turns.clear();
});

/** The bank hasn't answered, so it may have been made. */
const isLost = ({ outcome }: SentChange) => outcome?.ok === false && outcome.error.kind === 'unknown';

/** Runs the task once earlier ones of these records have ended, unless `waits` is off. Later ones wait for it. */
export const takeTurn = <Result>(
  records: readonly string[],
  task: () => Promise<Result>,
  { waits = true } = {},
) => {
  const earlier = records.map((record) => turns.get(record));
  const turn = Promise.allSettled(waits ? earlier : []).then(task);
  for (const record of records) turns.set(record, Promise.allSettled([...earlier, turn]));
  return turn;
};

/** Whether the user has confirmed or cancelled the draft on this phone. `unclear`: the draft may still wait. */
export const findDecision = (draft: RecordId): 'decided' | 'unclear' | undefined => {
  if (isInDoubt(draft)) return 'unclear';
  const isDecided = changes.some(
    ({ does, records, outcome }) => does !== 'draft' && records.includes(draft) && outcome?.ok !== false,
  );
  return isDecided ? 'decided' : undefined;
};

const isNew = ({ does }: RequestedChange) => does === 'draft' || does === 'make';

/** How a payment or an agreement has been made, if its user had left it by then. */
export const resultOf = (change?: SentChange) => {
  if (change?.does !== 'conclude' && change?.does !== 'make') return undefined;
  const kind = change.wait.aftermath?.kind;
  return kind === 'made' || kind === 'accepted' ? kind : undefined;
};

/** Whether the same, as far as its name tells, may have been made, or was made while this one was underway. */
export const mayBeMade = ({ name, since = 0 }: Partial<Wait>) =>
  name !== undefined &&
  changes.some(
    (change) =>
      [change.name, ...change.pays].some((other) => deepEqual(other, name)) &&
      (isUnanswered(change) || (resultOf(change) && change.wait.lastAnswerAt > since)),
  );

/**
 * Finds an earlier change that this one might repeat unawares: the same without an answer, or else another from the same
 * form, where all that its user has typed still stands.
 */
export const findEarlier = async (requested: RequestedChange): Promise<Earlier | undefined> => {
  if (!isNew(requested)) return undefined;
  const same = await findUnanswered(requested);
  const behind = changes.filter(({ form }) => isSameForm(form, requested.form));
  const last = behind.findLast(
    (change) => resultOf(change) || (isUnanswered(change) && !isHarmless(requested, change)),
  );
  const earlier = same ?? (last && { name: nameOf(last), sentAt: last.wait.since, change: last });
  // Whoever goes on with another one may still enter the first again: only its form is forgotten.
  const forget = async () => {
    for (const change of behind) change.form = [];
    await same?.forget();
  };
  return earlier && { ...earlier, forget };
};

type Send<Value> = () => Promise<ChangeOutcome<Value>>;

const begin = <Value>(requested: RequestedChange, wait: Wait, send: Send<Value>) => {
  const { does, key, records, isUrgent, callerEndsDoubts } = requested;
  const entry = changes.findLast((other) => other.does === 'draft' && deepEqual(other.pays, requested.pays));
  const change: SentChange = { ...requested, wait, entryKey: entry?.key };
  changes = [...changes, change];
  const noted = beginDoubts(change);

  const run = async () => {
    await noted;
    // The error may have come after the request was sent, so the change may have been made.
    const outcome = await send().catch((error: unknown) => {
      captureException(error);
      return failure('unknown');
    });
    change.outcome = outcome;
    // Where the answer alone doesn't settle what was made, the caller ends the doubts.
    if (outcome.ok && does !== 'draft' && !callerEndsDoubts) await endDoubts([key, ...records]);
    if (!outcome.ok && !isLost(change)) await endTry(change);
    return outcome;
  };
  // This action is editing the record already: waiting for its own turn, it would never end.
  const isInTurn = records.some((record) => record === wait.editedRecord);
  const ending = takeTurn(records, run, { waits: !isInTurn && !isUrgent });
  change.ending = ending;
  return ending;
};

/** Enters a draft. If the answer to the same one got lost, it is looked up, and sent only if it isn't there. */
const enterDraft = async <Value>(requested: RequestedChange, wait: Wait, send: Send<Value>) => {
  const last = changes.findLast(({ key }) => key === requested.key);
  const found = last && isLost(last) && last.findMade ? await last.findMade() : false;
  if (found === undefined) return failure('network');
  // The cast is sound: changes with equal keys are of one operation, with the same type of outcome.
  const entered = { ok: true, data: found as Value, effect: 'prepared' } as const;
  return begin(requested, wait, found === false ? send : async () => entered);
};

/** The last change of these records, if it is the same, and underway or not shown yet. An urgent one is always sent. */
const findSame = ({ key, records, isUrgent }: RequestedChange, asking: Wait) => {
  const last = changes.findLast(
    (other) => other.key === key || other.records.some((record) => records.includes(record)),
  );
  if (isUrgent || last?.key !== key) return undefined;
  // Until its action has ended, the screens show the old state. A repeat for that reason might be refused.
  const isUnseen = last.outcome?.ok && !isNew(last) && last.wait !== asking && !hasEnded(last.wait);
  return !last.outcome || isUnseen ? last : undefined;
};

/** Sends a change, or waits for the same one that is underway. */
export const sendChange = async <Value>(requested: RequestedChange, wait: Wait, send: Send<Value>) => {
  const same = findSame(requested, wait);
  if (same) {
    same.wait.isJoined = true;
    await same.ending;
    // Without an answer, a record is changed or an order confirmed again without harm. A new one might be made twice.
    if (!isLost(same) || isNew(requested)) return same.outcome as ChangeOutcome<Value>;
  }
  return requested.does === 'draft' ? enterDraft(requested, wait, send) : begin(requested, wait, send);
};

/** Whether the user's own change has given the record another version since. */
export const isOutdated = async (version: string | null | undefined) => {
  const last = changes.findLast(
    (change) => version && change.version === version && (change.outcome?.ok || isLost(change)),
  );
  // Without an answer it has to be looked up: the new version may be another phone's.
  return Boolean(last && (last.outcome?.ok || (await last.findMade?.())));
};
