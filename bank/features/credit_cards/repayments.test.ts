// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import { DAY } from '../../server/values.ts';
import { asSelf } from '../cards/cardAccess.ts';
import { toCreditCardDetails } from '../cards/cardRecords.ts';
import { cardsOf } from '../cards/cards.ts';
import { creditTermsOf } from '../cards/creditLine.ts';
import { settle } from '../settlement.ts';

// The card starts at -56.40. Taking 53.15 leaves -3.25, and so does taking 33.15 after 20.00 was
// repaid. If the account lacks the money, the balance stays and 53.15 becomes debt.
test.each([
  // 3,25 has been used since the month began.
  [
    'is taken from the linked account on its day, once',
    { repaid: 0, lacks: false, due: '53.15', balance: -3_25, debt: 0 },
  ],
  [
    'is less what has been repaid since',
    { repaid: 20_00, lacks: false, due: '33.15', balance: -3_25, debt: 0 },
  ],
  [
    'becomes a debt when the account lacks it',
    { repaid: 0, lacks: true, due: '53.15', balance: -56_40, debt: 53_15 },
  ],
])('what is due on a credit card %s', async (_, { repaid, lacks, due, balance, debt }) => {
  // Three steps of a day lead to 9, 10 and 11 March, past the repayment day of 10 that
  // seedCampaigns sets.
  let time = Date.parse('2026-03-08T10:00:00Z');
  const bank = createBank({ now: () => time });
  const { cast, ledger } = bank.world;
  const card = cardsOf(cast.kadri.customer).find(({ kind }) => kind === 'CREDIT');
  if (!card?.credit) throw new Error('Kadri has no credit card');
  const { credit } = card;
  const viewer = asSelf({ world: bank.world, person: cast.kadri.person });
  const shownAsDue = () => toCreditCardDetails(card, viewer).loanRepaymentAmountDue?.value;
  const from = cast.kadri.accounts.everyday;
  if (repaid) ledger.transfer({ from, to: credit, cents: repaid });
  // Takes out everything usable, so that the repayment day finds nothing to collect.
  if (lacks) ledger.transfer({ from, to: { name: 'Autopood' }, cents: balanceOf(from).usable });

  expect(shownAsDue()).toBe(due);
  for (let day = 0; day < 3; day++) {
    time += DAY;
    await bank.fetch(new Request('http://bank/demo'));
    // A second request on the same day must not take the repayment again.
    await bank.fetch(new Request('http://bank/demo'));
  }

  // Holds in the third case as well: the unpaid 53.15 has moved to debt and is no longer part of
  // this amount.
  expect(shownAsDue()).toBe('3.25');
  expect(balanceOf(credit).balance).toBe(balance);
  expect(creditTermsOf(credit).debt).toBe(debt);
});

test('what has been used is overdue once, however many repayment days find the account empty', async () => {
  let time = Date.parse('2026-03-08T10:00:00Z');
  const { people, world, fetch } = createBank({ now: () => time });
  const joosep = people.find(({ firstName }) => firstName === 'Joosep');
  // The defaults let a missing person or card reach the check below instead of failing on the
  // destructuring.
  const [{ credit, account } = {}] = joosep?.roles.flatMap(({ customer }) => cardsOf(customer)) ?? [];
  if (!credit || !account) throw new Error('Joosep has no credit card');
  world.ledger.transfer({ from: account, to: { name: 'Autopood' }, cents: balanceOf(account).usable });
  const used = -balanceOf(credit).balance;

  // Steps of 31 days lead to 8 April, 9 May, 9 June and 10 July, so one repayment day after
  // another passes while the account is empty.
  for (let month = 0; month < 4; month++) {
    time += 31 * DAY;
    await fetch(new Request('http://bank/demo'));
  }
  // If each of those days added the same money again, the debt would be larger than the credit
  // used.
  expect(creditTermsOf(credit).debt).toBe(used);

  world.ledger.receive({ to: account, from: { name: 'Tööandja' }, cents: 1000_00 });
  // The clock has not moved since the last request, so it is the arrival of money that lets the
  // debt be collected.
  settle(world);
  expect([balanceOf(credit).balance, balanceOf(account).balance]).toEqual([0, 1000_00 - used]);
});
