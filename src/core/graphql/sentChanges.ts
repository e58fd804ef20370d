// The changes of this session. Whoever asks for the same again, while the first has no answer, gets that one's
// outcome. Changes of one record are made one after another.
import { hasEnded, isSameForm, type Wait } from '@/core/network/waits';
import { onSignOut } from '@/core/store/onSignOut';
import { captureException } from '@/platform/errorReports';
import type { Bank } from './bank';
import type { Meaning, RecordId } from './change';
import {
  beginDoubts,
  type Earlier,
  endDoubts,
  endTry,
  findUnanswered,
  isInDoubt,
  type PaymentName,
} from './doubts';
import { type Failure, failure, type Outcome } from './request';

/** The draft that a new one replaces, such as a payment that the user has corrected. */
export interface Replaced {
  draft: RecordId;
  /** The bank still lists it, so no try has concluded it. Undefined if the bank doesn't say. */
  isWaiting?: boolean;
}

export interface RequestedChange extends Meaning {
  /** Equal for the same operation with the same choice. */
  key: string;
  pays: readonly PaymentName[];
  replaced?: Replaced;
  /** The bank only accepts it at first, and makes or refuses it later. */
  isDecidedLater?: boolean;
  /** Looks up in the bank's records what it has made. False for nothing, undefined if they can't be read. */
  findMade?: () => Promise<unknown>;
}

export type ChangeOutcome<Value> =
  | {
      ok: true;
      data: Value;
      /** What a user who has left is told of it. */
      effect?: 'made' | 'accepted' | 'prepared';
      draft?: RecordId;
    }
  | Failure;

export interface SentChange extends RequestedChange {
  wait: Wait;
  ending: Promise<ChangeOutcome<unknown>>;
  /** Undefined while it is on its way. */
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

const isLost = ({ outcome }: SentChange) => outcome?.ok === false && outcome.error.kind === 'unknown';

/** The change that has entered this draft, if the bank's answer has named it. */
export const findEntry = (record: string) =>
  changes.findLast(({ outcome }) => outcome?.ok && outcome.draft === record);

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

/** Whether the user has concluded or cancelled the draft on this phone, and so knows why it is gone. */
export const isDecidedHere = (draft: RecordId) =>
  changes.some(
    (change) =>
      change.does !== 'draft' &&
      change.records.includes(draft) &&
      (change.outcome?.ok !== false || isLost(change)),
  );

/** Whether this phone knows that the draft is made or cancelled. After a cancelled PIN or a lost answer, it may wait. */
export const hasEndedHere = (draft: RecordId) =>
  !isInDoubt(draft) &&
  changes.some(
    ({ does, records, outcome }) => does !== 'draft' && records.includes(draft) && outcome?.ok === true,
  );

/**
 * Finds the last change that was made after its user had gone back to the form, from which this one is sent: all
 * that they have entered still stands there.
 */
const findMadeBehind = (asking: Wait | undefined): Earlier | undefined => {
  const wait = changes.findLast((change) => change.wait.aftermath && isSameForm(change.wait, asking))?.wait;
  const result = wait?.aftermath?.kind;
  if (!wait || (result !== 'made' && result !== 'accepted')) return undefined;
  const forget = async () => {
    wait.form = [];
  };
  return { name: wait.name, sentAt: wait.since, result, forget };
};

/** Finds the last change that this one might repeat unawares. */
export const findEarlier = async (requested: RequestedChange, asking: Wait | undefined) =>
  requested.does === 'draft' || requested.does === 'make'
    ? (findMadeBehind(asking) ?? findUnanswered(requested, asking))
    : undefined;

type Send<Value> = () => Promise<ChangeOutcome<Value>>;

const begin = <Value>(requested: RequestedChange, wait: Wait, send: Send<Value>) => {
  const { does, key, records, pays, isUrgent, isDecidedLater } = requested;
  const run = async () => {
    await noted;
    // The error may have come after the request was sent, so the change may have been made.
    const outcome = await send().catch((error: unknown) => {
      captureException(error);
      return failure('unknown');
    });
    change.outcome = outcome;
    // The bank has answered, so nothing is in doubt: whoever pays again after a cancellation isn't asked.
    if (outcome.ok && !isDecidedLater)
      await endDoubts([key, ...records], does === 'draft' ? pays[0] : undefined);
    if (!outcome.ok && !isLost(change)) await endTry(change);
    return outcome;
  };
  // This action is editing the record already: waiting for its own turn, it would never end.
  const isInTurn = records.some((record) => record === wait.editedRecord);
  const ending = takeTurn(records, run, { waits: !isInTurn && !isUrgent });
  const change: SentChange = { ...requested, wait, ending };
  // After a lost answer, the draft was found without its id: it is what the same action now concludes.
  const made = changes.findLast((other) => other.wait === wait && other.does === 'draft')?.outcome;
  if (does === 'conclude' && made?.ok) made.draft ??= records[0];
  changes = [...changes, change];
  const noted = beginDoubts(change, findEntry);
  return ending;
};

/** Enters a draft. If the answer to the same one got lost, it is looked up first. */
const enterDraft = async <Value>(
  requested: RequestedChange,
  wait: Wait,
  send: Send<Value>,
): Promise<ChangeOutcome<Value>> => {
  const last = changes.findLast(({ key }) => key === requested.key);
  const found = last && isLost(last) && last.findMade ? await last.findMade() : false;
  if (!last || found === false) return begin(requested, wait, send);
  if (found === undefined) return failure('network');
  // Now it counts as entered: if the user enters the same once more, they want a second one.
  last.wait = wait;
  last.outcome = { ok: true, data: found, effect: 'prepared' };
  return last.outcome as ChangeOutcome<Value>;
};

const isNew = ({ does }: RequestedChange) => does === 'draft' || does === 'make';

/** The last change of these records, if it is the same and still underway. An urgent one is always sent. */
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
    // The cast is sound: changes with equal keys are of one operation, with the same type of outcome.
    const outcome = await (same.ending as Promise<ChangeOutcome<Value>>);
    // The first got no answer. A record can be changed again without harm, but a payment might be made twice.
    if (!isLost(same) || isNew(requested)) return outcome;
  }
  return requested.does === 'draft' ? enterDraft(requested, wait, send) : begin(requested, wait, send);
};

/** Whether the user's own change has given the record another version since. */
const isReplaced = async (version: string | null | undefined) => {
  const last = changes.findLast(
    (change) => version && change.version === version && (change.outcome?.ok || isLost(change)),
  );
  // Without an answer it has to be looked up: the new version may be another phone's.
  return Boolean(last && (last.outcome?.ok || (await last.findMade?.())));
};

interface Shown<Item> {
  record: RecordId;
  shown: Item;
  /** The version that is shown. */
  version: string | null | undefined;
  reload: () => Promise<Outcome<Item>>;
}

/**
 * Edits a record once the user's earlier changes of it have ended, starting from their result. If another
 * phone has changed it, the bank refuses the edit, which names the version that the user has seen.
 */
export const withLatest = <Item, Result>(
  bank: Bank,
  { record, shown, version, reload }: Shown<Item>,
  edit: (latest: Item) => Promise<Result>,
) =>
  bank.inTurn(record, async () => {
    const latest = (await isReplaced(version)) ? await reload() : { ok: true as const, data: shown };
    return latest.ok ? edit(latest.data) : latest;
  });
