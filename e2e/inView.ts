import type { Locator } from 'playwright-core';

/** Whether the eye finds its middle: in the window, and under nothing else. */
export const isInView = (text: Locator) =>
  text.first().evaluate((element) => {
    const { x, y, width, height } = element.getBoundingClientRect();
    const found = document.elementFromPoint(x + width / 2, y + height / 2);
    // Between two words of a paragraph lies the paragraph.
    return element.contains(found) || element.parentElement === found;
  });
