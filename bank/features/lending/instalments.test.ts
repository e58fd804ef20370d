// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import { DAY, isoDate } from '../../server/values.ts';
import { loansOf } from './loans.ts';

/** Kadri's bank on 12 March, with her home loan. `read` answers as on that day, or as many days later. */
const openLoan = (fields: string) => {
  // The bank reads its clock through this variable, so moving it forward is all it takes to let
  // days pass.
  let time = Date.parse('2026-03-12T10:00:00Z');
  const bank = createBank({ now: () => time });
  const { customer, person, accounts } = bank.world.cast.kadri;
  const [loan] = loansOf(customer);
  if (!loan) throw new Error('Kadri has no loan');
  const query = `{ getLoanList(profileCustomerNumber: "${customer.number}") { ${fields} } }`;
  // The days add up from one call to the next: read(5), read(28) and read(2) in turn stand on 17
  // March, 14 April and 16 April. Each call signs in anew at the moved time.
  const read = async (daysLater = 0) => {
    time += daysLater * DAY;
    const request = new Request('http://bank/ib/graphql', {
      method: 'POST',
      headers: { authorization: `Bearer ${bank.signIn(person.personalCode).accessToken}` },
      body: JSON.stringify({ query }),
    });
    return (await (await bank.fetch(request)).json()).data.getLoanList[0];
  };
  return { ledger: bank.world.ledger, customer, everyday: accounts.everyday, loan, read };
};

test('a loan is paid on its day from the euro account, ends when it was to, and takes later what that lacked', async () => {
  const { ledger, customer, everyday, loan, read } = openLoan('loanEndDate nextInterestChange');
  // Its owner wants to see another one first.
  for (const account of customer.accounts) account.isDefault = account.currency !== 'EUR';
  const dates = await read();
  const paid = () =>
    everyday.bookings
      .filter(({ contextCode, time: at }) => contextCode === 'LOAN' && isoDate(at) >= '2026-03-12')
      .map(({ cents, time: at }) => `${isoDate(at)} ${cents}`);

  // Now it is 17 March and one instalment has gone, yet the dates must be the same: the next
  // payment day moved a month on and monthsPassed rose by one, which cancel out.
  expect(await read(5)).toEqual(dates);
  expect(paid()).toEqual(['2026-03-15 -51240', '2026-03-15 -38900']);
  // 3.904% of 78 642,15 a year
  expect(loan.balance).toBe(78_642_15 - (512_40 - 255_85));

  await read(28);
  // On 14 April, the day before payment day, this empties the account, so that the April
  // instalment is asked for but finds nothing to take.
  ledger.transfer({ from: everyday, to: { name: 'Autopood' }, cents: balanceOf(everyday).usable });
  await read(2);
  expect(paid()).toHaveLength(2);
  expect(loan.debt).toBe(512_40);

  ledger.receive({ to: everyday, from: { name: 'Tööandja' }, cents: 600_00 });
  await read();
  // Loans go before leases: of the 600,00 the home loan takes its 512,40, and the lease gets the
  // remaining 87,60 of its 389,00.
  expect(paid().slice(2)).toEqual(['2026-04-16 -51240', '2026-04-16 -8760']);
  expect([loan.debt, loan.balance]).toEqual([0, 78_642_15 - (512_40 - 255_85) - (512_40 - 255_01)]);
});

test('the last instalment is what is left, and the loan ends with it', async () => {
  const { loan, read } = openLoan('loanState { value } schedule { nextPayment { totalAmount { value } } }');
  loan.balance = 600_00;
  const ofMonth = (value: string) => ({
    loanState: null,
    schedule: { nextPayment: { totalAmount: { value } } },
  });
  // Of 600,00 the first payment leaves 600,00 + 1,95 interest - 512,40 = 89,55. With 0,29 interest
  // on that, 89,84 is the last one, and a zero balance then gives state 6 and no schedule.
  expect([await read(), await read(31), await read(31)]).toEqual([
    ofMonth('512.400'),
    ofMonth('89.840'),
    { loanState: { value: 6 }, schedule: null },
  ]);
});
