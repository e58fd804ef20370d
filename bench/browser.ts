/*
 * Starts Chromium from the path that ensureChromium gives and hands it to the caller, who has to
 * close it; any product but the headless shell ends the whole process with exit code 1.
 */
import { chromium } from 'playwright-core';
import { ensureChromium } from '../scripts/chromium.ts';

/** Only the headless shell, for whose figures the limits are. */
export const launchBrowser = async () => {
  const browser = await chromium.launch({ executablePath: await ensureChromium(), args: ['--no-sandbox'] });
  const { product } = await (await browser.newBrowserCDPSession()).send('Browser.getVersion');
  if (product.startsWith('HeadlessChrome')) return browser;
  console.error(
    `The limits are for Chromium's headless shell, and this is ${product}: install the shell, or name its path in CHROMIUM.`,
  );
  process.exit(1);
};
