import { expect, test } from 'vitest';
import { isRenewalDue } from './countdown';

test.each([
  { left: 301, lifetime: 1800, isBusy: false, isDue: false },
  { left: 300, lifetime: 1800, isBusy: false, isDue: true },
  // A renewal that is refused would end the session before the user has signed.
  { left: 300, lifetime: 1800, isBusy: true, isDue: false },
  { left: 120, lifetime: 1800, isBusy: true, isDue: true },
  { left: 120, lifetime: 200, isBusy: false, isDue: false },
])(
  'a token is renewed in time, and late in the middle of a signing: %o',
  ({ left, lifetime, isBusy, isDue }) => {
    expect(isRenewalDue({ exp: 1000 + left, lifetime }, 1000, isBusy)).toBe(isDue);
  },
);
