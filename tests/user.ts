// What a person does with the application. Each step runs the clock until it can be done.
import { fireEvent } from '@testing-library/react';
import { until, wait } from './clock';
import { describePage, findControls, findFields, findTexts, isDisabled, type Match } from './page';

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
  const isChecked =
    element.matches('[aria-checked="true"],[aria-selected="true"],[aria-pressed="true"]') ||
    (element instanceof HTMLInputElement && element.checked);
  return { element, disabled: isDisabled(element), checked: isChecked };
};

const enabled = <Found extends Element>(element: Found | undefined) =>
  element && !isDisabled(element) ? element : undefined;

/** Presses a control by its name or one of its texts, once it is visible, enabled and in front. */
export const press = async (name: Match, { index = 0, within }: Options = {}) => {
  const find = () =>
    waitFor(`"${name}" can't be pressed`, () => enabled(findControls(name).at(index)), within);
  await find();
  await wait(PAUSE_BETWEEN_PRESSES);
  fireEvent.click(await find());
};

/** Waits for a text field, by its label or placeholder. */
export const field = (label: Match, { index = 0, within }: Options = {}) =>
  waitFor(`No field is labelled "${label}"`, () => findFields(label).at(index), within);

/** Replaces the text of a field. With `submit`, presses Enter after it. */
export const type = async (
  label: Match,
  text: string,
  { index = 0, within, submit }: Options & { submit?: boolean } = {},
) => {
  const editable = () => findFields(label).filter(({ readOnly }) => !readOnly);
  const input = await waitFor(`"${label}" can't be typed into`, () => enabled(editable().at(index)), within);
  fireEvent.change(input, { target: { value: input.maxLength > 0 ? text.slice(0, input.maxLength) : text } });
  if (submit) fireEvent.keyDown(input, { key: 'Enter' });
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
