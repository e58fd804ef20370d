// What may have been made, for as long as the user hasn't heard whether it has. They are asked before it is made again.
// Payments are also asked about in the application's next run: whoever waits in vain for the bank may close it.
import { phoneTime } from '@/core/clock';
import { currentPerson, digestOf } from '@/core/digestOf';
import type { ChangeName, EarlierChange } from '@/core/network/waits';
import { getParsedItem, setItemData } from '@/core/storage';
import { deepEqual } from '@/core/values';
import type { RecordId } from './change';
import { failure } from './request';
import type { RequestedChange, SentChange } from './sentChanges';

/**
 * A payment as a customer tells it from others: however it is entered, one with equal `terms` pays the same to the same.
 * Without them, the accounts aren't known, and any payment of that amount may be the same: its user is asked by name.
 */
export type PaymentName = { amount: string; to: string; terms?: string };

const isSamePayment = (one: PaymentName, other: PaymentName) =>
  one.terms && other.terms ? one.terms === other.terms : one.amount === other.amount;

/** A payment for the next run, which outlasts a sign-out: its record and terms are digests. */
interface StoredDoubt {
  record: string;
  terms: string;
  sentAt: number;
}

interface Doubt extends EarlierChange {
  change: SentChange;
  /** What it concludes or, where it makes something outright, its key. */
  record: string;
  payment?: PaymentName;
  /** What has made the draft. */
  entry?: SentChange;
  person: string | undefined;
  stored?: StoredDoubt;
}

const STORAGE_KEY = 'unansweredPayments';
/** In milliseconds: by then a payment stands in the statement. */
const LONGEST_DOUBT = 86_400_000;

/** The latest last. They outlast a sign-out, for the same person. */
let doubts: readonly Doubt[] = [];
/** Undefined until they are read. */
let lastRunDoubts: readonly StoredDoubt[] | undefined;
let stored: readonly StoredDoubt[] = [];

const isOwn = ({ person }: Doubt) => person === currentPerson();

const readLastRun = async () => {
  if (lastRunDoubts) return lastRunDoubts;
  stored = (await getParsedItem<StoredDoubt[]>(STORAGE_KEY).catch(() => null)) ?? [];
  lastRunDoubts ??= stored.filter(({ sentAt }) => phoneTime() - sentAt < LONGEST_DOUBT);
  return lastRunDoubts;
};

const store = async () => {
  const unheard = [...(await readLastRun()), ...doubts.flatMap((doubt) => doubt.stored ?? [])];
  if (deepEqual(unheard, stored)) return;
  stored = unheard;
  await setItemData(STORAGE_KEY, unheard);
};

/** As a restart of the application does: what is stored is left. */
export const restartDoubts = () => {
  doubts = [];
  lastRunDoubts = undefined;
};

/** Call with each change. Resolves once it may be sent: a payment is stored by then. */
export const beginDoubts = async (
  change: SentChange,
  findEntry: (record: string) => SentChange | undefined,
) => {
  const { does, key, records } = change;
  if (does !== 'conclude' && does !== 'make') return;
  const begun = (records.length > 0 ? records : [key]).map(
    (record, index): Doubt => ({
      change,
      record,
      payment: change.pays[index],
      name: change.pays[index] ?? change.wait.name,
      entry: findEntry(record),
      person: currentPerson(),
      sentAt: phoneTime(),
    }),
  );
  doubts = [...doubts, ...begun];
  for (const doubt of begun) {
    const { record, payment, sentAt } = doubt;
    // A card payment that hasn't been made waits again in the next run, and is approved there without a question.
    if (payment?.terms && does === 'conclude')
      doubt.stored = { record: await digestOf(record), terms: await digestOf(payment.terms), sentAt };
  }
  if (begun.some(({ stored }) => stored)) await store();
};

/**
 * Call once the bank has said what has come of these records, or has cancelled them. `changedTo`: it has changed a draft.
 * What was confirmed before then counts for nothing, unless it would still pay the same.
 */
export const endDoubts = async (records: readonly string[], changedTo?: PaymentName) => {
  const isKept = ({ payment }: Doubt) => Boolean(payment && changedTo && isSamePayment(payment, changedTo));
  doubts = doubts.filter((doubt) => !records.includes(doubt.record) || isKept(doubt));
  const earlier = await readLastRun();
  if (earlier.length > 0) {
    const digests = await Promise.all(records.map(digestOf));
    const terms = await digestOf(changedTo?.terms ?? '');
    lastRunDoubts = earlier.filter((doubt) => !digests.includes(doubt.record) || doubt.terms === terms);
  }
  await store();
};

/** Call once the bank has refused a change. An earlier try may have made the same. */
export const endTry = (refused: SentChange) => {
  doubts = doubts.filter(({ change }) => change !== refused);
  return store();
};

/** Call once the bank has said that nothing has come of the last try to conclude this draft. */
export const noteRefused = async (draft: RecordId) => {
  const last = doubts.findLast(({ record }) => record === draft)?.change;
  // What is on its way may still be made.
  if (!last?.outcome) return;
  last.outcome = failure('refused');
  await endTry(last);
};

/** Whether an earlier try may have made what is called so. */
export const mayBeMade = (name: ChangeName | undefined) =>
  name !== undefined &&
  doubts
    .filter(isOwn)
    .some((doubt) => [doubt.name, doubt.change.wait.name].some((other) => deepEqual(other, name)));

type Earlier = EarlierChange & {
  /** Call once the user wants it again: nobody is asked twice. */
  forget: () => Promise<void>;
};

const findInLastRun = async ({ pays, replaced }: RequestedChange): Promise<Earlier | undefined> => {
  const earlier = await readLastRun();
  const waiting = replaced?.isWaiting ? await digestOf(replaced.draft) : undefined;
  for (const name of earlier.length > 0 ? pays : []) {
    const terms = await digestOf(name.terms ?? '');
    const same = earlier.find((doubt) => doubt.terms === terms && doubt.record !== waiting);
    const forget = () => {
      lastRunDoubts = lastRunDoubts?.filter((doubt) => doubt !== same);
      return store();
    };
    if (same) return { name, sentAt: same.sentAt, forget };
  }
  return undefined;
};

/** What may have been made already, so that this might make it a second time. */
export const findEarlier = async (requested: RequestedChange): Promise<Earlier | undefined> => {
  const { does, key, records, pays, replaced } = requested;
  if (does !== 'draft' && does !== 'make') return undefined;
  const earlier = doubts.filter(isOwn).findLast(({ payment, change, record, entry }) => {
    if (replaced?.isWaiting && record === replaced.draft) return false;
    if (payment && pays.some((other) => isSamePayment(payment, other))) return true;
    // What is made outright joins the same that is on its way, but for a payment.
    if (does === 'make' && !change.outcome && pays.length === 0) return false;
    return entry?.key === key || [key, ...records].some((other) => other === record);
  });
  // With all tries to conclude it: they are one payment.
  return earlier ? { ...earlier, forget: () => endDoubts([earlier.record]) } : findInLastRun(requested);
};
