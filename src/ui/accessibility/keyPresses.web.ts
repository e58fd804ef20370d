// Native keyboard behaviour for custom controls: Space activates checkboxes, switches and radios; Enter follows
// a link.

const pressedBy: Record<string, string> = {
  ' ': '[role=switch], [role=checkbox], [role=radio], [role=tab]',
  Enter: '[role=link]:not([href])',
};

const onKeyDown = (event: KeyboardEvent) => {
  const { key, target, repeat } = event;
  const controls = pressedBy[key];
  if (!controls || !(target instanceof HTMLElement) || !target.matches(controls)) return;
  event.preventDefault();
  if (!repeat) target.click();
};

/** Returns the unsubscribe function. */
export const listenForKeyPresses = () => {
  document.addEventListener('keydown', onKeyDown, { capture: true });
  return () => document.removeEventListener('keydown', onKeyDown, { capture: true });
};
