// What a mutation does is said beside it, in terms of its own variables and answer.
import type { Events } from '@/core/events';
import type { BankDocument } from './document';
import type { OwnVariables } from './request';

/** A record's kind and its id there: records of different kinds have equal numbers. */
export type RecordId = `${string} ${string}`;

export interface Meaning {
  does: 'draft' | 'conclude' | 'make' | 'set' | 'end';
  /** The records or drafts that it is about. */
  records: readonly RecordId[];
  /** All that the user has chosen, as JSON can hold it. Equal choices mean the same change. */
  chosen?: unknown;
  /** The version of the record that the user has seen, where the bank compares it: see `withLatest`. */
  version?: string | null;
  /** It waits for no other change of its records. */
  isUrgent?: boolean;
}

/** Makes a draft, which has no effect until it is concluded. */
export const drafts = (chosen: unknown): Meaning => ({ does: 'draft', records: [], chosen });

/** Makes what these drafts say. */
export const concludes = (...records: RecordId[]): Meaning => ({ does: 'conclude', records });

/** Makes something outright. */
export const makes = (chosen: unknown): Meaning => ({ does: 'make', records: [], chosen });

/** Gives a record another value. */
export const sets = (record: RecordId, chosen: unknown, version?: string | null): Meaning => ({
  does: 'set',
  records: [record],
  chosen,
  version,
});

/** Ends or undoes these records. */
export const ends = (...records: RecordId[]): Meaning => ({ does: 'end', records });

interface Declaration<Data, Variables> {
  means: (sent: OwnVariables<Variables>) => Meaning;
  /** The draft that it has made. */
  draftOf?: (made: Data) => RecordId;
  /** The bank takes it first, and says later what has come of it. Call `noteConcluded` then. */
  isDecidedLater?: boolean;
  /** It begins a signing, from which nothing follows until the user enters their PIN. Each has a control code of its own. */
  signs?: boolean;
  /** What is reloaded once its action has ended, whatever has become of it. */
  touches: readonly Events[];
}

export interface BankChange<Data, Variables> extends Partial<Declaration<Data, Variables>> {
  document: BankDocument<Data, Variables>;
  touches: readonly Events[];
}

/** The only way to send a mutation. `npm run check` asks for one of these, or a signing, for each. */
export const declareChange = <Data, Variables>(
  document: BankDocument<Data, Variables>,
  declaration: Declaration<Data, Variables>,
): BankChange<Data, Variables> => ({ document, ...declaration });

/** For what only begins a signing. Refused, the record may have been changed on another phone. */
export const declareSigning = <Data, Variables>(
  document: BankDocument<Data, Variables>,
  ...touches: Events[]
): BankChange<Data, Variables> => ({ document, signs: true, touches });
