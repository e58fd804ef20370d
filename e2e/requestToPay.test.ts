import jsQR from 'jsqr';
import type { Locator } from 'playwright-core';
import { expect, test } from 'vitest';
import { setUpJourneys } from './journey';

const openApp = setUpJourneys();

/** Decodes what is on the screen, as a camera would. */
const scanCode = async (code: Locator) => {
  // Both ways as base64: an array crosses to the page number by number, which takes seconds.
  const png = (await code.screenshot()).toString('base64');
  const { pixels, width, height } = await code.page().evaluate(async (encoded) => {
    const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${encoded}`)).blob());
    const { width, height } = picture;
    const canvas = new OffscreenCanvas(width, height).getContext('2d');
    canvas?.drawImage(picture, 0, 0);
    const bytes = canvas?.getImageData(0, 0, width, height).data ?? [];
    return { pixels: btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')), width, height };
  }, png);
  return jsQR(new Uint8ClampedArray(Buffer.from(pixels, 'base64')), width, height)?.data ?? '';
};

test('one customer requests money with a QR code, and another pays it', async () => {
  const kadri = await openApp({ as: 'Kadri' });
  await kadri.press('Payments');
  await kadri.scan('Pending payments');
  await kadri.press(/^Money request/);
  await kadri.type('Amount', '17,35');
  await kadri.type('Description', 'Teatripiletid');
  await kadri.scan('Send request');
  await kadri.press('Create QR code');
  await kadri.scan('Share');

  const link = await scanCode(kadri.page.getByTestId('qr-code'));
  await kadri.press('Share');
  await expect(kadri.page.locator('dialog[open]').innerText()).resolves.toContain(link);

  const { pathname, search } = new URL(link);
  const tiit = await openApp({ as: 'Tiit', path: pathname + search });
  await tiit.scan('Kadri Lepik');
  expect(await tiit.page.getByLabel('Amount').inputValue()).toBe('17,35');
  await tiit.press('Pay');
  await tiit.press('Confirm');
  await tiit.see('Payment made');

  const kadriLater = await openApp({ as: 'Kadri' });
  await kadriLater.see('+17,35');
});
