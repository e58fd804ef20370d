/*
 * Pins down how `creditUsageOf` rounds and limits the used share, and what it makes of amounts
 * that are missing. Credit cards take both amounts from the loan fields, loyalty cards from
 * contract, usage limit and own money.
 */
import { creditCard, loyaltyCard } from '@tests/cards';
import { expect, test } from 'vitest';
import { creditUsageOf } from './creditUsage';

const eur = (value: string) => ({ value, currency: 'EUR' });

// With 93 of 100 available, exactly 7 must come out: floating-point 0.07 * 100 is slightly more
// and would round up to 8. A single used cent already counts as 1.
test.for([
  ['800.00', '200.00', '600', 75],
  ['100.00', '93.00', '7', 7],
  ['800.00', '799.99', '0.01', 1],
  ['800.00', '900.00', '0', 0],
  ['800.00', '-10.00', '810', 100],
  ['0.00', '0.00', '0', 0],
  ['', '200.00', '', 0],
  ['800.00', '', '', 0],
] as const)(
  'of a limit of "%s" with "%s" available, %s is used: %i per cent',
  ([limit, available, used, percentage]) => {
    const card = creditCard({ loanMonthlyLimit: eur(limit), loanMonthlyAvailable: eur(available) });
    expect(creditUsageOf(card)).toMatchObject({ used, percentage });
  },
);

// A limit of 400.00 with 300.00 available leaves 100 used, so 25 per cent. Negative own money
// counts as 0.
test.for([
  [undefined, '0', 50],
  ['', '0', 50],
  [0, '0', 50],
  ['400.00', '0', 25],
  [undefined, '301', 0],
  [undefined, '-100', 50],
] as const)(
  'a loyalty card with the contract limit %j and %s of own money fills %i per cent',
  ([limit, own, percentage]) => {
    const card = loyaltyCard({ ownPaidBalance: eur(own) });
    card.usageLimits.monthlyLimit = eur('300.00');
    expect(creditUsageOf(card, limit).percentage).toBe(percentage);
  },
);

test('a loyalty card of whose credit the bank does not say the rest is not used up', () => {
  expect(creditUsageOf(loyaltyCard({ usageLimits: {} }))).toMatchObject({ available: '', percentage: 0 });
});
