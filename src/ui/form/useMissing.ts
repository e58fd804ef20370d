import { type RefCallback, useEffect, useRef, useState } from 'react';
import { Events, emit } from '@/core/events';
import { useTranslation } from '@/i18n/useTranslation';
import type { FormInputHandle } from './FormInput';

/** What may have ended meanwhile, as money may have come: if nothing else is missing, a press also asks the bank again. */
interface Passing {
  text: string;
  readAnew: () => unknown;
}

/** True says that the field is required; a text of its own says more. */
export type Reason = string | boolean | undefined | Passing;

export type Missing<Field extends string> = ReturnType<typeof useMissing<Field>>;

/**
 * What a form still lacks, by field. Until nothing is missing its button is `incomplete`, and a press shows the
 * reasons at their fields and leads to the first.
 */
export const useMissing = <Field extends string>(reasons: Partial<Record<Field, Reason>>) => {
  const { t } = useTranslation();
  const fields = useRef(new Map<string, FormInputHandle>());
  const [asked, setAsked] = useState<{ first: string; reasons: Partial<Record<Field, Reason>> }>();
  const [missing, ...others] = Object.entries<Reason>(reasons).filter(([, reason]) => reason);
  // What is missing later, as after the form has done its work, hasn't been asked about.
  if (asked && !missing) setAsked(undefined);

  useEffect(() => {
    // A field that was folded away has appeared by now.
    if (asked) fields.current.get(asked.first)?.focus();
  }, [asked]);

  /** The props of a `FormField`, an `AmountField` or a `PickerRow`. */
  const at = (field: Field) => {
    const ref: RefCallback<FormInputHandle> = (handle) => {
      if (handle) fields.current.set(field, handle);
      else fields.current.delete(field);
    };
    // Whoever begins to fill an empty field hasn't got it wrong yet.
    const isBeingFilled = asked?.reasons[field] === true && reasons[field] !== true;
    const reason: Reason = asked && !isBeingFilled ? reasons[field] : undefined;
    const text = typeof reason === 'object' ? reason.text : reason;
    return { ref, error: text === true ? t('missingField.required') : text };
  };

  /** What a press on the button, or Enter in a field, does. */
  const guard = (action: () => unknown) => () => {
    if (!missing) {
      emit(Events.WENT_ON);
      return void action();
    }
    const [first, reason] = missing;
    setAsked({ first, reasons });
    if (typeof reason === 'object' && others.length === 0) void reason.readAnew();
  };

  const focus = (field: Field) => fields.current.get(field)?.focus();

  return { at, focus, guard, isIncomplete: missing !== undefined };
};
