import { useEffect, useRef, useState } from 'react';
import type { TextInputChangeEvent } from 'react-native';
import { withoutBlanks } from '@/core/oneLine';
import { isCursorAtEnd } from './cursor';

interface Text {
  value: string;
  onChange: (text: string) => void;
  /** Applied to each text before `onChange` gets it, as when spaces are removed from an account number. */
  tidy?: (text: string) => string;
  isReplaceable?: Replaceable;
}

/**
 * Whether the first touch selects the text that a field came with, so that typing replaces it: for numbers, and not for
 * people's own words and e-mail addresses. What is typed into the field gets a cursor, unless `always` selects that too.
 */
export type Replaceable = boolean | 'always';

/** A form may tidy what it gets, such as an account number. */
const isSame = (one: string, other: string) =>
  withoutBlanks(one).toUpperCase() === withoutBlanks(other).toUpperCase();

/**
 * The text of a field that tidies what is typed. Whoever types in the middle sees it tidied once they leave the field:
 * a rewritten text would move the cursor to its end, and the next letter would land there.
 */
export const useTypedText = ({ value, onChange, tidy = String, isReplaceable = false }: Text) => {
  const [typed, setTyped] = useState('');
  const [corrected, setCorrected] = useState<string>();
  /** Android may hand over the last key and the loss of the focus at once, before `value` has that key. */
  const notRendered = useRef<string>(undefined);
  useEffect(() => {
    notRendered.current = undefined;
  });

  const change = (event: TextInputChangeEvent) => {
    const { text } = event.nativeEvent;
    setCorrected(isCursorAtEnd(event) ? undefined : text);
    notRendered.current = tidy(text);
    setTyped(notRendered.current);
    onChange(notRendered.current);
  };

  const leave = () => {
    const last = notRendered.current ?? value;
    if (last !== last.trim()) onChange(last.trim());
    setCorrected(undefined);
  };

  return {
    text: corrected !== undefined && tidy(corrected) === value ? corrected : value,
    change,
    leave,
    isReplaceable: isReplaceable === 'always' || (isReplaceable && !isSame(typed, value)),
  };
};
