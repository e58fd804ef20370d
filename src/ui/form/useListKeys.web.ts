import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { ViewInstance } from 'react-native';
import { addBackPressListener } from '@/platform/backButton';

const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** The caller mounts while its text field has the focus, which counts as the list's first row. */
export const useListKeys = (
  rows: RefObject<ViewInstance | null>,
  onFocusMoved: (isInList: boolean) => void,
) => {
  const report = useEffectEvent(onFocusMoved);

  useEffect(() => {
    const list: unknown = rows.current;
    const field = document.activeElement;
    if (!(list instanceof HTMLElement) || !(field instanceof HTMLElement)) return;
    const listening = new AbortController();
    const { signal } = listening;

    const onKeyDown = (event: KeyboardEvent) => {
      const step = steps[event.key];
      // The deletion of a row has a label, and is reached by Tab.
      const stops = [field, ...list.querySelectorAll<HTMLElement>('button:not([aria-label])')];
      const place = stops.findIndex((stop) => stop.matches(':focus'));
      if (!step || place < 0) return;
      event.preventDefault();
      stops[place + step]?.focus();
    };
    const onFocusIn = ({ target }: FocusEvent) =>
      report(target === field || (target instanceof Node && list.contains(target)));

    // Captured: a text field stops the propagation of its key events.
    window.addEventListener('keydown', onKeyDown, { capture: true, signal });
    window.addEventListener('focusin', onFocusIn, { signal });
    const back = addBackPressListener(() => {
      field.focus();
      report(false);
      return true;
    });
    return () => {
      listening.abort();
      back.remove();
    };
  }, [rows]);
};
