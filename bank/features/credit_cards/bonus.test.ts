// @vitest-environment node

import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';
import { DAY } from '../../server/values.ts';

test('bonus money expires on the day that was named for it', async () => {
  let time = Date.parse('2026-03-08T10:00:00Z');
  const bank = createBank({ now: () => time });
  const { personalCode } = bank.world.cast.kadri.person;
  // Signs in anew for each reading, so that no token has to last the forty days.
  const readBonus = async () => {
    const request = new Request('http://bank/ib/graphql', {
      method: 'POST',
      headers: { authorization: `Bearer ${bank.signIn(personalCode).accessToken}` },
      body: JSON.stringify({ query: '{ getBonusPoints { bonusBalance expiringAmount expireDate } }' }),
    });
    return (await (await bank.fetch(request)).json()).data.getBonusPoints;
  };
  // Forty days after 8 March is 17 April, which begins at 21:00 UTC on the 16th in Estonian summer
  // time.
  const bonus = { bonusBalance: 17.85, expiringAmount: 2.4, expireDate: '2026-04-16T21:00:00.000Z' };
  expect(await readBonus()).toEqual(bonus);
  time += 40 * DAY;
  // The last day itself still counts. A day later the balance is 17.85 − 2.40 = 15.45.
  expect(await readBonus()).toEqual(bonus);
  time += DAY;
  expect(await readBonus()).toMatchObject({ bonusBalance: 15.45, expiringAmount: 0 });
});
