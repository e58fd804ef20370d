// The changes that the user has asked for. The same again joins the first while that has no answer, and changes of one
// record are made one after another.
import { hasEnded, type Wait } from '@/core/network/waits';
import { onSignOut } from '@/core/store/onSignOut';
import { captureException } from '@/platform/errorReports';
import type { Bank } from './bank';
import type { Meaning, RecordId } from './change';
import { beginDoubts, endDoubts, endTry, type PaymentName } from './doubts';
import { type Failure, failure, type Outcome } from './request';

/** A draft that another takes the place of. */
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
  /** The bank takes it first, and says later what has come of it. */
  isDecidedLater?: boolean;
  /** What the bank's records say that it has made. False for nothing, undefined if they can't be read. */
  findMade?: () => Promise<unknown>;
}

export type ChangeOutcome<Value> =
  | {
      ok: true;
      data: Value;
      /** What it has come to, for a user who has left it. */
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
/** When the last change of each record will have ended. */
const turns = new Map<string, Promise<unknown>>();
onSignOut(() => {
  changes = [];
  turns.clear();
});

const isLost = ({ outcome }: SentChange) => outcome?.ok === false && outcome.error.kind === 'unknown';
export const findEntry = (record: string) =>
  changes.findLast(({ outcome }) => outcome?.ok && outcome.draft === record);

/** Runs the task once the user's earlier changes of these records have ended. Later ones wait for it. */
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

/** Whether the user has had the draft concluded or ended on this phone, and so hears what comes of it. */
export const isDecidedHere = (draft: RecordId) =>
  changes.some(
    (change) =>
      change.does !== 'draft' &&
      change.records.includes(draft) &&
      (change.outcome?.ok !== false || isLost(change)),
  );

type Send<Value> = () => Promise<ChangeOutcome<Value>>;

const begin = <Value>(requested: RequestedChange, wait: Wait, send: Send<Value>) => {
  const { does, key, records, pays, isUrgent, isDecidedLater } = requested;
  const run = async () => {
    await noted;
    // What fails on the phone may have been made all the same.
    const outcome = await send().catch((error: unknown) => {
      captureException(error);
      return failure('unknown');
    });
    change.outcome = outcome;
    // Nobody asks any more what an earlier try has come to, and what has been undone may be made anew.
    if (outcome.ok && !isDecidedLater)
      await endDoubts([key, ...records], does === 'draft' ? pays[0] : undefined);
    if (!outcome.ok && !isLost(change)) await endTry(change);
    return outcome;
  };
  // What an edit sends belongs to its turn.
  const isInTurn = records.some((record) => record === wait.editedRecord);
  const ending = takeTurn(records, run, { waits: !isInTurn && !isUrgent });
  const change: SentChange = { ...requested, wait, ending };
  // The answer would have told which draft it was that this action has looked up.
  const made = changes.findLast((other) => other.wait === wait && other.does === 'draft')?.outcome;
  if (does === 'conclude' && made?.ok) made.draft ??= records[0];
  changes = [...changes, change];
  const noted = beginDoubts(change, findEntry);
  return ending;
};

/** The cast is sound: equal keys include the operation. */
const join = <Value>({ wait, ending }: SentChange) => {
  wait.isJoined = true;
  return ending as Promise<ChangeOutcome<Value>>;
};

/** A draft whose answer got lost is looked up before it is entered again. */
const findOrEnter = async <Value>(
  lost: SentChange,
  wait: Wait,
  enter: Send<Value>,
): Promise<ChangeOutcome<Value>> => {
  const found = await lost.findMade?.();
  if (found === false) return enter();
  if (found === undefined) return failure('network');
  // Whoever enters the same once more wants a second one.
  const outcome = { ok: true as const, data: found as Value, effect: 'prepared' as const };
  Object.assign(lost, { outcome, wait });
  return outcome;
};

const enterDraft = <Value>(requested: RequestedChange, wait: Wait, send: Send<Value>) => {
  const last = changes.findLast(({ key }) => key === requested.key);
  const enter = () => begin(requested, wait, send);
  return last?.findMade && isLost(last) ? findOrEnter(last, wait, enter) : enter();
};

const isNew = ({ does }: RequestedChange) => does === 'draft' || does === 'make';

/** Without an answer or, for a change of a record, until the screens show it: an old picture may ask for it again. */
const isUnderway = (change: SentChange, asking: Wait) => {
  const { outcome, wait } = change;
  if (!outcome) return true;
  return outcome.ok && !isNew(change) && wait !== asking && !hasEnded(wait);
};

/** The last change of these records, if it is the same and still underway. An urgent one waits for nothing. */
const findSame = ({ key, records, isUrgent }: RequestedChange, wait: Wait) => {
  const last = changes.findLast(
    (other) => other.key === key || other.records.some((record) => records.includes(record)),
  );
  return last?.key === key && !isUrgent && isUnderway(last, wait) ? last : undefined;
};

/** Sends a change, or waits for the same one that is underway. */
export const sendChange = async <Value>(requested: RequestedChange, wait: Wait, send: Send<Value>) => {
  const same = findSame(requested, wait);
  if (same) {
    const outcome = await join<Value>(same);
    // A record's new value can be sent again without harm. Anything else would be made twice.
    if (!isLost(same) || isNew(requested)) return outcome;
  }
  return requested.does === 'draft' ? enterDraft(requested, wait, send) : begin(requested, wait, send);
};

/** Whether the user's own change has given the record another version since. */
const isReplaced = async (version: string | null | undefined) => {
  const last = changes.findLast(
    (change) => version && change.version === version && (change.outcome?.ok || isLost(change)),
  );
  // Without an answer, a new version may as well be another phone's.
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
 * Edits a record once the user's earlier changes of it have ended, from what they have made of it. Another phone's change
 * isn't taken over unseen: the bank refuses the version that is shown.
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
