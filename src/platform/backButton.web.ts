// The Escape key is the browser phone's back button.
const listeners = new Set<() => boolean>();

window.addEventListener('keydown', ({ key }) => {
  if (key === 'Escape') [...listeners].findLast((listener) => listener());
});

export const addBackPressListener = (listener: () => boolean) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};
