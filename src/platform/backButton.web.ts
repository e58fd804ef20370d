// The Escape key is the browser phone's back button.
const listeners: (() => boolean)[] = [];

window.addEventListener('keydown', ({ key }) => {
  if (key === 'Escape') listeners.findLast((listener) => listener());
});

export const addBackPressListener = (listener: () => boolean) => {
  listeners.push(listener);
  return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
};
