/*
 * Reads the cursor from the DOM element itself, and not from the event's text and selection. A
 * target that is neither an input nor a textarea gives false.
 */
import type { TextInputChangeEvent } from 'react-native';

const isField = (target: unknown) =>
  target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

export const isCursorAtEnd = ({ target }: Pick<TextInputChangeEvent, 'target'>) =>
  isField(target) && target.selectionEnd === target.value.length;
