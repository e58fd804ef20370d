// Makes the README's strip of screenshots from the built application.
import { DOUBLE_TAP, dismissAnnouncements, signIn, startPhone } from '../e2e/phone.ts';
import { ensureChromium } from './chromium.ts';

const KADRI = '48704152716';
const [WIDTH, HEIGHT, GAP] = [375, 812, 24];

await ensureChromium();
const phone = await startPhone();
const page = await phone.open({ width: WIDTH, height: HEIGHT });
const pictures: Buffer[] = [];

/**
 * Takes the first visible match, then pauses for DOUBLE_TAP, so that the next press comes at least
 * that much later.
 */
const press = async (role: 'button' | 'tab', name: string | RegExp) => {
  await page.getByRole(role, { name }).filter({ visible: true }).first().click();
  await page.waitForTimeout(DOUBLE_TAP);
};

/**
 * The colour scheme changes first, so that the waiting covers the redrawing too. `text` has to be
 * something that the screen before doesn't show, or the picture could be of that one.
 */
const capture = async (text: string, colorScheme: 'light' | 'dark') => {
  await page.emulateMedia({ colorScheme });
  await page.getByText(text).filter({ visible: true }).first().waitFor();
  // Moves the pointer off what was just clicked, which could otherwise be drawn as hovered.
  await page.mouse.move(0, 0);
  await page.waitForTimeout(1000);
  pictures.push(await page.screenshot());
};

await dismissAnnouncements(page);
await signIn(page, KADRI);
await capture('Last transactions', 'light');
await press('tab', 'Cards');
await capture('Valid thru', 'dark');
await press('tab', 'Loans');
await capture('Home loan', 'light');
await press('tab', 'Saving');
await capture('Deposits total', 'dark');

await press('tab', 'Home');
await press('button', /^Payment$/);
await press('button', /Marko Kivisild EE/);
await page.getByLabel('Amount', { exact: true }).fill('42,50');
await capture('Available funds', 'light');

/**
 * Embedded as data, the pictures need no server once the page has left the application.
 */
const images = pictures.map((picture) => `<img src="data:image/png;base64,${picture.toString('base64')}">`);
await page.goto('about:blank');
// Each picture brings a gap, and the last one's is taken off: five make 5 × (375 + 24) − 24 = 1971
// wide.
await page.setViewportSize({ width: pictures.length * (WIDTH + GAP) - GAP, height: HEIGHT });
await page.setContent(`<style>
  body { display: flex; gap: ${GAP}px; margin: 0; }
  img { border-radius: 32px; outline: 1px solid #8884; outline-offset: -1px; }
</style>${images.join('')}`);
// Without the page's white background, the gaps and the rounded corners stay transparent.
await page.screenshot({ path: 'docs/screenshots.png', omitBackground: true });
await page.context().close();
phone.stop();
