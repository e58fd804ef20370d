// Keys that press a browser's own controls press the application's, too: the space bar ticks, switches and
// chooses, Enter follows a link.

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

/** Returns the function that ends it. */
export const listenForKeyPresses = () => {
  document.addEventListener('keydown', onKeyDown, { capture: true });
  return () => document.removeEventListener('keydown', onKeyDown, { capture: true });
};
