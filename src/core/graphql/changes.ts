// The user's changes that the bank hasn't answered yet, or that the screens don't show yet. The same again joins the
// first, also when it was entered anew and would get an order of its own. Another choice for the same record is sent
// after the first, and stands.
import { phoneTime } from '@/core/clock';
import { type Aftermath, hasEnded, type Wait } from '@/core/network/waits';
import { onSignOut } from '@/core/store/onSignOut';
import { randomUUID } from '@/platform/cryptography';
import type { BankResponse } from './stages';
import {
  concludesDrafts,
  findVersion,
  idsIn,
  inLatestVersion,
  isAnotherValue,
  recordOf,
  rememberDrafts,
  rememberVersion,
  startsSigning,
  termsOf,
} from './terms';
import type { Sending } from './transmission';

/** In milliseconds. After that, the same again is most likely meant as another, and the bank may have forgotten the id. */
const LONG_AGO = 180_000;

type Answer<Data = unknown> = BankResponse<Data> | Error;

interface Request<Data = unknown> {
  operation: string;
  variables: object;
  customerNumber: string;
  /** Sends it, and repeats it as long as that may help. */
  transmit(sending: Sending, wait: Wait): Promise<Answer<Data>>;
  /** What the bank's answer says has become of it. */
  judge(answer: Answer<Data>): Aftermath;
}

interface Change extends Request, Sending {
  /** As text, to compare. */
  terms: string;
  record: string;
  name: Wait['name'];
  sentAt: number;
  /** Set while it is on its way, and once it has been made. */
  answer?: Promise<Answer>;
  /** It has been made, and this wait ends when the record has been reloaded. */
  madeFor?: Wait;
}

let unanswered: readonly Change[] = [];
onSignOut(() => {
  unanswered = [];
});

const undoes = (operation: string) => /^(block|unblock|delete|revoke|terminate)/.test(operation);

/** The kind of record that an operation is about. */
const kindOf = (operation: string) => operation.replace(/^[a-z]+|V\d$/g, '');

/** Whoever has unblocked a card may block it again: what has been undone since is no longer the same. */
const forgetUndone = ({ operation, sentAt }: Change) => {
  if (!undoes(operation)) return;
  const isUndone = (other: Change) =>
    other.operation !== operation &&
    !concludesDrafts(other.operation) &&
    kindOf(other.operation) === kindOf(operation) &&
    other.sentAt <= sentAt;
  unanswered = unanswered.filter((other) => !isUndone(other));
};

const forget = (change: Change) => {
  unanswered = unanswered.filter((other) => other !== change);
};

/** Sends the change, again under the same id if it has been sent before. */
const send = (change: Change, wait: Wait, before?: Promise<unknown>) => {
  const transmit = async () => {
    await before;
    const answer = await change.transmit(change, wait);
    if (answer instanceof Error) {
      change.answer = undefined;
      return answer;
    }
    // The same payment may be made again at once. Anything else is asked for again only by an old picture of its record.
    if (concludesDrafts(change.operation) || change.judge(answer).kind === 'refused') forget(change);
    else {
      change.madeFor = wait;
      forgetUndone(change);
    }
    if (change.judge(answer).kind !== 'refused') rememberDrafts(change, answer);
    if (change.record) rememberVersion(change, answer);
    return answer;
  };
  change.answer = transmit();
  return change.answer;
};

const isLongAgo = ({ answer, sentAt }: Change) => !answer && phoneTime() - sentAt > LONG_AGO;

/** Whoever has seen the record change since, or has waited for long, means another change by the same words. */
const isOutdated = (earlier: Change, { variables }: Request) =>
  !concludesDrafts(earlier.operation) &&
  (isLongAgo(earlier) || findVersion(earlier.variables) !== findVersion(variables));

/** Two drafts of equal terms are two payments, and the answer to one says nothing of the other. */
const isOfSameDraft = (one: Request, other: Request) =>
  !concludesDrafts(one.operation) || idsIn(one).join() === idsIn(other).join();

const findEarlier = (request: Request, terms: string, record: string) => {
  unanswered = unanswered.filter(({ madeFor }) => !madeFor || !hasEnded(madeFor));
  const last = unanswered.findLast((change) =>
    record
      ? change.record === record
      : !startsSigning(change.operation) &&
        change.customerNumber === request.customerNumber &&
        change.terms.includes(terms),
  );
  if (!last || isOutdated(last, request)) return undefined;
  return record && last.terms !== terms ? undefined : last;
};

/** Resolves when no change by that operation is on its way. */
export const whenAnswered = (operation: string) =>
  Promise.all(unanswered.filter((change) => change.operation === operation).map(({ answer }) => answer));

/** Waits for a change that was asked for before. Without an answer, the bank is asked once more, under its id. */
const answerTo = async (earlier: Change, wait: Wait) => {
  const answer = await earlier.answer;
  return answer && !(answer instanceof Error) ? answer : send(earlier, wait);
};

/** Waits for the same change that was asked for before, under another order. False: the bank has refused that one. */
const isSettledBy = async (earlier: Change, wait: Wait) => {
  const aftermath: Aftermath = isLongAgo(earlier)
    ? { kind: 'unknown' }
    : earlier.judge(await answerTo(earlier, wait));
  if (aftermath.kind === 'refused') return false;
  const { name, sentAt } = earlier;
  wait.earlier = { name, sentAt, aftermath, forget: () => forget(earlier) };
  return true;
};

/**
 * Brings a choice up to date with those before it, once the bank has answered them. It carries its whole record, and so
 * might undo what they have changed in another field: then it keeps its version, by which the bank refuses it.
 */
const follow = async ({ operation, variables }: Change, earlier: readonly Change[]) => {
  const answers = await Promise.all(earlier.map(({ answer }) => answer));
  const losesNothing = earlier.every((other, index) => {
    const answer = answers[index];
    const stands = !answer || other.judge(answer).kind !== 'refused';
    return stands && isAnotherValue(other, { operation, variables });
  });
  return earlier.length > 0 && losesNothing ? inLatestVersion(variables) : variables;
};

/**
 * Resolves with the bank's answer, and whether the user has asked for the same again meanwhile. Without an answer,
 * `wait.earlier` says what has become of the same change that was asked for before.
 */
export const sendChange = async <Data>(request: Request<Data>, wait: Wait) => {
  const terms = JSON.stringify(termsOf(request));
  const record = recordOf(request);
  const earlier = findEarlier(request, terms, record);
  if (earlier) earlier.isAwaited = true;

  const isSame = earlier?.terms === terms && isOfSameDraft(earlier, request);
  if (earlier && !isSame && (await isSettledBy(earlier, wait))) return {};
  // The cast is sound: equal terms include the operation.
  if (isSame && earlier.answer) return { answer: (await answerTo(earlier, wait)) as Answer<Data> };

  const isReplaced = (other: Change) => other === earlier || (record !== '' && other.record === record);
  const replaced = unanswered.filter(isReplaced);
  const change: Change = {
    ...request,
    // An id stands for one request, word for word.
    ...(isSame
      ? { requestId: earlier.requestId, variables: earlier.variables }
      : { requestId: randomUUID() }),
    terms,
    record,
    name: wait.name,
    sentAt: phoneTime(),
  };
  unanswered = [...unanswered.filter((other) => !isReplaced(other)), change];
  const followReplaced = async () => {
    const variables = await follow(change, replaced);
    if (record && !isSame) change.variables = variables;
  };
  const answer = (await send(change, wait, followReplaced())) as Answer<Data>;
  return { answer, isAwaited: change.isAwaited };
};
