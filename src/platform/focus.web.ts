// The browser loses the keyboard's place when its screen is covered. Here it is found again.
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
