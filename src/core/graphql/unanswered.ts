// The changes that the user has asked for, from the press until the screens show what has become of them. The same again
// joins the first. Changes of one record are made one after another. What might be made a second time is asked about.
import { phoneTime } from '@/core/clock';
import { type Aftermath, type EarlierChange, hasEnded, type Wait } from '@/core/network/waits';
import { onAction } from '@/core/store/onAction';
import { onSignOut } from '@/core/store/onSignOut';
import type { Agreement } from '@/core/store/profileRecords';
import { getState } from '@/core/store/store';
import type { Meaning } from './change';
import { selectCustomerNumber } from './request';
import type { BankResponse } from './stages';

export type Answer<Data = unknown> = BankResponse<Data> | Error;

/**
 * A payment as a customer tells it from others: however it is entered, one with equal `terms` pays the same to the same.
 * Without them, the accounts aren't known, and any payment of that amount may be the same: its user is asked by name.
 */
export type PaymentName = { amount: string; to: string; terms?: string };

const isSamePayment = (one: PaymentName, other: PaymentName) =>
  one.terms && other.terms ? one.terms === other.terms : one.amount === other.amount;

export interface Request {
  operation: string;
  customerNumber: string;
  meaning: Meaning;
  pays: readonly PaymentName[];
  /** It begins a signature, and the bank makes the change by itself once it has that. */
  isSigned: boolean;
  /** The bank takes it first, and says later what has come of it. */
  isDecidedLater?: boolean;
}

interface Sending<Data> {
  /** Sends it, and repeats it for as long as that may help. `isAwaited`: whether anybody still waits for the answer. */
  transmit: (isAwaited: () => boolean) => Promise<Answer<Data>>;
  /** What the bank's answer says has become of it. */
  judge: (answer: Answer<Data>) => Aftermath;
  /** Whether its record says, after an answer that got lost, that it has been made. */
  hasBeenMade?: () => Promise<boolean>;
  draftOf?: (made: Data) => string | null | undefined;
}

interface Change {
  does?: Meaning['does'];
  /** Equal for the same operation with the same choice. */
  key: string;
  records: readonly string[];
  pays: readonly PaymentName[];
  wait: Wait;
  sentAt: number;
  answer: Promise<unknown>;
  /** What has become of it. Undefined while it is on its way. */
  result?: Aftermath['kind'];
  /** The user has asked for the same again, and waits for its answer there. */
  isAwaited?: boolean;
  /** What the bank's lists held before. */
  listedBefore: readonly ListedPayment[];
  /** The payment in these lists that it seems to have made. */
  listedAs?: string;
}

/** `id` differs from the draft's that it was made from, and stays the same for as long as it is listed. */
type ListedPayment = { id: string; terms: string };

/** Whether something may have come of it that the user hasn't heard of. */
const isOpen = ({ does, result }: Change) =>
  (does === 'conclude' || does === 'make') && (!result || result === 'unknown');

/** The latest last. */
let changes: readonly Change[] = [];
/** What the user has chosen for the drafts that the bank has made, with its answer, by the draft's id. */
const drafted = new Map<string, { key: string; answer: Answer }>();
/** The versions of records that the user has changed, and whether that change has replaced them. */
const changed = new Map<string, Sending<unknown>['hasBeenMade']>();
/** Takes up what may have been made without an answer, if it is the same person who signs in next. */
let resume: ((person: string | undefined) => void) | undefined;
const selectPerson = ([agreement]: readonly Agreement[]) => agreement?.authenticatedUserCode;
/** The payments that the bank has taken, and that wait for their day or for another signature, by the customer. */
const listed = new Map<string, readonly ListedPayment[]>();
const allListed = () => [...listed.values()].flat();
onSignOut(() => {
  const changesInDoubt = changes
    .filter(isOpen)
    .map((change) => ({ ...change, result: 'unknown' as const, answer: Promise.resolve() }));
  const listedThen = new Map(listed);
  const person = selectPerson(getState().profile.agreements);
  resume = (next) => {
    if (!person || next !== person) return;
    changes = [...changesInDoubt, ...changes];
    for (const [customer, payments] of listedThen) if (!listed.has(customer)) listed.set(customer, payments);
  };
  changes = [];
  listed.clear();
  drafted.clear();
  changed.clear();
});
onAction((action) => {
  if (action.type !== 'INIT_PROFILES') return;
  resume?.(selectPerson(action.payload));
  resume = undefined;
});

const keyOf = ({ operation, customerNumber, meaning: { records, chosen } }: Request) =>
  JSON.stringify([operation, customerNumber, records, chosen]);

type About = Pick<Change, 'records'>;
const isAboutSame = (one: About, other: About) => one.records.some((id) => other.records.includes(id));

const forget = (isForgotten: (change: Change) => boolean) => {
  changes = changes.filter((change) => !isForgotten(change));
};

/** Call once the bank has said what has come of drafts that it concludes by itself. */
export const noteConcluded = (...records: string[]) =>
  forget((change) => isOpen(change) && isAboutSame(change, { records }));

/** Call once the bank has said that nothing has come of the last try to conclude this draft. */
export const noteRefused = (record: string) => {
  const last = changes.findLast((change) => isOpen(change) && isAboutSame(change, { records: [record] }));
  forget((change) => change === last);
};

/**
 * Call with the payments that the bank has taken and not made yet, whenever the current customer's have been loaded.
 * Without an answer to its confirmation, a payment is recognised there by its terms. Once it is gone, it may be made anew.
 */
export const noteListed = (payments: readonly ListedPayment[]) => {
  listed.set(selectCustomerNumber(getState()), payments);
  const isListed = (id: string) => allListed().some((payment) => payment.id === id);
  forget(({ listedAs }) => listedAs !== undefined && !isListed(listedAs));
  for (const change of changes.filter((other) => isOpen(other) && !other.listedAs)) {
    const isTaken = ({ id }: ListedPayment) =>
      [...change.listedBefore, ...changes.map(({ listedAs }) => ({ id: listedAs }))].some(
        (other) => other.id === id,
      );
    const made = payments.find(
      (payment) => change.pays.some(({ terms }) => terms === payment.terms) && !isTaken(payment),
    );
    change.listedAs = made?.id;
  }
};

/** Whether the user's own change has given the record another version since. */
export const isReplaced = async (version: string | null | undefined) =>
  Boolean(version && (await changed.get(version)?.()));

/** The record that a change starts from: the shown one or, once the user's own change has replaced that, the reloaded one. */
export const startFrom = async <Item, Read>(
  shown: Item,
  version: string | null | undefined,
  reload: () => Promise<Read>,
) => ((await isReplaced(version)) ? reload() : { ok: true as const, data: shown });

const isNew = ({ meaning: { does } }: Request) => does === 'draft' || does === 'make';

/** What may have been made already, so that this might make it a second time. */
export const findEarlier = (request: Request): (EarlierChange & { forget: () => void }) | undefined => {
  const key = keyOf(request);
  const isSame = (change: Change) =>
    change.key === key || change.records.some((id) => drafted.get(id)?.key === key);
  const samePayment = ({ pays }: Change) =>
    pays.find((payment) => request.pays.some((other) => isSamePayment(payment, other)));
  const earlier = isNew(request)
    ? changes.findLast(
        (change) =>
          isOpen(change) && (isSame(change) || samePayment(change) || isAboutSame(change, request.meaning)),
      )
    : undefined;
  return (
    earlier && {
      name: samePayment(earlier) ?? earlier.wait.name,
      sentAt: earlier.sentAt,
      // With all tries to conclude it: they are one payment.
      forget: () =>
        forget((change) => change === earlier || (isOpen(change) && isAboutSame(change, earlier))),
    }
  );
};

/**
 * The conclusion of the same draft, if that is on its way: whoever enters it anew meanwhile waits for that. Resolves with
 * what has become of it and, once it has been made, the answer to the draft.
 */
export const joinConclusion = <Data>(request: Request) => {
  const key = keyOf(request);
  const findDraft = ({ records }: Change) =>
    records.map((id) => drafted.get(id)).find((draft) => draft?.key === key);
  const conclusion = changes.findLast(
    (change) => change.does === 'conclude' && !change.result && findDraft(change),
  );
  if (!conclusion) return undefined;
  conclusion.isAwaited = true;
  return conclusion.answer.then(() => {
    const kind = conclusion.result ?? 'unknown';
    // The cast is sound: equal keys include the operation.
    const draft = findDraft(conclusion)?.answer as Answer<Data> | undefined;
    return { aftermath: { kind }, draft: kind === 'made' || kind === 'accepted' ? draft : undefined };
  });
};

/** The last try to make the same draft that has had no answer. `forget`: call once it is known what that has made. */
export const findLostDraft = (request: Request) => {
  const key = keyOf(request);
  const isLost = (change: Change) =>
    change.does === 'draft' && change.result === 'unknown' && change.key === key;
  const last = changes.findLast(isLost);
  return last && { sentAt: last.sentAt, forget: () => forget(isLost) };
};

/** Runs the task once the user's earlier changes of the same records have ended, and holds later ones back meanwhile. */
const queue = <Result>(
  about: Omit<Change, 'answer' | 'sentAt' | 'listedBefore'>,
  task: (change: Change) => Promise<Result>,
  isUrgent = false,
) => {
  const sameRecord = changes.filter((other) => isAboutSame(other, about));
  // What an edit sends belongs to its turn.
  const isInTurn = sameRecord.some((other) => other.wait === about.wait && other.does === undefined);
  const earlier = isInTurn || isUrgent ? [] : sameRecord;
  const change: Change = {
    ...about,
    sentAt: phoneTime(),
    listedBefore: allListed(),
    answer: Promise.resolve(),
  };
  const answer = Promise.allSettled(earlier.map((other) => other.answer)).then(() => task(change));
  change.answer = answer;
  changes = [...changes, change];
  return { change, answer };
};

/**
 * For a change that starts from what the record is by then. Resolves once the user's earlier changes of it have ended,
 * with the function that lets later ones begin.
 */
export const takeTurn = (record: string, wait: Wait) =>
  new Promise<() => void>((begin) => {
    const about = { key: '', records: [record], pays: [], wait };
    const { change, answer } = queue(about, () => new Promise<void>(begin));
    void answer.then(() => forget((other) => other === change));
  });

/** What may have been concluded together is cancelled, repeated and found in the lists one by one. */
const splitUp = (several: Change) => {
  const { does, result, records, pays } = several;
  if (does !== 'conclude' || result !== 'unknown' || records.length < 2) return;
  const each = records.map((id, index) => ({
    ...several,
    records: [id],
    pays: pays.slice(index, index + 1),
    listedAs: undefined,
  }));
  changes = changes.flatMap((change) => (change === several ? each : change));
};

const note = <Data>(
  change: Change,
  { meaning, isSigned, isDecidedLater }: Request,
  answer: Answer<Data>,
  sending: Sending<Data>,
) => {
  const { kind } = sending.judge(answer);
  const isMade = kind !== 'refused' && kind !== 'unknown';
  change.result = isMade && (isSigned || isDecidedLater) ? 'unknown' : kind;
  // Its user has signed out since, or wants another one all the same.
  if (!changes.includes(change)) return;
  const { does, version } = meaning;
  if (does === 'draft' && isMade) forget((other) => other.key === change.key && other.result === 'unknown');
  // What has been made stays until the screens show it: until then, an old picture may ask for it again.
  if (kind === 'refused' || (isMade && (does === 'draft' || does === 'make')))
    forget((other) => other === change);
  // Without an answer, a new version may as well be another phone's.
  if (version && kind !== 'refused') changed.set(version, isMade ? async () => true : sending.hasBeenMade);
  if (!isMade || answer instanceof Error) return;

  const draft = answer.data && sending.draftOf?.(answer.data);
  if (draft) drafted.set(draft, { key: change.key, answer });
  // Nobody asks any more what an earlier try has come to, and what has been undone may be made anew.
  if ((does === 'conclude' && change.result !== 'unknown') || does === 'end')
    forget((other) => other !== change && isOpen(other) && isAboutSame(other, change));
};

interface Sent<Data> {
  answer: Answer<Data>;
  /** The user has asked for the same again meanwhile, and hears of it there. */
  isAwaited?: boolean;
}

export const sendChange = async <Data>(
  request: Request,
  wait: Wait,
  sending: Sending<Data>,
): Promise<Sent<Data>> => {
  forget(({ result, wait: its }) => result !== undefined && result !== 'unknown' && hasEnded(its));
  const key = keyOf(request);
  const { does, records, isUrgent } = request.meaning;
  const isSame = (other: Change) => other.key === key;
  const last = changes.findLast((other) =>
    records.length > 0 ? isAboutSame(other, { records }) : isSame(other),
  );
  if (last && isSame(last) && last.result !== 'unknown' && !request.isSigned && !isUrgent) {
    last.isAwaited = true;
    // The cast is sound: equal keys include the operation.
    const answer = (await last.answer) as Answer<Data>;
    // What might be there by now is looked up, or asked about, before it is sent again.
    if (!(answer instanceof Error) || isNew(request)) return { answer };
  }
  const transmit = async (queued: Change) => {
    const received = await sending.transmit(() => Boolean(queued.isAwaited));
    note(queued, request, received, sending);
    splitUp(queued);
    return received;
  };
  const { change, answer } = queue({ does, key, records, pays: request.pays, wait }, transmit, isUrgent);
  return { answer: await answer, isAwaited: change.isAwaited };
};
