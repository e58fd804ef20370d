// What a change says, read from its operation's name and fields: its terms, the record that it is about, and the
// version of that which the user has seen.
import { onSignOut } from '@/core/store/onSignOut';
import type { BankResponse } from './stages';

interface Said {
  operation: string;
  variables: object;
}

/** The terms of the drafts that the bank has made for the user, by the draft's id. */
const drafts = new Map<string, object>();
/** The versions of records that the user's own changes have replaced, each with the one after it. */
const versions = new Map<string, string>();
onSignOut(() => {
  drafts.clear();
  versions.clear();
});

/** Says how it was signed, or is given out anew for each try. */
const isOfOneTry = (field: string) =>
  /containerId$|^sign|^(documentNumber|immutableHash|customSessionId|biometricSignature|authenticationMethod)$/i.test(
    field,
  );

/** Makes what a draft says: its terms are the draft's, whatever the draft's id. Signing or deleting one doesn't. */
export const concludesDrafts = (operation: string) => /^(confirm|verify)|Activation$/.test(operation);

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

/** Its content without what is new with each try. Equal terms mean the same change. */
export const termsOf = ({ operation, variables }: Said) => ({ [operation]: toTerms(variables, operation) });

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

/** The ids of the drafts or records that it is about. */
export const idsIn = ({ operation, variables }: Said) => findIds(variables, operation);

/** What an operation sets, whose last choice stands. Empty for any other. */
export const recordOf = ({ operation, variables, customerNumber }: Said & { customerNumber: string }) =>
  /^(modify|change|set|update|save)/.test(operation)
    ? JSON.stringify([
        operation,
        customerNumber,
        findIds(variables, operation, (field) => namesRecord(operation, field)),
      ])
    : '';

/** Remembers what the drafts say that the bank's answer names. */
export const rememberDrafts = (change: Said, { data }: BankResponse<unknown>) => {
  const known = idsIn(change);
  const terms = termsOf(change);
  // Some operations return nothing but the id.
  const [result] = Object.values(data ?? {});
  const ids = typeof result === 'string' && /\d/.test(result) ? [result] : findIds(data, change.operation);
  for (const id of ids) if (!known.includes(id)) drafts.set(id, terms);
};

export const findVersion = (value: unknown): string | undefined => {
  if (typeof value !== 'object' || value === null) return undefined;
  if ('immutableHash' in value && typeof value.immutableHash === 'string') return value.immutableHash;
  return Object.values(value).map(findVersion).find(Boolean);
};

/** Remembers which version of its record the change has made. */
export const rememberVersion = ({ variables }: Said, { data }: BankResponse<unknown>) => {
  const before = findVersion(variables);
  const [result] = Object.values(data ?? {});
  // Some operations return nothing but the record's new version.
  const after = typeof result === 'string' ? result : findVersion(data);
  if (before && after) versions.set(before, after);
};

const fieldsOf = (value: unknown) => new Map(Object.entries(value ?? {}));

const countDifferences = (one: unknown, other: unknown): number => {
  if (typeof one !== 'object' || typeof other !== 'object') return one === other ? 0 : 1;
  const [fields, others] = [fieldsOf(one), fieldsOf(other)];
  const names = new Set([...fields.keys(), ...others.keys()]);
  return [...names].reduce((sum, name) => sum + countDifferences(fields.get(name), others.get(name)), 0);
};

/** Whether two choices for a record differ in a single value, so that the second loses nothing of the first. */
export const isAnotherValue = (one: Said, other: Said) => countDifferences(termsOf(one), termsOf(other)) <= 1;

/** A choice that has waited for the user's own change before it isn't outdated by that. */
export const inLatestVersion = (variables: object): object =>
  JSON.parse(JSON.stringify(variables), (field, value) =>
    field === 'immutableHash' ? (versions.get(value) ?? value) : value,
  );
