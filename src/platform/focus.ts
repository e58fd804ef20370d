// Keyboard and screen-reader focus across screen changes.
import { AccessibilityInfo, type ViewInstance } from 'react-native';

/** The phone restores the focus by itself. */
export const restoreFocus = () => undefined;

/** Moves screen-reader focus to the title of a newly opened screen. */
export const focusScreen = (_screen: ViewInstance | null, title: ViewInstance | null) => {
  if (title) AccessibilityInfo.sendAccessibilityEvent(title, 'focus');
};
