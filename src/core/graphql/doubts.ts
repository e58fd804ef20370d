// What may have been made, for as long as the user hasn't heard whether it has. They are asked before it is made again.
// Payments are also asked about in the application's next run: whoever waits in vain for the bank may close it.
import { phoneTime } from '@/core/clock';
import { currentPerson, digestOf } from '@/core/digestOf';
import type { ChangeName, EarlierChange } from '@/core/network/waits';
import { getParsedItem, setItemData } from '@/core/storage';
import { deepEqual } from '@/core/values';
import type { RecordId } from './change';
import { failure } from './request';
import type { Change, Request } from './sentChanges';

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
  change: Change;
  /** What it concludes or, where it makes something outright, its key. */
  record: string;
  payment?: PaymentName;
  /** What has made the draft. */
  draft?: Change;
  person: string | undefined;
  stored?: StoredDoubt;
}

const STORAGE_KEY = 'unansweredPayments';
/** In milliseconds: by then a payment stands in the statement. */
const LONGEST_DOUBT = 86_400_000;

/** The latest last. They outlast a sign-out, for the same person. */
let doubts: readonly Doubt[] = [];
/** Undefined until they are read. */
let ofLastRun: readonly StoredDoubt[] | undefined;

const isOwn = ({ person }: Doubt) => person === currentPerson();

const readLastRun = async () => {
  const stored = ofLastRun ? [] : await getParsedItem<StoredDoubt[]>(STORAGE_KEY).catch(() => null);
  ofLastRun ??= (stored ?? []).filter(({ sentAt }) => phoneTime() - sentAt < LONGEST_DOUBT);
  return ofLastRun;
};

const store = async () => {
  const earlier = await readLastRun();
  await setItemData(STORAGE_KEY, [...earlier, ...doubts.flatMap(({ stored }) => stored ?? [])]);
};

/** As a restart of the application does: what is stored is left. */
export const restartDoubts = () => {
  doubts = [];
  ofLastRun = undefined;
};

/** Call with each change. Resolves once it may be sent: a payment is stored by then. */
export const beginDoubts = async (change: Change, findEntry: (record: string) => Change | undefined) => {
  const { does, key, records } = change;
  if (does !== 'conclude' && does !== 'make') return;
  const begun = (records.length > 0 ? records : [key]).map(
    (record, index): Doubt => ({
      change,
      record,
      payment: change.pays[index],
      name: change.pays[index] ?? change.wait.name,
      draft: findEntry(record),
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

/** Call once the bank has said what has come of these, or has changed or cancelled them. */
export const endDoubts = async (...records: string[]) => {
  doubts = doubts.filter(({ record }) => !records.includes(record));
  const earlier = await readLastRun();
  const digests = earlier.length > 0 ? await Promise.all(records.map(digestOf)) : [];
  ofLastRun = earlier.filter(({ record }) => ![...records, ...digests].includes(record));
  await store();
};

/** Call once the bank has refused a change. An earlier try may have made the same. */
export const endTry = (refused: Change, record?: string) => {
  doubts = doubts.filter((doubt) => doubt.change !== refused || (record && doubt.record !== record));
  return store();
};

/** Call once the bank has said that nothing has come of the last try to conclude this draft. */
export const noteRefused = async (draft: RecordId) => {
  const last = doubts.findLast(({ record }) => record === draft)?.change;
  // What is on its way may still be made.
  if (!last?.outcome) return;
  last.outcome = failure('refused');
  await endTry(last, draft);
};

/** Whether an earlier try may have made what is called so. */
export const mayBeMade = (name: ChangeName | undefined) =>
  name !== undefined &&
  doubts
    .filter(isOwn)
    .some((doubt) => [doubt.name, doubt.change.wait.name].some((other) => deepEqual(other, name)));

const findInLastRun = async ({ pays, waiting }: Request) => {
  const stored = await readLastRun();
  const ownRecord = waiting && (await digestOf(waiting));
  for (const name of stored.length > 0 ? pays : []) {
    const terms = await digestOf(name.terms ?? '');
    const same = stored.find((doubt) => doubt.terms === terms && doubt.record !== ownRecord);
    if (same) return { ...same, name };
  }
  return undefined;
};

/** What may have been made already, so that this might make it a second time. */
export const findEarlier = async (
  request: Request,
): Promise<(EarlierChange & { record: string }) | undefined> => {
  const { does, key, records, pays, waiting } = request;
  if (does !== 'draft' && does !== 'make') return undefined;
  const earlier = doubts.filter(isOwn).findLast(({ payment, change, record, draft }) => {
    if (record === waiting) return false;
    if (payment && pays.some((other) => isSamePayment(payment, other))) return true;
    // What is on its way is joined, but for a payment.
    if (!change.outcome && pays.length === 0) return false;
    return draft?.key === key || [key, ...records].some((other) => other === record);
  });
  return earlier ?? findInLastRun(request);
};
