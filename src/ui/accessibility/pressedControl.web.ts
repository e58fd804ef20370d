const roles = ['button', 'link', 'radio', 'checkbox', 'switch', 'slider', 'tab', 'menuitem', 'option'];

const controls = [
  'button',
  'a',
  'input',
  'textarea',
  '[aria-disabled="true"]',
  ...roles.map((role) => `[role="${role}"]`),
].join();

/** The control, enabled or greyed, that an event's target belongs to. */
export const controlAt = (target: unknown) =>
  target instanceof Element ? target.closest<HTMLElement>(controls) : null;

let press: { control: HTMLElement; x: number; y: number } | undefined;

window.addEventListener(
  'pointerdown',
  ({ target, clientX: x, clientY: y }) => {
    const control = controlAt(target);
    press = control ? { control, x, y } : undefined;
  },
  { capture: true },
);

/** The control on which the pointer last went down, if it is still there, and where that was. */
export const lastPressed = () => (press?.control.isConnected ? press : undefined);
