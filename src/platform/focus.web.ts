// Moves the keyboard's focus to where the eyes go, and finds it again when its screen was covered.
import type { TextInstance, ViewInstance } from 'react-native';
import { isInForeground } from './browserPhone/lifecycle';

const LONGEST_TRAIL = 60;

let trail: HTMLElement[] = [];
let lastKey: string | undefined;
let titles: TextInstance[] = [];

/** What was around a control when it had the focus, innermost first. */
const surroundings = new WeakMap<Element, Element[]>();

const screens = new WeakSet<Element>();

const remember = (target: HTMLElement) => {
  const others = trail.filter((element) => element !== target && element.isConnected);
  trail = [...others, target].slice(-LONGEST_TRAIL);
  const around: Element[] = [];
  for (let element = target.parentElement; element; element = element.parentElement) around.push(element);
  surroundings.set(target, around);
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

/** Whether the focus is in the application. A field that loses it to another one gets it back. */
export const hasWindowFocus = () => isInForeground() && document.hasFocus();

const isShown = (element: Element) => element.isConnected && element.checkVisibility();

/** What says where one is: a screen's title, or the chosen tab. */
const findPlace = () =>
  [
    ...document.querySelectorAll<HTMLElement>(
      '[role="heading"][tabindex], [role="tab"][aria-selected="true"]',
    ),
  ].find(isShown);

const hasFocus = () => {
  const { activeElement, body } = document;
  return activeElement !== null && activeElement !== body && isShown(activeElement);
};

const headingIn = (region: Element) => region.querySelector('[role="heading"]');

/** Of a screen or a dialog, the title that appeared last: that of its step, or else its own. */
const titleIn = (frame: Element) =>
  titles.findLast((title) => title instanceof Element && frame.contains(title) && isShown(title));

/** The screen or dialog that an element is in, or was before it went. */
const frameAround = (element: Element) =>
  surroundings
    .get(element)
    ?.find((outer) => isShown(outer) && (screens.has(outer) || outer.role === 'dialog'));

const focusTitle = (target: unknown) => {
  if (!(target instanceof HTMLElement)) return;
  target.tabIndex = -1;
  target.style.outline = 'none';
  target.focus({ preventScroll: true });
  // Below a modal that is still closing, nothing takes the focus. It comes here once the modal has gone.
  if (document.activeElement !== target) remember(target);
};

const takesFocus = (element: HTMLElement) => {
  element.focus({ preventScroll: true });
  return document.activeElement === element;
};

/** Not a text field: the focus would open a search again that has just been closed. */
const isShownControl = (element: Element) => isShown(element) && !element.matches('input, textarea');

/** In frames: about a second. */
const LONGEST_PAUSE = 60;

/**
 * Finds a place for a lost focus: the title of what has replaced the focused element, or else the last
 * element of the visible screen that had the focus. While that is disabled, it waits, and then takes the screen's title.
 */
const recoverFocus = (before: Element | null, patience = LONGEST_PAUSE) => {
  // Nothing has had the focus yet, so it isn't lost.
  if (hasFocus() || trail.length === 0) return;
  const frame = before && !isShown(before) ? frameAround(before) : undefined;
  const title = frame && titleIn(frame);
  if (title) return focusTitle(title);

  // Not a tab that isn't selected: a screen reader would say that the user is there.
  const places = trail.filter((element) => isShownControl(element) && element.ariaSelected !== 'false');
  const last = places.at(-1);
  if (last?.matches(':disabled')) {
    if (patience > 0) {
      requestAnimationFrame(() => recoverFocus(last, patience - 1));
      return;
    }
    // What had the focus before it may be a switch, which the next press would turn.
    const screen = frameAround(last);
    if (screen) return focusTitle(titleIn(screen) ?? headingIn(screen) ?? screen);
  }
  if (places.findLast(takesFocus)) return;
  const place = findPlace();
  if (place) place.focus({ preventScroll: true });
  else if (frame) focusTitle(headingIn(frame) ?? frame);
};

/** The animation frame in which a lost focus will be looked for. */
let search = 0;

/** For a screen that is in front again, or for what was opened from an element that may have gone. */
export const restoreFocus = (openedFrom: Element | null = null) => {
  // The pending search would start from a control of the closed dialog, not from what had opened it.
  if (openedFrom) cancelAnimationFrame(search);
  requestAnimationFrame(() => recoverFocus(openedFrom));
};

window.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (relatedTarget || !(target instanceof HTMLElement)) return;
  // Two frames later, since what has replaced the element may take the focus by itself.
  const recover = () => {
    if (!isShown(target) || target.matches(':disabled')) recoverFocus(target);
  };
  search = requestAnimationFrame(() => {
    search = requestAnimationFrame(recover);
  });
});

/** Focuses a new screen's title, or else its first heading, unless one of its fields has taken the focus. */
export const focusScreen = (screen: ViewInstance | null, title: ViewInstance | null) => {
  if (!(screen instanceof HTMLElement)) return;
  screens.add(screen);
  if (screen.contains(document.activeElement)) return;
  const region = title instanceof HTMLElement && title.hasChildNodes() ? title : screen;
  focusTitle(headingIn(region) ?? region);
};

/** Focuses the title of a flow's next step, or else of the flow or sheet, unless a field has the focus. */
export const focusStep = (step: ViewInstance | null) => {
  if (!(step instanceof HTMLElement) || step.contains(document.activeElement)) return;
  let region: Element = step;
  while (region.parentElement && !headingIn(region) && region.role !== 'dialog')
    region = region.parentElement;
  focusTitle(titleIn(region) ?? headingIn(region) ?? region);
};

/** The ref of the titles of screens, flows and their steps. */
export const titleRef = (title: TextInstance | null) => {
  // The browser's `Text` ignores what a ref returns, so titles that have gone are dropped here.
  const others = titles.filter((other) => other instanceof Element && other.isConnected);
  if (title) titles = [...others, title];
};
