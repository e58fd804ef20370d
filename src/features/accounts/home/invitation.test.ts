/*
 * Checks that the campaign still runs as 1 January 2025 begins, is over a day later, and that
 * being under age outranks the date.
 */
import { expect, test } from 'vitest';
import { getInvitation } from './invitation';

test.each([
  [false, '2024-12-31T23:59:00', 'openAccountCampaign'],
  [false, '2025-01-01T00:00:00', 'openAccountCampaign'],
  [false, '2025-01-02T00:00:00', 'openAccount'],
  [false, '', 'openAccountCampaign'],
  [true, '2025-01-02T00:00:00', 'openAccountUnderAge'],
])('under age %s at %s: %s', (isUnderage, serverTime, invitation) => {
  expect(getInvitation(isUnderage, serverTime)).toBe(invitation);
});
