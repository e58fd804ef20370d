// The browser's own back button and the Escape key are the browser phone's back button.
const listeners = new Set<() => boolean>();

const press = () => [...listeners].findLast((listener) => listener()) !== undefined;

/** An extra history entry, so that the browser's back button doesn't leave the page. */
const guardPage = () => {
  if (!history.state?.isGuard) history.pushState({ isGuard: true }, '');
};

const onKeyDown = ({ key, isComposing }: KeyboardEvent) => {
  if (key === 'Escape' && !isComposing) press();
};

// Captured: a text field stops the propagation of its key events.
window.addEventListener('keydown', onKeyDown, { capture: true });
window.addEventListener('popstate', () => {
  if (press()) guardPage();
});

export const addBackPressListener = (listener: () => boolean) => {
  guardPage();
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};
