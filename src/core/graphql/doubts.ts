// What may have been made, for as long as the user hasn't heard whether it has. They are asked before it is made again.
import { phoneTime } from '@/core/clock';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import type { EarlierChange, Wait } from '@/core/network/waits';
import { getState } from '@/core/store/store';
import { deepEqual } from '@/core/values';
import type { RecordId } from './change';
import { failure, selectCustomerNumber } from './request';
import type { Change, Request } from './unanswered';

/**
 * A payment as a customer tells it from others: however it is entered, one with equal `terms` pays the same to the same.
 * Without them, the accounts aren't known, and any payment of that amount may be the same: its user is asked by name.
 */
export type PaymentName = { amount: string; to: string; terms?: string };

const isSamePayment = (one: PaymentName, other: PaymentName) =>
  one.terms && other.terms ? one.terms === other.terms : one.amount === other.amount;

interface Doubt extends EarlierChange {
  change: Change;
  /** What it concludes or, where it makes something outright, its key. */
  record: string;
  payment?: PaymentName;
  /** What has made the draft. */
  draft?: Change;
  person: string | undefined;
  /** The payment in the bank's lists that it seems to have made. */
  listedAs?: string;
}

/** The latest last. They outlast a sign-out, for the same person. */
let doubts: readonly Doubt[] = [];
/** When the bank's lists have first shown a payment. */
const firstListedAt = new Map<string, number>();

/** A payment from another device may be confirmed before the phone's owner signs in. */
const currentPerson = () =>
  getState().profile.agreements[0]?.authenticatedUserCode ?? getConfiguration().lastPerson?.personalCode;
const isOwn = ({ person }: Doubt) => person === currentPerson();

export const forgetDoubts = (isForgotten: (doubt: Doubt) => boolean) => {
  doubts = doubts.filter((doubt) => !isForgotten(doubt));
};

/** As a restart of the application does. */
export const forgetAllDoubts = () => {
  doubts = [];
  firstListedAt.clear();
};

export const beginDoubts = (change: Change, findDraft: (record: string) => Change | undefined) => {
  const { does, key, records } = change;
  if (does !== 'conclude' && does !== 'make') return;
  const begun = (records.length > 0 ? records : [key]).map((record, index) => ({
    change,
    record,
    payment: change.pays[index],
    name: change.pays[index] ?? change.wait.name,
    draft: findDraft(record),
    person: currentPerson(),
    sentAt: phoneTime(),
  }));
  doubts = [...doubts, ...begun];
};

/** Whether an earlier try may have made this, or a part of it. */
export const isInDoubt = ({ name, records }: Pick<Wait, 'name' | 'records'>) =>
  doubts.filter(isOwn).some((doubt) => {
    if (records) return records.includes(doubt.record);
    return name && [doubt.name, doubt.change.wait.name].some((other) => deepEqual(other, name));
  });

/** Call once the bank has said what has come of drafts that it concludes by itself. */
export const noteConcluded = (...drafts: RecordId[]) =>
  forgetDoubts(({ record }) => drafts.some((draft) => draft === record));

/** Call once the bank has said that nothing has come of the last try to conclude this draft. */
export const noteRefused = (draft: RecordId) => {
  const last = doubts.findLast(({ record }) => record === draft);
  // What is on its way may still be made.
  if (!last?.change.outcome) return;
  last.change.outcome = failure('refused');
  forgetDoubts((doubt) => doubt === last);
};

/** Whether the payment was in no list before that time. */
export const isListedSince = (id: string, time: number) => (firstListedAt.get(id) ?? time) >= time;

/**
 * Call with the current customer's payments whenever they have been loaded. One that the bank has taken, but not made yet,
 * has `terms`: without an answer to its confirmation, it is recognised by them. Once it is gone, it may be made anew.
 */
export const noteListed = (payments: readonly { id: string; terms?: string }[]) => {
  for (const { id } of payments) if (!firstListedAt.has(id)) firstListedAt.set(id, phoneTime());
  const customerNumber = selectCustomerNumber(getState());
  const own = doubts.filter((doubt) => isOwn(doubt) && doubt.change.customerNumber === customerNumber);
  const gone = own.filter(({ listedAs }) => listedAs && !payments.some(({ id }) => id === listedAs));
  for (const doubt of own)
    doubt.listedAs ??= payments.find(
      ({ id, terms }) =>
        terms !== undefined &&
        terms === doubt.payment?.terms &&
        isListedSince(id, doubt.sentAt) &&
        !doubts.some(({ listedAs }) => listedAs === id),
    )?.id;
  forgetDoubts((doubt) => gone.includes(doubt));
};

/** What may have been made already, so that this might make it a second time. */
export const findEarlier = ({ does, key, records, pays }: Request) => {
  if (does !== 'draft' && does !== 'make') return undefined;
  return doubts.filter(isOwn).findLast(({ payment, change, record, draft }) => {
    if (payment && pays.some((other) => isSamePayment(payment, other))) return true;
    // What is on its way is joined, but for a payment.
    if (!change.outcome && pays.length === 0) return false;
    return draft?.key === key || [key, ...records].some((other) => other === record);
  });
};
