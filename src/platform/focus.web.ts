// Moves the keyboard's focus to where the eyes go, and restores what the browser loses when a screen is covered.
import type { ViewInstance } from 'react-native';

const LONGEST_TRAIL = 20;

let trail: HTMLElement[] = [];
let lastKey: string | undefined;

const remember = (target: HTMLElement) => {
  const others = trail.filter((element) => element !== target && element.isConnected);
  trail = [...others, target].slice(-LONGEST_TRAIL);
};

window.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement) remember(target);
});
const noteKey = (event: Event) => {
  lastKey = event instanceof KeyboardEvent ? event.key : undefined;
};
window.addEventListener('keydown', noteKey, { capture: true });
window.addEventListener('pointerdown', noteKey, { capture: true });

/** Whether the focus moves by the Tab key, and so may only be passing. */
export const isTabbing = () => lastKey === 'Tab';

const isShown = (element: Element) => element.isConnected && element.checkVisibility();

/** What says where one is: a screen's title, or the chosen tab. */
const findPlace = () =>
  [
    ...document.querySelectorAll<HTMLElement>(
      '[role="heading"][tabindex], [role="tab"][aria-selected="true"]',
    ),
  ].find(isShown);

/** Focuses the last focused element of the visible screen, unless that screen has the focus already. */
export const restoreFocus = () => {
  requestAnimationFrame(() => {
    const { activeElement, body } = document;
    const hasFocus = activeElement && activeElement !== body && isShown(activeElement);
    // Whoever hasn't focused anything yet has lost nothing.
    if (hasFocus || trail.length === 0) return;
    (trail.findLast(isShown) ?? findPlace())?.focus({ preventScroll: true });
  });
};

const headingIn = (region: Element) => region.querySelector('[role="heading"]');

/** Focuses the region's first heading or, without one, the region. */
const focusTitleOf = (region: Element) => {
  const target = headingIn(region) ?? region;
  if (!(target instanceof HTMLElement)) return;
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({ preventScroll: true });
  // Below a modal that is still closing, nothing takes the focus. It comes here once the modal has gone.
  if (document.activeElement !== target) remember(target);
};

/** Focuses a newly opened screen's title, or else its first heading, unless one of its fields has taken the focus. */
export const focusScreen = (screen: ViewInstance | null, title: ViewInstance | null) => {
  if (!(screen instanceof HTMLElement) || screen.contains(document.activeElement)) return;
  focusTitleOf(title instanceof HTMLElement && title.hasChildNodes() ? title : screen);
};

/** Focuses the title of a flow's next step, or else the flow's or its sheet, unless a field has taken the focus. */
export const focusStep = (step: ViewInstance | null) => {
  if (!(step instanceof HTMLElement) || step.contains(document.activeElement)) return;
  let region: Element = step;
  while (region.parentElement && !headingIn(region) && region.role !== 'dialog')
    region = region.parentElement;
  focusTitleOf(region);
};

/** Only Android has to be told which texts are titles. */
export const titleRef = undefined;
