// The user's changes that the bank hasn't answered yet, or that the screens don't show yet. The same again joins the first, also when it was entered anew
// and would get an order of its own. Another choice for the same record is sent after the first, and stands.
import { phoneTime } from '@/core/clock';
import { type Aftermath, hasEnded, type Wait } from '@/core/network/waits';
import { onSignOut } from '@/core/store/onSignOut';
import { randomUUID } from '@/platform/cryptography';
import type { BankResponse } from './stages';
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
  /** Its content without what is new with each try. Equal terms mean the same change. */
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
/** The terms of the drafts that the bank has made for the user, by the draft's id. */
const drafts = new Map<string, object>();
/** The versions of records that the user's own changes have replaced, each with the one after it. */
const versions = new Map<string, string>();
onSignOut(() => {
  unanswered = [];
  drafts.clear();
  versions.clear();
});

/** Says how it was signed, or is given out anew for each try. */
const isOfOneTry = (field: string) =>
  /containerId$|^sign|^(documentNumber|immutableHash|customSessionId|biometricSignature|authenticationMethod)$/i.test(
    field,
  );

/** Makes what a draft says: its terms are the draft's, whatever the draft's id. Signing or deleting one doesn't. */
const concludesDrafts = (operation: string) => /^(confirm|verify)|Activation$/.test(operation);

/** Nothing follows from it until the user enters their PIN, and each has a control code of its own. */
export const startsSigning = (operation: string) => operation.startsWith('sign');

/** A new payment has the id of the earlier one that it was made from, and each payment is the next one's model. */
const isIdOfModel = (operation: string, field: string) => operation === 'initiatePayment' && field === 'id';

const toTerms = (value: unknown, operation: string): unknown => {
  if (typeof value === 'string') return (concludesDrafts(operation) && drafts.get(value)) || value;
  if (Array.isArray(value)) return value.map((item) => toTerms(item, operation));
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).filter(
    ([field]) => !isOfOneTry(field) && !isIdOfModel(operation, field),
  );
  return Object.fromEntries(fields.map(([field, content]) => [field, toTerms(content, operation)]));
};

const termsOf = ({ operation, variables }: Pick<Request, 'operation' | 'variables'>) => ({
  [operation]: toTerms(variables, operation),
});

const isId = (field: string) => /id$/i.test(field) && !isOfOneTry(field);

const findIds = (value: unknown, field: string, isWanted = isId): string[] => {
  if (typeof value === 'string') return isWanted(field) ? [value] : [];
  if (Array.isArray(value)) return value.flatMap((item) => findIds(item, field, isWanted));
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([name, content]) => findIds(content, name, isWanted));
};

/** Cards and accounts have no other id. Elsewhere, an account's number is among what the user chooses. */
const namesRecord = (operation: string, field: string) =>
  isId(field) || field === 'cardNumber' || (operation === 'modifyAccountName' && field === 'accountNumber');

/** Of an operation that sets something, the last choice stands. Empty for any other. */
const recordOf = ({ operation, variables, customerNumber }: Request) =>
  /^(modify|change|set|update|save)/.test(operation)
    ? JSON.stringify([
        operation,
        customerNumber,
        findIds(variables, operation, (field) => namesRecord(operation, field)),
      ])
    : '';

const rememberDrafts = (request: Request, response: BankResponse<unknown>) => {
  if (request.judge(response).kind === 'refused') return;
  const { operation, variables } = request;
  const known = findIds(variables, operation);
  const terms = termsOf(request);
  // Some operations return nothing but the id.
  const [result] = Object.values(response.data ?? {});
  const ids = typeof result === 'string' && /\d/.test(result) ? [result] : findIds(response.data, operation);
  for (const id of ids) if (!known.includes(id)) drafts.set(id, terms);
};

const findVersion = (value: unknown): string | undefined => {
  if (typeof value !== 'object' || value === null) return undefined;
  if ('immutableHash' in value && typeof value.immutableHash === 'string') return value.immutableHash;
  return Object.values(value).map(findVersion).find(Boolean);
};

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

const rememberVersion = ({ variables, record }: Change, { data }: BankResponse<unknown>) => {
  const before = findVersion(variables);
  const [result] = Object.values(data ?? {});
  // Some operations return nothing but the record's new version.
  const after = typeof result === 'string' ? result : findVersion(data);
  if (record && before && after) versions.set(before, after);
};

/** A choice that has waited for the user's own change before it isn't outdated by that. */
const inLatestVersion = (variables: object): object =>
  JSON.parse(JSON.stringify(variables), (field, value) =>
    field === 'immutableHash' ? (versions.get(value) ?? value) : value,
  );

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
    rememberDrafts(change, answer);
    rememberVersion(change, answer);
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
  !concludesDrafts(one.operation) ||
  findIds(one.variables, one.operation).join() === findIds(other.variables, other.operation).join();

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
    await Promise.all(replaced.map((other) => other.answer));
    if (record && !isSame) change.variables = inLatestVersion(change.variables);
  };
  const answer = (await send(change, wait, followReplaced())) as Answer<Data>;
  return { answer, isAwaited: change.isAwaited };
};
