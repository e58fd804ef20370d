// The browser loses the keyboard's place when its screen is covered. Here it is found again.
import type { ViewInstance } from 'react-native';

const LONGEST_TRAIL = 20;

let trail: HTMLElement[] = [];

window.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement)) return;
  const others = trail.filter((element) => element !== target && element.isConnected);
  trail = [...others, target].slice(-LONGEST_TRAIL);
});

const isShown = (element: Element) => element.isConnected && element.checkVisibility();

/** Puts the keyboard where it last was on the screen that is shown now, unless it is somewhere on it already. */
export const restoreFocus = () => {
  requestAnimationFrame(() => {
    const { activeElement, body } = document;
    if (activeElement && activeElement !== body && isShown(activeElement)) return;
    trail.findLast(isShown)?.focus({ preventScroll: true });
  });
};

/** Focuses a newly opened screen's title, or else its first heading, unless one of its fields has taken the focus. */
export const focusScreen = (screen: ViewInstance | null, title: ViewInstance | null) => {
  if (!(screen instanceof HTMLElement) || screen.contains(document.activeElement)) return;
  const region = title instanceof HTMLElement && title.hasChildNodes() ? title : screen;
  const target = region.querySelector<HTMLElement>('[role="heading"]') ?? region;
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({ preventScroll: true });
};
