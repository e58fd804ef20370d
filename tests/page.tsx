// What a person can read and reach on the page. Testing Library's role queries compute the style of every element,
// which takes seconds over the whole application; these walk the tree once.
import { PropertySymbol } from 'happy-dom';
import ArrowDownLeftIcon from 'lucide/dist/esm/icons/arrow-down-left.mjs';
import ArrowUpRightIcon from 'lucide/dist/esm/icons/arrow-up-right.mjs';
import { renderToStaticMarkup } from 'react-dom/server';
import { StyleSheet, View } from 'react-native';
import type { IconSource } from '@/ui/icons/Icon';

export type Match = string | RegExp;

const { hidden } = StyleSheet.create({ hidden: { display: 'none' } });
/** The atomic class that React Native for Web generates for `display: none`. */
const hiddenClass = renderToStaticMarkup(<View style={hidden} />).match(/([\w-]+)"/)?.[1] ?? '';

const controlTags = new Set(['button', 'input', 'textarea', 'select']);
const controlRoles = new Set([
  'button',
  'tab',
  'link',
  'switch',
  'checkbox',
  'radio',
  'menuitem',
  'option',
  'combobox',
  'slider',
]);

const isControl = (element: Element) =>
  controlTags.has(element.localName) ||
  controlRoles.has(element.getAttribute('role') ?? '') ||
  (element.localName === 'a' && element.hasAttribute('href'));

declare global {
  interface Node {
    [PropertySymbol.nodeArray]: Node[];
  }
}

/** The simulated browser is slow to iterate over its own collections. */
const childrenOf = (parent: Node) => parent[PropertySymbol.nodeArray];

const contains = (parent: Node, isMatch: (element: Element) => boolean): boolean =>
  childrenOf(parent).some(
    (child) => child instanceof Element && (isMatch(child) || contains(child, isMatch)),
  );

/** Tells a covered screen or tab from a decoration, which is hidden from screen readers only. */
const isCoveredScreen = (element: Element) =>
  element.getAttribute('aria-hidden') === 'true' &&
  contains(element, (child) => isControl(child) || child.getAttribute('role') === 'heading');

/** The simulated browser writes the whole attribute anew each time. */
const styleOf = (element: Element) => element.getAttribute('style') ?? '';

const isDisplayed = (element: Element, style = styleOf(element)) =>
  !style.includes('display: none') && !` ${element.className} `.includes(` ${hiddenClass} `);

const isHidden = (element: HTMLElement) => {
  const style = styleOf(element);
  return (
    element.hidden ||
    ['style', 'script'].includes(element.localName) ||
    (element.localName === 'dialog' && !element.hasAttribute('open')) ||
    !isDisplayed(element, style) ||
    style.includes('visibility: hidden') ||
    isCoveredScreen(element)
  );
};

// The simulated browser's own computes the whole style of each ancestor.
Element.prototype.checkVisibility = function () {
  let element: Element | null = this;
  while (element && isDisplayed(element)) element = element.parentElement;
  return this.isConnected && !element;
};

const elementsIn = (
  root: Element,
  isSkipped = (_: HTMLElement): unknown => false,
  found: HTMLElement[] = [],
) => {
  for (const child of childrenOf(root)) {
    if (!(child instanceof HTMLElement) || isSkipped(child)) continue;
    found.push(child);
    elementsIn(child, isSkipped, found);
  }
  return found;
};

const visibleElements = (root: Element) => elementsIn(root, isHidden);

/**
 * Those not behind a modal, one of the phone's own dialogs, or the cover of a screen that opens by itself.
 */
const elementsInFront = () => {
  // Both are children of the body. A selector would be matched against every element.
  const windows = childrenOf(document.body).filter((child) => child instanceof HTMLElement);
  const systemDialog = windows.findLast((child) => child.matches('dialog[open]'));
  if (systemDialog) return visibleElements(systemDialog);
  if (windows.some((child) => child.matches('[data-covers-page]'))) return [];
  return elementsIn(document.body, (element) => element.hasAttribute('inert') || isHidden(element));
};

/** Without the invisible joiners that keep a word on one line, and the spaces that group an account number. */
const normalize = (text: string | null) =>
  (text ?? '')
    .replaceAll('\u2060', '')
    .replace(/\b[A-Z]{2}\d\d(\u00a0\w{1,4})+/g, (number) => number.replaceAll('\u00a0', ''))
    .replace(/\s+/g, ' ')
    .trim();

export const matches = (text: string, match: Match) =>
  typeof match === 'string' ? text === normalize(match) : match.test(text);

const hasOwnText = (element: Element) =>
  childrenOf(element).some((child) => child instanceof Text && child.data.trim());

const textsOf = (elements: Element[]) =>
  elements.filter(hasOwnText).map(({ textContent }) => normalize(textContent));

/** The visible texts in reading order, of the page or of one element. */
export const texts = (root: Element = document.body) => textsOf([root, ...visibleElements(root)]);

const withText = (elements: HTMLElement[], match: Match) =>
  elements.filter((element) => hasOwnText(element) && matches(normalize(element.textContent), match));

const isVisible = (element: HTMLElement): boolean =>
  element === document.body ||
  (!isHidden(element) && element.parentElement !== null && isVisible(element.parentElement));

/** Few elements have the text, so only theirs is the visibility computed. */
export const findTexts = (match: Match) => withText(elementsIn(document.body), match).filter(isVisible);

export const nameOf = (control: HTMLElement) => {
  const labels = control.getAttribute('aria-labelledby')?.split(' ') ?? [];
  return normalize(
    control.getAttribute('aria-label') ||
      labels.map((id) => document.getElementById(id)?.textContent).join(' ') ||
      texts(control.closest('label') ?? control).join(' ') ||
      control.getAttribute('placeholder'),
  );
};

export const textsInFront = () => textsOf(elementsInFront());

export const isChecked = (element: Element) =>
  element.matches('[aria-checked="true"],[aria-selected="true"],[aria-pressed="true"]') ||
  (element instanceof HTMLInputElement && element.checked);

const linesOf = (icon: IconSource) => icon.map(([, { d }]) => d).join();

/** Nothing but these says which way money went. */
const arrows = new Map([
  [linesOf(ArrowDownLeftIcon), '↙'],
  [linesOf(ArrowUpRightIcon), '↗'],
]);

const arrowsIn = (element: Element) =>
  childrenOf(element).flatMap((child) => {
    const isDrawing = child instanceof Element && child.localName === 'svg';
    const lines = isDrawing && Array.from(child.children, (line) => line.getAttribute('d')).join();
    return (lines && arrows.get(lines)) || [];
  });

const contentOf = (elements: HTMLElement[]) =>
  elements.flatMap((element) => [
    ...(isChecked(element) ? ['✓'] : []),
    ...arrowsIn(element),
    ...textsOf([element]),
  ]);

/** The visible texts in reading order, with "✓" before whatever is ticked, and the arrows of payments. */
export const content = () => contentOf(visibleElements(document.body));
export const contentInFront = () => contentOf(elementsInFront());

export const isDisabled = (element: Element) => element.closest('[disabled],[aria-disabled="true"]') !== null;

/** Whether a control turns its loader, also behind a message. */
export const isBusy = () =>
  visibleElements(document.body).some((element) => element.getAttribute('aria-busy') === 'true');

const controls = () => elementsInFront().filter(isControl);

/** The control that has the text. One without a role is known by the Tab key's reaching it. */
const controlAround = (text: HTMLElement) => {
  let element: HTMLElement | null = text;
  while (element && !isControl(element) && element.getAttribute('tabindex') !== '0')
    element = element.parentElement;
  return element ?? [];
};

/** The controls in front with that name or, failing that, with that text among theirs. */
export const findControls = (match: Match) => {
  const elements = elementsInFront();
  const named = elements.filter((element) => isControl(element) && matches(nameOf(element), match));
  return named.length > 0 ? named : withText(elements, match).flatMap(controlAround);
};

export const findFields = (match: Match) =>
  controls()
    .filter((control) => control instanceof HTMLInputElement || control instanceof HTMLTextAreaElement)
    .filter((field) => matches(nameOf(field), match) || matches(field.placeholder, match));

export const describePage = () => {
  const names = controls().map((control) => nameOf(control) + (isDisabled(control) ? ' (disabled)' : ''));
  return `Texts: ${texts().join(' | ')}\n\nControls: ${names.join(' | ')}`;
};

/** What can be read, has been typed and can be pressed, and what is loading. */
export const stateInFront = () => [
  `Loaders: ${elementsInFront().filter((element) => element.getAttribute('role') === 'progressbar').length}`,
  ...contentInFront(),
  ...findFields(/(?:)/).map((field) => `${nameOf(field)}: ${field.value}`),
  ...controls().map((control) => {
    const isHeldUp = isDisabled(control) || control.getAttribute('aria-busy') === 'true';
    return `${nameOf(control)}${isHeldUp ? ' (held up)' : ''}`;
  }),
];
