import { expect, test } from 'vitest';
import { isUnreadable } from './unreadable';

test.each([
  { error: 'none', errors: undefined, inDoubt: false },
  { error: 'that names no place', errors: [{}], inDoubt: true },
  { error: 'in it', errors: [{ path: ['cards', 0, 'limits', 'daily'] }], inDoubt: true },
  { error: 'elsewhere', errors: [{ path: ['cards', 0, 'name'] }], inDoubt: false },
  { error: 'in it and elsewhere', errors: [{ path: ['limits'] }, { path: ['name'] }], inDoubt: true },
])('a missing field may only be unread, with an error $error: $inDoubt', ({ errors, inDoubt }) => {
  expect(isUnreadable(errors, 'limits')).toBe(inDoubt);
});
