// Where the keyboard and the screen reader stand when the screen changes.
import { AccessibilityInfo, type ViewInstance } from 'react-native';

/** The phone restores the focus by itself. */
export const restoreFocus = () => undefined;

/** Has the screen reader start a newly opened screen at its title. */
export const focusScreen = (_screen: ViewInstance | null, title: ViewInstance | null) => {
  if (title) AccessibilityInfo.sendAccessibilityEvent(title, 'focus');
};
