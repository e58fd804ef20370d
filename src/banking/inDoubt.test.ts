/*
 * Checks how errors beside an answer bear on one field, `limits`: whether it may be missing
 * because of them, and whether they concern nothing else.
 */
import { expect, test } from 'vitest';
import { isInDoubt, isOnlyAbout } from './inDoubt';

// An error without a path may concern any field, so it casts doubt on this one yet can't be pinned
// to it alone.
test.each([
  { error: 'none', errors: undefined, inDoubt: false, onlyAbout: true },
  { error: 'that names no place', errors: [{}], inDoubt: true, onlyAbout: false },
  { error: 'in it', errors: [{ path: ['cards', 0, 'limits', 'daily'] }], inDoubt: true, onlyAbout: true },
  { error: 'elsewhere', errors: [{ path: ['cards', 0, 'name'] }], inDoubt: false, onlyAbout: false },
  {
    error: 'in it and elsewhere',
    errors: [{ path: ['limits'] }, { path: ['name'] }],
    inDoubt: true,
    onlyAbout: false,
  },
])('a field that is missing beside an error $error', ({ errors, inDoubt, onlyAbout }) => {
  expect([isInDoubt(errors, 'limits'), isOnlyAbout(errors, 'limits')]).toEqual([inDoubt, onlyAbout]);
});
