import { useState } from 'react';
import { changedFields } from '@/core/values';

/**
 * A form over a record that may reload meanwhile: a field that the user has changed stays as they left it, and the
 * others follow the record.
 */
export const useEdits = <Form extends object>(record: Form) => {
  const [edits, setEdits] = useState<Partial<Form>>({});

  /** A text that is typed back to what it was is no edit. */
  const edit = (changes: Partial<Form>) =>
    setEdits((last) => changedFields(record, { ...record, ...last, ...changes }));

  return [{ ...record, ...edits }, edit] as const;
};
