import { notSee, openApp, press, see, type } from '@tests/app';
import { expect, test } from 'vitest';

const rename = async (name: string) => {
  await press(/Change account name/);
  await type('Account name', name);
  await press('Confirm');
};

test('a renamed account has its new name here and on the home screen', async () => {
  const { bank } = await openApp({ as: 'Kadri', route: ['AccountDetails'] });

  await rename('Household');

  await see('Household');
  expect(bank.sent('modifyAccountName')).toMatchObject([
    { modifyAccountNameInput: { accountNumber: 'EE889000000010024417', accountName: 'Household' } },
  ]);
  await press('Back');
  await see('Last transactions');
  await see('Household');
  await notSee('Igapäevane');
});

test('a refused rename keeps the old name, and can be tried again', async () => {
  const { bank } = await openApp({ as: 'Kadri', route: ['AccountDetails'] });
  bank.answer('modifyAccountName', { modifyAccountName: false }, { once: true });

  await rename('Household');

  await see('Technical error');
  await see('Igapäevane');
  await rename('Household');
  await see('Household');
});
