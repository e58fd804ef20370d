// What a person does with the application. Each step runs the clock until it can be done.
import { act, fireEvent } from '@testing-library/react';
import { until, wait } from './clock';
import { describePage, findControls, findFields, findTexts, isChecked, isDisabled, type Match } from './page';

/** In milliseconds: a person needs a moment, in which the last press's transition ends. */
const PAUSE_BETWEEN_PRESSES = 500;

type Options = {
  /** Which of several matches, in reading order; -1 is the last. */
  index?: number;
  /** How long to wait, in seconds of the fake clock. */
  within?: number;
};

const waitFor = async <Found>(failure: string, find: () => Found | undefined, within?: number) => {
  // Created before the first await, so that its stack points at the test's line.
  const error = new Error();
  const check = () => {
    const found = find();
    if (!found) throw error;
    return found;
  };
  try {
    return await until(check, within);
  } catch (thrown) {
    if (thrown !== error) throw thrown;
    const described = new Error(`${failure}\n\n${describePage()}\n`);
    described.stack = error.stack?.replace('Error', `Error: ${described.message}`);
    throw described;
  }
};

/** Waits for a text: the whole of it for a string, any part for a pattern. */
export const see = (text: Match, { index = 0, within }: Options = {}) =>
  waitFor(`"${text}" is not shown`, () => findTexts(text).at(index), within);

/** Waits until a text is gone. To show that it never came, first `see` what comes in its place. */
export const notSee = async (text: Match, { within = 2 }: Pick<Options, 'within'> = {}) => {
  await waitFor(`"${text}" is still shown`, () => findTexts(text).length === 0, within);
};

/** Waits for a button, tab, switch or other control in front, enabled or not, and returns its state. */
export const control = async (name: Match, { index = 0, within }: Options = {}) => {
  const element = await waitFor(`No control is named "${name}"`, () => findControls(name).at(index), within);
  return { element, disabled: isDisabled(element), checked: isChecked(element) };
};

const enabled = <Found extends Element>(element: Found | undefined) =>
  element && !isDisabled(element) ? element : undefined;

const focusable = 'input, textarea, button, a[href], [tabindex]';

/** Nothing is laid out here. Without this, two presses would be in one place, as in a double tap. */
let clientX = 0;

/** All that a browser reports of one press, and what it does itself: it moves the focus. */
const pressElement = (element: HTMLElement) => {
  clientX += 100;
  const down = { detail: 1, clientX, buttons: 1 };
  const up = { detail: 1, clientX };
  fireEvent.pointerDown(element, down);
  if (fireEvent.mouseDown(element, down)) {
    const next = element.closest<HTMLElement>(focusable);
    act(() =>
      next ? next.focus() : document.activeElement instanceof HTMLElement && document.activeElement.blur(),
    );
  }
  fireEvent.pointerUp(element, up);
  fireEvent.mouseUp(element, up);
  fireEvent.click(element, up);
};

/** Presses a control by its name or one of its texts, once it is visible, enabled and in front. */
export const press = async (name: Match, { index = 0, within }: Options = {}) => {
  const find = () =>
    waitFor(`"${name}" can't be pressed`, () => enabled(findControls(name).at(index)), within);
  await find();
  await wait(PAUSE_BETWEEN_PRESSES);
  pressElement(await find());
};

/** Waits for a text field, by its label or placeholder. */
export const field = (label: Match, { index = 0, within }: Options = {}) =>
  waitFor(`No field is labelled "${label}"`, () => findFields(label).at(index), within);

/** Presses a field and replaces its text, at once as a paste does. With `submit`, presses Enter after it. */
export const type = async (
  label: Match,
  text: string,
  { index = 0, within, submit }: Options & { submit?: boolean } = {},
) => {
  const editable = () => findFields(label).filter(({ readOnly }) => !readOnly);
  const input = await waitFor(`"${label}" can't be typed into`, () => enabled(editable().at(index)), within);
  pressElement(input);
  fireEvent.change(input, { target: { value: input.maxLength > 0 ? text.slice(0, input.maxLength) : text } });
  if (submit) fireEvent.keyDown(input, { key: 'Enter' });
};

/** Presses the keys of a text one by one, in whatever has the focus. "\\b" is the Backspace. */
export const pressKeys = (text: string) => {
  for (const letter of text) {
    const { activeElement } = document;
    if (!(activeElement instanceof HTMLInputElement || activeElement instanceof HTMLTextAreaElement))
      throw new Error(`"${letter}" goes nowhere: no field has the focus\n\n${describePage()}\n`);
    const { value, maxLength } = activeElement;
    const key = letter === '\b' ? 'Backspace' : letter;
    const next = letter === '\b' ? value.slice(0, -1) : value + letter;
    const isTaken = fireEvent.keyDown(activeElement, { key }) && (maxLength < 0 || next.length <= maxLength);
    if (isTaken) fireEvent.change(activeElement, { target: { value: next } });
    fireEvent.keyUp(activeElement, { key });
  }
};

/** The phone's back key. */
export const pressBackKey = async () => {
  await wait(PAUSE_BETWEEN_PRESSES);
  fireEvent.keyDown(document.body, { key: 'Escape' });
};

/** Turns the last row of adverts or cards, by the keys, until it shows the text. */
export const turnTo = async (text: Match) => {
  const { element } = await control('Position in the list', { index: -1 });
  for (let turns = 0; turns < 10 && findTexts(text).length === 0; turns++) {
    await wait(PAUSE_BETWEEN_PRESSES);
    fireEvent.keyDown(element, { key: 'ArrowRight' });
  }
  await see(text);
};

/** Swipes a row of cards or accounts to a position. The simulated browser lays nothing out, so the row gets a width. */
export const swipe = (row: HTMLElement, left: number, width = innerWidth) => {
  Object.defineProperty(row, 'offsetWidth', { value: width, configurable: true });
  row.scrollLeft = left;
  fireEvent.scroll(row);
};
