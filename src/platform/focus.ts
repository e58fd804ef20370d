// Keyboard and screen-reader focus across screen changes.
import { AccessibilityInfo, type TextInstance, type ViewInstance } from 'react-native';

/** The phone restores the focus by itself. */
export const restoreFocus = (_openedFrom?: unknown) => undefined;

/** Whether the focus moves by the Tab key. On a phone, it goes where the user presses. */
export const isTabbing = () => false;

/** Whether the focus is somewhere in the application. On a phone, a field keeps it while another application is in front. */
export const hasWindowFocus = () => true;

/** Moves screen-reader focus to the title of a newly opened screen. */
export const focusScreen = (_screen: ViewInstance | null, title: ViewInstance | null) => {
  if (title) AccessibilityInfo.sendAccessibilityEvent(title, 'focus');
};

let titles: TextInstance[] = [];

/** The ref of the titles of flows and their steps. The last to appear names what is in front. */
export const titleRef = (title: TextInstance | null) => {
  if (!title) return;
  titles = [...titles, title];
  return () => {
    titles = titles.filter((other) => other !== title);
  };
};

/** Moves screen-reader focus to the title of a flow's next step, or else to the flow's. */
export const focusStep = (_step: ViewInstance | null) => {
  const title = titles.at(-1);
  if (title) AccessibilityInfo.sendAccessibilityEvent(title, 'focus');
};
