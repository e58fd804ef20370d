// What a customer with a screen reader and a keyboard is told: the control that has the focus, and what is announced.
import type { Page } from 'playwright-core';

type Match = string | RegExp;

/** More presses than any screen has controls. */
const MOST_STEPS = 60;

const isMatch = (text: string, match: Match) =>
  typeof match === 'string' ? text.includes(match) : match.test(text);

/** Collects what changes in live regions. Of new ones that bring their text, only an alert is sure to be said. */
const collectAnnouncements = () => {
  const TIME_TO_FIND = 50;
  const said: string[] = [];
  Object.assign(window, { said });
  const regions = '[role=alert], [role=status], [aria-live=polite], [aria-live=assertive]';
  const foundAt = new Map<Element, number>();
  for (const region of document.querySelectorAll(regions)) foundAt.set(region, 0);
  const hear = (region: Element) => {
    const now = performance.now();
    const found = foundAt.get(region) ?? now;
    foundAt.set(region, found);
    if (region.role !== 'alert' && now - found < TIME_TO_FIND) return;
    const text = region.textContent
      ?.replace(/\u2060/g, '')
      .replace(/\s+/g, ' ')
      .trim();
    if (text && text !== said.at(-1)) said.push(text);
  };
  new MutationObserver((changes) => {
    const changed = new Set<Element | null | undefined>();
    for (const { target, addedNodes } of changes) {
      const element = target instanceof Element ? target : target.parentElement;
      changed.add(element?.closest(regions));
      for (const added of addedNodes)
        if (added instanceof Element)
          for (const region of [added, ...added.querySelectorAll(regions)])
            if (region.matches(regions)) changed.add(region);
    }
    for (const region of changed) if (region) hear(region);
  }).observe(document, { subtree: true, childList: true, characterData: true });
};

export const startScreenReader = async (page: Page) => {
  const browser = await page.context().newCDPSession(page);
  await page.evaluate(collectAnnouncements);

  /** The focused control's role, name, state and description, such as `textbox "Amount" invalid: Required`. */
  const focus = async () => {
    const { result } = await browser.send('Runtime.evaluate', { expression: 'document.activeElement' });
    const { nodes } = await browser.send('Accessibility.getPartialAXTree', {
      objectId: result.objectId,
      fetchRelatives: false,
    });
    const [node] = nodes;
    const state = (node?.properties ?? [])
      .filter(
        ({ name, value }) =>
          ['checked', 'selected', 'invalid', 'disabled'].includes(name) &&
          !/^false$/.test(String(value.value)),
      )
      .map(({ name }) => name);
    return [
      `${node?.role?.value} "${String(node?.name?.value ?? '')
        .replace(/\u2060/g, '')
        .replace(/\s+/g, ' ')
        .trim()}"`,
      ...state,
      ...(node?.description?.value ? [`(${node.description.value})`] : []),
    ].join(' ');
  };

  const waitFor = async <Found>(find: () => Promise<Found | undefined>, failure: () => Promise<string>) => {
    for (const end = Date.now() + 30_000; Date.now() < end; ) {
      const found = await find();
      if (found !== undefined) return found;
      await page.waitForTimeout(50);
    }
    throw new Error(await failure());
  };

  return {
    focus,
    /** Waits until the focus is on a control. */
    hear: (match: Match) =>
      waitFor(
        async () => ((text) => (isMatch(text, match) ? text : undefined))(await focus()),
        async () => `The focus is on ${await focus()}, not on ${match}`,
      ),
    /** Waits for an announcement. */
    hearSaid: (match: Match) => {
      const said = () => page.evaluate<string[]>('window.said');
      return waitFor(
        async () => (await said()).find((text) => isMatch(text, match)),
        async () => `Not said: ${match}, but: ${(await said()).join(' | ')}`,
      );
    },
    /** Goes on with the Tab key until a control, which may still be loading, has the focus. */
    tabTo: (match: Match) => {
      let passed: string[] = [];
      const goRound = async () => {
        passed = [];
        while (passed.length < MOST_STEPS) {
          await page.keyboard.press('Tab');
          const text = await focus();
          if (isMatch(text, match)) return text;
          passed.push(text);
        }
        return undefined;
      };
      return waitFor(goRound, async () => `The Tab key doesn't reach ${match}, but: ${passed.join(', ')}`);
    },
  };
};
