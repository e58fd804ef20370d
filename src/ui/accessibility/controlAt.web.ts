const roles = ['button', 'link', 'radio', 'checkbox', 'switch', 'slider', 'tab', 'menuitem', 'option'];

const controls = [
  ...['button', 'a', 'input', 'textarea', '[aria-disabled="true"]'],
  ...roles.map((role) => `[role="${role}"]`),
].join();

/** The control, enabled or greyed, that an event's target belongs to. */
export const controlAt = (target: unknown) =>
  target instanceof Element ? target.closest<HTMLElement>(controls) : null;
