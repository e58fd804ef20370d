// What a mutation does is said beside it, in terms of its own variables and answer.
import type { Events } from '@/core/events';
import type { BankDocument } from './document';
import type { OwnVariables } from './request';

export interface Meaning {
  does: 'draft' | 'conclude' | 'make' | 'set' | 'end';
  /** The ids of the records or drafts that it is about. */
  records: readonly string[];
  /** All that the user has chosen, as JSON can hold it. Equal choices mean the same change. */
  chosen?: unknown;
  /** The version of the record that the user has seen, where the bank compares it: see `startFrom`. */
  version?: string | null;
  /** It waits for no other change of its records, and holds whatever version they have by then. */
  isUrgent?: boolean;
}

type Id = string | number | null | undefined;

export const toIds = (ids: readonly Id[]) => ids.map((id) => String(id ?? '')).filter(Boolean);

/** Makes a draft, which has no effect until it is concluded. */
export const drafts = (chosen: unknown): Meaning => ({ does: 'draft', records: [], chosen });

/** Makes what these drafts say. */
export const concludes = (...ids: Id[]): Meaning => ({ does: 'conclude', records: toIds(ids) });

/** Makes something outright. */
export const makes = (chosen: unknown): Meaning => ({ does: 'make', records: [], chosen });

/** Gives a record another value. */
export const sets = (id: Id, chosen: unknown, version?: string | null): Meaning => ({
  does: 'set',
  records: toIds([id]),
  chosen,
  version,
});

/** Ends or undoes these records. */
export const ends = (...ids: Id[]): Meaning => ({ does: 'end', records: toIds(ids) });

interface Declaration<Data, Variables> {
  /** Undefined for what only begins a signing. */
  means: (sent: OwnVariables<Variables>) => Meaning | undefined;
  /** The id of the draft that it has made. */
  draftOf?: (made: Data) => string | null | undefined;
  /** It begins a signing, from which nothing follows until the user enters their PIN. Each has a control code of its own. */
  signs?: boolean;
  /** The bank takes it first, and says later what has come of it. Call `noteConcluded` then. */
  isDecidedLater?: boolean;
  /** What is reloaded once its action has ended, whatever has become of it. */
  touches: readonly Events[];
}

export interface BankChange<Data, Variables> extends Declaration<Data, Variables> {
  document: BankDocument<Data, Variables>;
}

/** The only way to send a mutation. `npm run check` asks for one of these for each. */
export const declareChange = <Data, Variables>(
  document: BankDocument<Data, Variables>,
  declaration: Declaration<Data, Variables>,
): BankChange<Data, Variables> => ({ document, ...declaration });
