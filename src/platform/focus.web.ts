// Restores keyboard focus, which the browser loses when a screen is covered.
import type { ViewInstance } from 'react-native';

const LONGEST_TRAIL = 20;

let trail: HTMLElement[] = [];

window.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement)) return;
  const others = trail.filter((element) => element !== target && element.isConnected);
  trail = [...others, target].slice(-LONGEST_TRAIL);
});

const isShown = (element: Element) => element.isConnected && element.checkVisibility();

/** Focuses the last focused element of the visible screen, unless that screen has the focus already. */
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
