// A customer lets somebody see one account; that person signs in and finds it; the customer takes it back.
import { ELIISE } from '@bank/features/rights/seed';
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a person is added, finds the profile, and is removed again', async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Kadri' });

  await press('Profile and settings');
  await press('Limits and rights');
  await scan('Currently valid');
  await press('Add new');
  await type('First name', 'Eliise');
  await type('Last name', 'Rand');
  await type('Personal identification code', ELIISE);
  await page.keyboard.press('Enter');
  await scan('Add new 1/3');
  await press('Next');
  await press(page.getByRole('group', { name: 'Tagavara' }).getByRole('button'));
  await press('Editing transactions');
  await press('Confirm');
  await type('Monthly limit', '200');
  await type('Daily limit', '20');
  await scan('Add new 2/3');
  await press('Next');
  await scan('Add new 3/3');
  await press('Next');
  await scan('Confirm');
  await press('Confirm');
  await see('The new user has been added to the internet bank agreement.');

  const eliise = await openApp({ as: 'Eliise' });
  await eliise.press('Eliise Rand');
  await eliise.press('Kadri Lepik');
  await eliise.see(/1\s700,00/);
  expect(await eliise.page.getByText('Igapäevane').count()).toBe(0);

  await press(/Eliise Rand/);
  await scan('Client data');
  await press('Cancel');
  await press('Yes');
  await press('Confirm');
  await see('The user has been removed from the internet bank agreement.');
  expect(eliise.person.roles).toHaveLength(1);
});

test("a change awaiting the bank's approval is scrolled into view under Pending", async () => {
  const { page, press, type } = await openApp({ as: 'Kadri' });

  await press('Profile and settings');
  await press('Limits and rights');
  await press(/Triinu Lepik/);
  await press('Modify');
  await press('Account limits and usage rights');
  await type('Monthly limit', '200000');
  await press('Next');
  await press('Confirm');
  await press('I understand');

  // Triinu's expanded details are taller than the screen, and come before it.
  const pending = page.getByRole('heading', { name: 'Pending' });
  await expect
    .poll(() => pending.evaluate((title) => title.getBoundingClientRect().bottom < innerHeight))
    .toBe(true);
});
