// Declares beside a mutation what it does, so that a change is recognised when it is asked for again. A new mutation
// needs only this file of the folder, and `withLatest` if it sends a whole record back. Whoever changes the others tries
// them with `WALKS=1000`: see CONTRIBUTING.md.
import type { Events } from '@/core/events';
import type { BankDocument } from '@/core/graphql/document';
import type { OwnVariables } from '@/core/graphql/request';

/** A record's kind and id, such as "payment 7": records of different kinds may have the same id. */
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
  /** However often it is asked for, the bank makes one draft of it, such as the order that pays an e-invoice. */
  isSingle?: boolean;
}

/** Makes a draft, which has no effect until it is concluded. */
export const drafts = (chosen: unknown): Meaning => ({ does: 'draft', records: [], chosen });

/** Carries out these drafts, such as payments that the user confirms. */
export const concludes = (...records: RecordId[]): Meaning => ({ does: 'conclude', records });

/** Makes something at once, without a draft. */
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

interface Declaration<Variables> {
  means: (sent: OwnVariables<Variables>) => Meaning;
  /** The answer alone doesn't settle what was made. The caller finds out, and calls `endDoubts` or `noteRefused`. */
  callerEndsDoubts?: boolean;
  /** It only begins a signing: nothing is made until the user enters their PIN. */
  signs?: boolean;
  /** What is reloaded once its action has ended, whatever has become of it. */
  touches: readonly Events[];
}

export interface BankChange<Data, Variables> extends Partial<Declaration<Variables>> {
  document: BankDocument<Data, Variables>;
  touches: readonly Events[];
}

/** Says what a mutation does. `npm run check` refuses a mutation without this or `declareSigning`. */
export const declareChange = <Data, Variables>(
  document: BankDocument<Data, Variables>,
  declaration: Declaration<Variables>,
): BankChange<Data, Variables> => ({ document, ...declaration });

/**
 * For a mutation that only begins a signing. A repeat is sent anew, since each signing has its own control
 * code. `touches` is reloaded after a refusal, too: another phone may have changed the record.
 */
export const declareSigning = <Data, Variables>(
  document: BankDocument<Data, Variables>,
  ...touches: Events[]
): BankChange<Data, Variables> => ({ document, signs: true, touches });
