/*
 * Drives `useMissing` through two small forms, one with a reason of its own and one with a
 * required field. The presses go through `guard`, and what `at` returns is read from the screen.
 * Together they fix when a reason appears, when it goes and when it must stay away.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { Text } from '@/ui/text/Text';
import { FormField } from './FormField';
import { useMissing } from './useMissing';

const Selection = () => {
  const [selected, setSelected] = useState(false);
  // Gives the text while nothing is selected and `false` afterwards, which the hook counts as not
  // missing.
  const missing = useMissing({ selection: !selected && 'Select a payment' });
  return (
    <>
      <Text onPress={() => setSelected(true)}>Select</Text>
      <Text onPress={missing.guard(() => setSelected(false))}>Confirm</Text>
      <Text role="alert">{missing.at('selection').error}</Text>
    </>
  );
};

// The second "Confirm" runs the action, which clears the selection. The reason is back from then
// on, but choosing a payment had reset what was asked, so it stays unsaid until the next press.
test('what is missing is said on a press, and not again once the form has done its work', () => {
  render(<Selection />);
  const said = ['Confirm', 'Select', 'Confirm', 'Confirm'].map((button) => {
    fireEvent.click(screen.getByText(button));
    return screen.getByRole('alert').textContent;
  });
  expect(said).toEqual(['Select a payment', '', '', 'Select a payment']);
});

const Code = () => {
  const [code, setCode] = useState('');
  // An empty code gives `true`, one or two characters give 'Too short', and three or more give
  // `false`.
  const missing = useMissing({ code: code === '' || (code.length < 3 && 'Too short') });
  return (
    <>
      <FormField {...missing.at('code')} label="Code" value={code} onChange={setCode} />
      <Text onPress={missing.guard(() => {})}>Next</Text>
    </>
  );
};

// After the first press the hook remembers `true` for the field. Typing '1' turns the reason into
// a text, which is held back until the second press remembers that text instead.
test('whoever begins to fill an empty field is not told that it is wrong before the next press', () => {
  render(<Code />);
  fireEvent.click(screen.getByText('Next'));
  screen.getByText('This field is required.');
  fireEvent.change(screen.getByLabelText('Code'), { target: { value: '1' } });
  expect(screen.queryByText('Too short')).toBeNull();
  fireEvent.click(screen.getByText('Next'));
  screen.getByText('Too short');
});
