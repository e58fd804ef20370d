// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { balanceOf } from '../../people/bookings.ts';
import { DAY, isoDate } from '../../server/values.ts';
import { loansOf } from './loans.ts';

test('a loan is paid on its day from the account, ends when it was to, and owes what the account lacked', async () => {
  let time = Date.parse('2026-03-12T10:00:00Z');
  const bank = createBank({ now: () => time });
  const { cast, ledger } = bank.world;
  const { customer, person, accounts } = cast.kadri;
  const { everyday } = accounts;
  const [loan] = loansOf(customer);
  const query = `{ getLoanList(profileCustomerNumber: "${customer.number}") { loanEndDate nextInterestChange } }`;
  const readDates = async () => {
    const request = new Request('http://bank/ib/graphql', {
      method: 'POST',
      headers: { authorization: `Bearer ${bank.signIn(person.personalCode).accessToken}` },
      body: JSON.stringify({ query }),
    });
    return (await (await bank.fetch(request)).json()).data.getLoanList;
  };
  const dates = await readDates();
  const paid = () =>
    everyday.bookings
      .filter(({ contextCode, time: at }) => contextCode === 'LOAN' && isoDate(at) >= '2026-03-12')
      .map(({ cents, time: at }) => `${isoDate(at)} ${cents}`);

  time += 5 * DAY;
  expect(await readDates()).toEqual(dates);
  expect(paid()).toEqual(['2026-03-15 -51240', '2026-03-15 -38900']);
  // 3.904% of 78 642,15 a year
  expect(loan?.balance).toBe(78_642_15 - (512_40 - 255_85));

  time += 28 * DAY;
  await readDates();
  ledger.transfer({ from: everyday, to: { name: 'Autopood' }, cents: balanceOf(everyday).usable });
  time += 2 * DAY;
  await readDates();
  expect(paid()).toHaveLength(2);
  expect(loan?.debt).toBe(512_40);
});
