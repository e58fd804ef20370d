// Scans a page with axe, in both themes.
import axe, { type RunOnly } from 'axe-core';
import type { Page } from 'playwright-core';

type Theme = 'light' | 'dark';

/** The dark theme differs in its colours alone. */
const rules: Record<Theme, RunOnly> = {
  light: { type: 'tag', values: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'] },
  dark: { type: 'rule', values: ['color-contrast', 'link-in-text-block'] },
};

/** Waits for every finite animation to end. In a hidden tab, none does. */
const settle = (page: Page) =>
  page.evaluate(async () => {
    await new Promise(requestAnimationFrame);
    const animations = document
      .getAnimations()
      .filter(
        ({ effect }) =>
          effect instanceof KeyframeEffect &&
          effect.target?.checkVisibility() &&
          effect.getComputedTiming().endTime !== Infinity,
      );
    await Promise.allSettled(animations.map(({ finished }) => finished));
  });

const runAxe = async (page: Page, theme: Theme) => {
  await settle(page);
  // Only what is wrong leaves the page: axe reports each element that is right, too.
  const violations = await page.evaluate(async (runOnly) => {
    const results = await window.axe.run({ runOnly, resultTypes: ['violations'] });
    return results.violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => ({ id, html })));
  }, rules[theme]);
  return violations.map(({ id, html }) => `${id} (${theme}): ${html.slice(0, 200)}`);
};

const findViolationsIn = async (page: Page, theme: Theme) => {
  await page.emulateMedia({ colorScheme: theme });
  const violations = await runAxe(page, theme);
  // A fade that starts during a scan reads as poor contrast. A real violation is still there once it has ended.
  return violations.length > 0 ? runAxe(page, theme) : [];
};

/** One line for each accessibility violation. */
export const findViolations = async (page: Page) => {
  if (await page.evaluate(() => !('axe' in window))) await page.evaluate(axe.source);
  return [...(await findViolationsIn(page, 'light')), ...(await findViolationsIn(page, 'dark'))];
};

declare global {
  interface Window {
    axe: typeof axe;
  }
}
