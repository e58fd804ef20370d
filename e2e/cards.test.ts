// A customer looks up a PIN, swipes to another card, blocks and reopens it, and changes its limits.
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

test('a card shows its PIN, is blocked and reopened, and gets a new limit', async () => {
  const { page, press, see, type, scan } = await openApp({ as: 'Kadri' });

  await press('Cards');
  await scan('Debit card *4417');
  const wallet = await page.getByRole('button', { name: 'Add to Google Wallet' }).boundingBox();
  const tabs = await page.getByRole('tablist').last().boundingBox();
  expect(wallet && wallet.y + wallet.height).toBeLessThan(tabs?.y ?? 0);
  await press('PIN');
  await press('Yes');
  await scan('4831');
  await press('Close');

  const carousel = page.getByTestId('cards-carousel');
  await carousel.hover();
  await page.mouse.wheel(300, 0);
  await see('Debit card *8126');

  await press(/^Block\s*$/);
  await press(/You can reopen the card/);
  await scan('Confirm');
  await press('Confirm');
  await scan('Card is blocked');
  await press('Open card');
  await press('Yes');
  await see('Now you can use the card again!');
  await press('Close');

  await press('Settings');
  await scan('Debit card limits');
  await press('Debit card limits');
  await press(/^Contactless payments The amount/);
  await type('Contactless payment amount', '35');
  await press('Save');
  await see(/up to 35,00\sEUR/);
  await type('Daily cash limit (EUR)', '250');
  await scan('Cash deposits in Ruvo stores');
  await press('Confirm');
  await see(/Settings have been changed/);
  await press('Close');
  await press('Back');
  await see('Purchase insurance');
  await press('Back');

  await see('Debit card *8126');
  const face = page.getByText('•••• 8126');
  const isInView = async () => {
    const { x } = (await face.boundingBox()) ?? { x: -1 };
    return x > 0 && x < 150;
  };
  await expect.poll(isInView, { message: 'the face of the focused card' }).toBe(true);
});
