// What a person can read and reach on the page. Testing Library's role queries compute the style of every element,
// which takes seconds over the whole application; these walk the tree once.
import { renderToStaticMarkup } from 'react-dom/server';
import { StyleSheet, View } from 'react-native';

export type Match = string | RegExp;

const { hidden } = StyleSheet.create({ hidden: { display: 'none' } });
/** The atomic class that React Native for Web generates for `display: none`. */
const hiddenClass = renderToStaticMarkup(<View style={hidden} />).match(/([\w-]+)"/)?.[1] ?? '';

const roles = [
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
];
const CONTROL = [
  'button',
  'a[href]',
  'input',
  'textarea',
  'select',
  ...roles.map((role) => `[role="${role}"]`),
].join();

/** Tells a covered screen or tab from a decoration, which is hidden from screen readers only. */
const isCoveredScreen = (element: Element) =>
  element.getAttribute('aria-hidden') === 'true' &&
  element.querySelector(`${CONTROL},[role="heading"]`) !== null;

const isHidden = (element: HTMLElement) =>
  element.hidden ||
  element.matches('style,script,dialog:not([open])') ||
  element.classList.contains(hiddenClass) ||
  /display: none|visibility: hidden/.test(element.getAttribute('style') ?? '') ||
  isCoveredScreen(element);

const visibleElements = (root: Element = document.body, found: HTMLElement[] = []) => {
  for (const child of root.children) {
    if (!(child instanceof HTMLElement) || isHidden(child)) continue;
    found.push(child);
    visibleElements(child, found);
  }
  return found;
};

const normalize = (text: string | null) => (text ?? '').replace(/\s+/g, ' ').trim();

export const matches = (text: string, match: Match) =>
  typeof match === 'string' ? text === normalize(match) : match.test(text);

const hasOwnText = ({ childNodes }: Element) =>
  [...childNodes].some(({ nodeType, textContent }) => nodeType === Node.TEXT_NODE && textContent?.trim());

const textsOf = (elements: Element[]) =>
  elements.filter(hasOwnText).map(({ textContent }) => normalize(textContent));

/** The visible texts in reading order, of the page or of one element. */
export const texts = (root: Element = document.body) => textsOf([root, ...visibleElements(root)]);

export const findTexts = (match: Match) =>
  visibleElements().filter(
    (element) => hasOwnText(element) && matches(normalize(element.textContent), match),
  );

const nameOf = (control: HTMLElement) => {
  const labels = control.getAttribute('aria-labelledby')?.split(' ') ?? [];
  return normalize(
    control.getAttribute('aria-label') ||
      labels.map((id) => document.getElementById(id)?.textContent).join(' ') ||
      texts(control.closest('label') ?? control).join(' ') ||
      control.getAttribute('placeholder'),
  );
};

/** Not behind a modal, one of the phone's own dialogs, or the cover of what has just opened by itself. */
const isInFront = (element: Element) => {
  const systemDialog = [...document.querySelectorAll('dialog[open]')].at(-1);
  if (systemDialog) return systemDialog.contains(element);
  return !element.closest('[inert]') && !document.querySelector('[data-covers-page]');
};

export const textsInFront = () => textsOf(visibleElements().filter(isInFront));

export const isDisabled = (element: Element) => element.closest('[disabled],[aria-disabled="true"]') !== null;

const controls = () => visibleElements().filter((element) => element.matches(CONTROL) && isInFront(element));

/** The controls in front with that name or, failing that, with that text among theirs. */
export const findControls = (match: Match) => {
  const named = controls().filter((control) => matches(nameOf(control), match));
  if (named.length > 0) return named;
  return findTexts(match)
    .flatMap((text) => text.closest<HTMLElement>(`${CONTROL},[tabindex="0"]`) ?? [])
    .filter(isInFront);
};

export const findFields = (match: Match) =>
  controls()
    .filter((control) => control instanceof HTMLInputElement || control instanceof HTMLTextAreaElement)
    .filter((field) => matches(nameOf(field), match) || matches(field.placeholder, match));

export const describePage = () => {
  const names = controls().map((control) => nameOf(control) + (isDisabled(control) ? ' (disabled)' : ''));
  return `Texts: ${texts().join(' | ')}\n\nControls: ${names.join(' | ')}`;
};
