// A browser loads screens and texts on demand. When one is lost, the user is told, and it comes as soon as it can.
import { afterAll, beforeAll, test } from 'vitest';
import { stepsOn } from './journey';
import { signIn, startPhone } from './phone';

let phone: Awaited<ReturnType<typeof startPhone>>;
beforeAll(async () => {
  phone = await startPhone();
});
afterAll(() => phone?.stop());

const notice = /can’t be loaded/;

test('a lost screen and lost texts are reported, and loaded once they can be', async () => {
  const page = await phone.open();
  const { see, press } = stepsOn(page);
  await signIn(page, '48704152716');

  await page.route('**/*.js', (route) => route.abort());
  await press('Profile and settings');
  await see(notice);
  await page.unrouteAll();
  await see('Log out');

  await page.route('**/en-*.js', (route) => route.abort());
  await page.reload();
  await see(notice);
  await page.unrouteAll();
  await see(/Kadri/);
  await page.getByText(notice).waitFor({ state: 'detached' });
});
