// A tap on a push message about an incoming payment opens its account, whatever state the application is in.
import type { Page } from 'playwright-core';
import { test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

const ways = {
  open: async () => undefined,
  'in the background': (page: Page) => page.evaluate(() => window.phone.home()),
  closed: async (page: Page) => {
    await Promise.all([page.waitForEvent('load'), page.evaluate(() => window.phone.close())]);
  },
};

test('tapping a push notification opens its account', async () => {
  const { page, press, event } = await openApp();
  for (const [state, leave] of Object.entries(ways)) {
    await leave(page);
    await event('incoming-payment');
    await press(/Money has arrived/);
    if (state === 'closed') await press('Log in with Smart-ID');
    const statement = page.getByText('Igapäevane (EUR)');
    // The second sign-in offers biometrics again, before the message's turn if the machine is busy.
    const offer = page.getByRole('button', { name: 'No thanks' });
    await statement.or(offer).first().waitFor();
    if (await offer.isVisible()) await press(offer);
    await statement.waitFor();
    await press('Back');
    await statement.waitFor({ state: 'hidden' });
  }
});
