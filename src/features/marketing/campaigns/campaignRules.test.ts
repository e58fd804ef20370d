/*
 * Checks the campaign date rules as plain functions of a time and a count, without rendering
 * anything. The tables sit on either side of a bound, often a second or a minute apart, so a
 * comparison that turns from strict to inclusive fails here.
 */
import { expect, test } from 'vitest';
import {
  depositCampaignHasTime,
  getHighestDepositCampaign,
  getPaybackHiding,
  isCompanyBalanceOfferActive,
  isPaybackAdvertisementDue,
  isPaybackVisible,
} from './campaignRules';

// Seven days from 24 March is the 31st, still in March, so the banner is back then. From 25 March
// it would be 1 April, so the first of the next month is taken instead. In the last row the hidden
// month matches a year later, as it carries no year.
test.each([
  ['2026-03-24', 2, '2026-03-30T23:59', 2, false],
  ['2026-03-24', 2, '2026-03-31T00:00', 2, true],
  ['2026-03-25', 2, '2026-03-31T23:59', 2, false],
  ['2026-02-25', 2, '2026-03-01T00:00', 0, true],
  ['2026-03-02', 2, '2026-03-03T12:00', 5, true],
  ['2026-03-02', 5, '2026-03-31T12:00', 9, false],
  ['2026-03-02', 5, '2026-04-01T00:00', 0, true],
  ['2026-03-02', 5, '2027-03-10T12:00', 5, false],
])(
  'payback closed on %s at %i payments, seen on %s at %i: %s',
  (closedOn, countThen, now, count, isVisible) => {
    expect(isPaybackVisible(count, now, getPaybackHiding(countThen, `${closedOn}T15:00`))).toBe(isVisible);
  },
);

test.each([
  ['', false, false],
  ['2024-05-01T00:00:00', false, true],
  ['2024-05-01T00:00:01', true, true],
  ['2024-06-15T00:00:00', true, false],
  ['2024-06-30T23:59:58', true, false],
  ['2024-06-30T23:59:59', false, false],
])('at "%s" the deposit campaign runs: %s, the balance offer: %s', (time, deposit, balance) => {
  expect([depositCampaignHasTime(time), isCompanyBalanceOfferActive(time)]).toEqual([deposit, balance]);
});

test.each([
  ['2023-11-20', false, true],
  ['2023-11-20', true, false],
  ['2023-12-02', true, true],
  ['2024-01-01', false, false],
])(
  'on %s, shown before: %s, the payback advertisement is due: %s',
  (day, paybackAdvertisementShown, isDue) => {
    const marks = { paybackAdvertisementShown, nextPaybackAdvertisementCheckDate: '2023-12-01T00:00:00Z' };
    expect(isPaybackAdvertisementDue(marks, new Date(`${day}T00:00`).getTime())).toBe(isDue);
  },
);

// Compared as text, '9.5' would beat '10'. '10' and '10.0' are the same number, and toBe tells the
// two objects apart by identity.
test('campaign rates are compared as numbers, and the later of equals wins', () => {
  const campaigns = [{ percentage: '10' }, { percentage: '10.0' }, { percentage: '9.5' }];
  expect(getHighestDepositCampaign(campaigns)).toBe(campaigns[1]);
});
