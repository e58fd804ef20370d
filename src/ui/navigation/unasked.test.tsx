/*
 * Checks the queue of `openWhenFree` against a modal that the user has opened. `Page` shows each
 * open question as a modal: its button adds one directly, while `openByItself` has to wait for its
 * turn.
 */
import { act, fireEvent } from '@testing-library/react';
import { openApp, press, pressBackKey, see, texts, wait } from '@tests/app';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ModalWindow } from '@/ui/modal/ModalWindow';
import { Text } from '@/ui/text/Text';
import { openWhenFree } from './unasked';

let openByItself: (question: string) => void;

const Page = () => {
  const [questions, setQuestions] = useState<string[]>([]);
  const close = (question: string) => setQuestions((open) => open.filter((other) => other !== question));
  const show = (question: string) => setQuestions((open) => [...open, question]);
  // `show` returns undefined, not false, so the opening counts and a press pause follows.
  openByItself = (question) => openWhenFree(() => show(question));
  return (
    <>
      <PrimaryButton title="Ask" handleClick={() => show('Mine')} />
      {questions.map((question) => (
        <ModalWindow key={question} onRequestClose={() => close(question)}>
          <Text>{`${question}?`}</Text>
          <PrimaryButton title={question} handleClick={() => close(question)} />
        </ModalWindow>
      ))}
    </>
  );
};

const shown = () => texts().filter((text) => text.endsWith('?'));

test('what opens by itself waits its turn, and ignores presses for a second; what the user opens does neither', async () => {
  await openApp({ content: <Page /> });
  await press('Ask');
  act(() => {
    openByItself('Offer');
    // It has lapsed by then.
    openWhenFree(() => false);
    // Still gets its turn after the lapsed one, whose false makes the queue go straight on.
    openByItself('Reminder');
  });
  await wait(5000);
  expect(shown()).toEqual(['Mine?']);
  fireEvent.click(await see('Mine'));
  // The offer isn't there yet: the queue waits 500 ms after a decision has ended.
  expect(shown()).toEqual([]);

  await see('Offer?');
  // Neither this click nor the back key closes the offer, as it has only just opened.
  fireEvent.click(await see('Offer'));
  await pressBackKey();
  expect(shown()).toEqual(['Offer?']);
  await press('Offer');
  await see('Reminder?');
  expect(shown()).toEqual(['Reminder?']);

  await press('Reminder');
  // What the user opens can be answered at once, without a pause.
  fireEvent.click(await see('Ask'));
  fireEvent.click(await see('Mine'));
  expect(shown()).toEqual([]);
});
