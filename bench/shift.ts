// Whether anything moves once it is shown, on a slow phone.
import { median, openHome, type Sites } from './measure.ts';
import { openTab } from './screens.ts';
import { READING, slowDown } from './slow.ts';
import { atMost, type Row } from './table.ts';

/** Runs in the page. As browsers count it: what follows a press at once is its effect. */
const watchShifts = () => {
  window.layoutShift = 0;
  new PerformanceObserver((list) => {
    if (!document.querySelector('[data-testid="home-screen"]')) return;
    for (const entry of list.getEntries()) {
      const { value, hadRecentInput } = Object(entry);
      if (!hadRecentInput) window.layoutShift += value;
    }
  }).observe({ type: 'layout-shift' });
};

const measureVisit = async (sites: Sites) => {
  const page = await openHome(sites, {
    prepare: async (opened) => {
      await slowDown(opened);
      await opened.addInitScript(watchShifts);
    },
  });
  await page.waitForTimeout(READING);
  for (const name of ['Payments', 'Cards', 'Loans', 'Saving', 'Home'] as const) {
    await openTab(page, name);
    await page.waitForTimeout(READING);
  }
  const shift = await page.evaluate(() => window.layoutShift);
  await page.context().close();
  return shift;
};

export const measureShift = async (sites: Sites): Promise<Row[]> => {
  // Nothing is timed, so the visits take place at once.
  const shifts = await Promise.all([measureVisit(sites), measureVisit(sites), measureVisit(sites)]);
  const what = 'Slow phone: layout shift on home and the tabs';
  return [atMost(0, { what, ours: 100 * median(shifts), unit: '%' })];
};

declare global {
  interface Window {
    layoutShift: number;
  }
}
