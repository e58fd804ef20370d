// Props for an adjustable control over a list position: arrow keys and screen-reader gestures change it.
import type { AccessibilityActionEvent, KeyDownEvent, ViewProps } from 'react-native';
import { useSpokenText } from './spokenTexts';

/**
 * Keys and screen-reader actions share one table, so both go through the same move. The action
 * names must match those listed in accessibilityActions.
 */
const distances: Record<string, 1 | -1> = {
  ArrowRight: 1,
  ArrowUp: 1,
  increment: 1,
  ArrowLeft: -1,
  ArrowDown: -1,
  decrement: -1,
};

/**
 * Positions count from 0 here and are spoken from 1: index 2 with lastIndex 4 is read as "3 / 5".
 */
export const useAdjustable = (
  index: number,
  lastIndex: number,
  onChange: (index: number) => void,
  /** What is at the position. */
  itemName?: string,
): ViewProps => {
  const spoken = useSpokenText();

  // Tells whether the action is known, not whether the position changed. At index 0, ArrowLeft
  // aims at -1 and onChange isn't called, yet the result is true.
  const move = (action: string) => {
    const distance = distances[action];
    const target = index + (distance ?? 0);
    if (distance && target >= 0 && target <= lastIndex) onChange(target);
    return distance !== undefined;
  };

  const place = `${index + 1} / ${lastIndex + 1}`;
  return {
    accessible: true,
    tabIndex: 0,
    role: 'slider',
    'aria-label': spoken('position'),
    'aria-valuemin': 1,
    'aria-valuemax': lastIndex + 1,
    'aria-valuenow': index + 1,
    'aria-valuetext': itemName ? `${itemName}, ${place}` : place,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => move(nativeEvent.actionName),
    onKeyDown: (event: KeyDownEvent) => {
      // A known key loses its default, such as scrolling, even at either end of the list. Tab and
      // other keys keep theirs.
      if (move(event.nativeEvent.key)) event.preventDefault();
    },
  };
};
