import { useState } from 'react';
import { deepEqual } from '@/core/values';

/**
 * A form over a record that may reload meanwhile: a field that the user has changed stays as they left it, and the
 * others follow the record.
 */
export const useEdits = <Form extends object>(record: Form) => {
  const [edits, setEdits] = useState<Partial<Form>>({});

  /** A field also reports its unchanged text, when it loses the focus. That is no edit. */
  const edit = (changes: Partial<Form>) =>
    setEdits((last) => {
      const next = { ...last, ...changes };
      for (const name in next) if (deepEqual(next[name], record[name])) delete next[name];
      return next;
    });

  return [{ ...record, ...edits }, edit] as const;
};
