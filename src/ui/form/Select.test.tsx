/*
 * Runs the picker inside a small parent that logs both callbacks to one array, so that their order
 * can be checked. Time is faked, so closing finishes only when a test moves the clock on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Select } from './Select';

fakeClock();

/**
 * The async variant also lets promises settle between timers, and act applies the resulting state
 * updates.
 */
const slideOut = () => act(() => vi.advanceTimersByTimeAsync(300));
const press = (text: string) => act(() => fireEvent.click(screen.getByText(text)));
const pressCross = () => act(() => fireEvent.click(screen.getByRole('button', { name: 'Close' })));

/**
 * Plays the parent's part of the contract: it opens the picker and sets visible to false once
 * onClosed arrives.
 */
const Form = ({ received }: { received: string[] }) => {
  const [isPicking, setIsPicking] = useState(false);
  return (
    <>
      <Pressable onPress={() => setIsPicking(true)}>
        <Text>Pick</Text>
      </Pressable>
      <Select
        title="Currency"
        options={[
          { id: 0, title: 'Euro' },
          { id: 1, title: 'Krona' },
        ]}
        selectedId={0}
        visible={isPicking}
        onSelect={({ title }) => received.push(`chosen ${title}`)}
        onClosed={() => {
          received.push('closed');
          setIsPicking(false);
        }}
      />
    </>
  );
};

test('a choice is reported once, after the picker has closed', async () => {
  const received: string[] = [];
  render(<Form received={received} />);
  press('Pick');
  screen.getByRole('radio', { name: /Euro/, checked: true });
  // The second press comes while the picker is closing and must not replace the first choice.
  press('Krona');
  press('Euro');
  expect(received).toEqual([]);
  await slideOut();
  expect(received).toEqual(['chosen Krona', 'closed']);

  // Closing without a choice must not report the previous one again.
  press('Pick');
  pressCross();
  await slideOut();
  expect(received).toEqual(['chosen Krona', 'closed', 'closed']);
});
