// A doubt is a change that the bank may have made, though the user hasn't heard so. They are asked before they make
// the same again. A payment is remembered after a sign-out and a restart, too, as a user who waits in vain may try those.
import { phoneTime } from '@/core/clock';
import { digestOf } from '@/core/digestOf';
import { failure } from '@/core/graphql/request';
import { getParsedItem, setItemData } from '@/core/storage';
import { onSignOut } from '@/core/store/onSignOut';
import { deepEqual } from '@/core/values';
import type { RecordId } from './change';
import type { RequestedChange, SentChange } from './sentChanges';
import type { EarlierChange } from './waits';

/** `transfer` is the accounts and the amount. Without it, any payment with the same amount may be the same one. */
export type PaymentName = { amount: string; to: string; transfer?: string };

const isSamePayment = (one: PaymentName, other: PaymentName) =>
  one.transfer && other.transfer ? one.transfer === other.transfer : one.amount === other.amount;

/** The action's name says best what is paid, but of several payments each has its own. */
export const nameOf = ({ name, pays }: RequestedChange, index = 0) =>
  typeof name === 'object' ? name : (pays[index] ?? name);

/** A payment as stored. Others may use the phone until it is read, so it holds only digests. */
interface StoredDoubt {
  record: string;
  transfer: string;
  sentAt: number;
}

interface Doubt extends EarlierChange {
  change: SentChange;
  /** The draft that it concludes. Where there is none, the key of the change. */
  record: string;
  payment?: PaymentName;
  stored?: StoredDoubt;
}

const STORAGE_KEY = 'unansweredPayments';
/** In milliseconds: by then a payment stands in the statement. */
const LONGEST_DOUBT = 86_400_000;

/** Of this session, the latest last. */
let doubts: readonly Doubt[] = [];
/** Of earlier sessions. Undefined until they have been read from the storage. */
let pastDoubts: readonly StoredDoubt[] | undefined;
let inStorage: readonly StoredDoubt[] = [];

const readPast = async () => {
  if (pastDoubts) return pastDoubts;
  inStorage = (await getParsedItem<StoredDoubt[]>(STORAGE_KEY).catch(() => null)) ?? [];
  pastDoubts ??= inStorage.filter(({ sentAt }) => phoneTime() - sentAt < LONGEST_DOUBT);
  return pastDoubts;
};

const store = async () => {
  const unheard = [...(await readPast()), ...doubts.flatMap((doubt) => doubt.stored ?? [])];
  if (deepEqual(unheard, inStorage)) return;
  inStorage = unheard;
  await setItemData(STORAGE_KEY, unheard);
};

/** Call when another person signs in. What is stored stays. */
export const restartDoubts = () => {
  doubts = [];
  pastDoubts = undefined;
};
onSignOut(restartDoubts);

/** Call with each change, and send it only once this has resolved: a payment is stored by then. */
export const beginDoubts = async (change: SentChange) => {
  const { does, key, records } = change;
  if (does !== 'conclude' && does !== 'make') return;
  const begun = (records.length > 0 ? records : [key]).map(
    (record, index): Doubt => ({
      change,
      record,
      payment: change.pays[index],
      name: nameOf(change, index),
      sentAt: phoneTime(),
    }),
  );
  doubts = [...doubts, ...begun];
  // Not for a card payment, which has no draft: if it isn't made, the next run asks for its approval.
  if (does === 'make') return;
  for (const doubt of begun) {
    const { record, payment, sentAt } = doubt;
    if (payment?.transfer)
      doubt.stored = { record: await digestOf(record), transfer: await digestOf(payment.transfer), sentAt };
  }
  await store();
};

/** Call once no try to conclude these records can still be carried out. */
export const endDoubts = async (records: readonly string[]) => {
  doubts = doubts.filter(({ record }) => !records.includes(record));
  const earlier = await readPast();
  const digests = earlier.length > 0 ? await Promise.all(records.map(digestOf)) : [];
  pastDoubts = earlier.filter(({ record }) => !digests.includes(record));
  await store();
};

/** Call once the bank has refused this try. An earlier one stays in doubt. */
export const endTry = (refused: SentChange) => {
  doubts = doubts.filter(({ change }) => change !== refused);
  return store();
};

/** Call once the bank has said that the last try to conclude this draft has failed. */
export const noteRefused = async (draft: RecordId) => {
  const last = doubts.findLast(({ record }) => record === draft)?.change;
  // While it has no answer, it may still be made.
  if (!last?.outcome) return;
  last.outcome = failure('refused');
  await endTry(last);
};

/** Whether the bank may have carried out this draft without a word. */
export const isInDoubt = (draft: RecordId) => doubts.some(({ record }) => record === draft);

export const isUnanswered = (sent: SentChange) => doubts.some(({ change }) => change === sent);

export type Earlier = EarlierChange & {
  /** Undefined for one of an earlier session. */
  change?: SentChange;
  /** Call once the user has chosen to go on, so that they aren't asked twice. */
  forget: () => Promise<unknown>;
};

const findInPast = async ({ pays, replaced }: RequestedChange): Promise<Earlier | undefined> => {
  const earlier = await readPast();
  const waiting = replaced?.isWaiting ? await digestOf(replaced.draft) : undefined;
  for (const name of earlier.length > 0 ? pays : []) {
    const transfer = await digestOf(name.transfer ?? '');
    const same = earlier.find((doubt) => doubt.transfer === transfer && doubt.record !== waiting);
    const forget = () => {
      pastDoubts = pastDoubts?.filter((doubt) => doubt !== same);
      return store();
    };
    if (same) return { name, sentAt: same.sentAt, forget };
  }
  return undefined;
};

/** Whether nothing would be made twice, though the earlier change has no answer. */
export const isHarmless = ({ key, pays, replaced, isSingle }: RequestedChange, earlier: SentChange) => {
  // The bank still lists the draft as unconfirmed, or makes only one of it.
  if (replaced?.isWaiting && earlier.records.includes(replaced.draft)) return true;
  if (isSingle && earlier.entryKey === key) return true;
  // While the same change is on its way, a repeat only joins it: nothing to ask, except about a card payment.
  return earlier.key === key && !earlier.outcome && pays.length === 0;
};

/** Finds the last change without an answer that may have made the same. */
export const findUnanswered = async (requested: RequestedChange): Promise<Earlier | undefined> => {
  const { name, pays } = requested;
  const earlier = doubts.findLast(({ payment, change }) => {
    if (isHarmless(requested, change)) return false;
    if (pays.length === 0) return name !== undefined && deepEqual(change.name, name);
    return payment && pays.some((other) => isSamePayment(payment, other));
  });
  // Forgets every try to conclude the draft: together they are one payment.
  return earlier ? { ...earlier, forget: () => endDoubts([earlier.record]) } : findInPast(requested);
};
