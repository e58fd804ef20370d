/*
 * Blanks the total value of one option in the test bank, then expects that option to say its
 * amount is unknown and the sum of all to be absent.
 */
import { notSee, openApp, see } from '@tests/app';
import { test } from 'vitest';

test('options have no total while the value of one is unknown', async () => {
  await openApp({
    prepare: ({ bank: { world } }) => {
      const [first] = world.cast.kadri.customer.options;
      if (first) first.unitValueTotal = { value: '', currency: 'EUR' };
    },
  });
  await see('Options');
  await see('Amount unknown');
  await notSee('EUR TOTAL');
});
