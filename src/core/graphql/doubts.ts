// A doubt is a change that the bank may have made, though the user hasn't heard so. They are asked before
// they make the same again. A payment is remembered in the application's next run, too, since a user who
// waits in vain may close it.
import { phoneTime } from '@/core/clock';
import { currentPerson, digestOf } from '@/core/digestOf';
import { type ChangeName, type EarlierChange, isSameForm, type Wait } from '@/core/network/waits';
import { getParsedItem, setItemData } from '@/core/storage';
import { deepEqual } from '@/core/values';
import type { RecordId } from './change';
import { failure } from './request';
import type { RequestedChange, SentChange } from './sentChanges';

/** `terms` are the accounts and the amount. Without them, any payment with the same amount may be the same one. */
export type PaymentName = { amount: string; to: string; terms?: string };

const isSamePayment = (one: PaymentName, other: PaymentName) =>
  one.terms && other.terms ? one.terms === other.terms : one.amount === other.amount;

/** A payment as stored for the next run. Others may use the phone until then, so it holds only digests. */
interface StoredDoubt {
  record: string;
  terms: string;
  sentAt: number;
}

interface Doubt extends EarlierChange {
  change: SentChange;
  /** The draft that it concludes. Where there is none, the key of the change. */
  record: string;
  payment?: PaymentName;
  /** The change that has entered the draft, if that was in this session. */
  entry?: SentChange;
  person: string | undefined;
  stored?: StoredDoubt;
}

const STORAGE_KEY = 'unansweredPayments';
/** In milliseconds: by then a payment stands in the statement. */
const LONGEST_DOUBT = 86_400_000;

/** The latest last. They outlast a sign-out, for the same person. */
let doubts: readonly Doubt[] = [];
/** Undefined until they have been read from the storage. */
let lastRunDoubts: readonly StoredDoubt[] | undefined;
let inStorage: readonly StoredDoubt[] = [];

const ownDoubts = () => doubts.filter(({ person }) => person === currentPerson());

const readLastRun = async () => {
  if (lastRunDoubts) return lastRunDoubts;
  inStorage = (await getParsedItem<StoredDoubt[]>(STORAGE_KEY).catch(() => null)) ?? [];
  lastRunDoubts ??= inStorage.filter(({ sentAt }) => phoneTime() - sentAt < LONGEST_DOUBT);
  return lastRunDoubts;
};

const store = async () => {
  const unheard = [...(await readLastRun()), ...doubts.flatMap((doubt) => doubt.stored ?? [])];
  if (deepEqual(unheard, inStorage)) return;
  inStorage = unheard;
  await setItemData(STORAGE_KEY, unheard);
};

/** Forgets what a restart of the application would, and keeps what is stored. */
export const restartDoubts = () => {
  doubts = [];
  lastRunDoubts = undefined;
};

/** Call with each change, and send it only once this has resolved: a payment is stored by then. */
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
  // Not for a card payment, which has no draft: if it isn't made, the next run asks for its approval.
  if (does === 'make') return;
  for (const doubt of begun) {
    const { record, payment, sentAt } = doubt;
    if (payment?.terms)
      doubt.stored = { record: await digestOf(record), terms: await digestOf(payment.terms), sentAt };
  }
  await store();
};

/**
 * Call once the bank has made, refused or cancelled these records, or has changed a draft to the payment
 * `changedTo`: then an earlier confirmation stays in doubt only if it would have paid the same.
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

/** Call once the bank has refused a change. An earlier try of the same stays in doubt. */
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
export const isInDoubt = (draft: RecordId) => ownDoubts().some(({ record }) => record === draft);

/** Whether a change that the user knows by this name may have been made. */
export const mayBeMade = (name: ChangeName | undefined) =>
  name !== undefined &&
  ownDoubts().some((doubt) => deepEqual(doubt.name, name) || deepEqual(doubt.change.wait.name, name));

export type Earlier = EarlierChange & {
  /** Call once the user has chosen to make it again, so that they aren't asked twice. */
  forget: () => Promise<void>;
};

const findInLastRun = async ({ pays, replaced }: RequestedChange): Promise<Earlier | undefined> => {
  const earlier = await readLastRun();
  if (earlier.length === 0) return undefined;
  const waiting = replaced?.isWaiting ? await digestOf(replaced.draft) : undefined;
  for (const name of pays) {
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

/** Finds the last change that may have made the same, so that this one might make it twice. */
export const findUnanswered = async (
  requested: RequestedChange,
  asking: Wait | undefined,
): Promise<Earlier | undefined> => {
  const { does, key, records, pays, replaced, isSingle } = requested;
  const earlier = ownDoubts().findLast(({ payment, change, record, entry }) => {
    // The bank still lists the draft as unconfirmed, or makes only one of it: nothing would be paid twice.
    if ((replaced?.isWaiting && record === replaced.draft) || (isSingle && entry?.key === key)) return false;
    if (payment && pays.some((other) => isSamePayment(payment, other))) return true;
    const isSame = entry?.key === key || [key, ...records].some((other) => other === record);
    // While the same change is on its way, a repeat only joins it: nothing to ask, except about a card payment.
    if (isSame) return does !== 'make' || change.outcome !== undefined || pays.length > 0;
    // The user may have corrected what they have sent.
    return isSameForm(change.wait, asking);
  });
  // Forgets every try to conclude the draft: together they are one payment.
  return earlier ? { ...earlier, forget: () => endDoubts([earlier.record]) } : findInLastRun(requested);
};
