// Assertions about a control, which say what it is called and what else the page shows.
import { expect } from 'vitest';
import { describePage, nameOf } from './page';
import type { control } from './user';

type Control = Awaited<ReturnType<typeof control>>;

const describe = ({ element }: Control, state: string) =>
  `"${nameOf(element)}" is ${state}\n\n${describePage()}\n`;

expect.extend({
  toBeDisabled: (found: Control) => ({
    pass: found.disabled,
    message: () => describe(found, found.disabled ? 'disabled' : 'enabled'),
  }),
  toBeChecked: (found: Control) => ({
    pass: found.checked,
    message: () => describe(found, found.checked ? 'checked' : 'not checked'),
  }),
});

declare module 'vitest' {
  interface Matchers<R, T> {
    toBeDisabled: () => R;
    toBeChecked: () => R;
  }
}
