// Android hands over all waiting events at once, and the screen is rendered only afterwards.
import { fireEvent, render, screen } from '@testing-library/react';
import { type ComponentType, useState } from 'react';
import { expect, test } from 'vitest';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { LimitField } from '@/features/rights/editor/LimitField';
import { AmountField } from './AmountField';
import { FormInput } from './FormInput';

/**
 * What the wrappers below have in common, so that one form and one table of cases can drive
 * different fields. Each wrapper labels its field "Amount", by which the test finds it.
 */
interface Props {
  value: string;
  onChange: (value: string) => void;
  onSubmit: () => void;
}

const Bubble = ({ value, ...props }: Props) => (
  <PaymentAmount editable amount={value} currency="EUR" {...props} />
);
/**
 * Takes no `onSubmit`, so a "Done" in a row for this field would never set `sent`.
 */
const Limit = ({ value, onChange }: Props) => (
  <LimitField label="Amount" amount={{ value, currency: 'EUR' }} onChange={onChange} ref={null} />
);
const Amount = (props: Props) => <AmountField label="Amount" currency="EUR" {...props} />;
const Name = (props: Props) => <FormInput label="Amount" {...props} />;

/**
 * Plays the parent that owns the value. `onSubmit` closes over the `value` of the last render, so
 * a field that submits before it has been rendered again sends an old text.
 */
const Form = ({ Field, initial }: { Field: ComponentType<Props>; initial: string }) => {
  const [value, setValue] = useState(initial);
  // Stays undefined until a submit, and the output then shows the live value. A submit that came
  // too early would send '', which `??` keeps, so the first case would fail with '' instead of
  // '100'.
  const [sent, setSent] = useState<string>();
  return (
    <>
      <Field value={value} onChange={setValue} onSubmit={() => setSent(value)} />
      <output aria-label="Sent">{sent ?? value}</output>
    </>
  );
};

/**
 * A text is the whole content of the field after the key, not the single character. `cursor` is
 * needed only when it isn't at the end.
 */
type Key = { text: string; cursor?: number } | 'Done' | 'leave';

/**
 * Fires the keys inside the click handler of a helper button, which batches their state updates:
 * the field handles the second key with the props it had at the first.
 */
const pressAtOnce = (field: HTMLInputElement, keys: Key[]) => {
  const press = (key: Key) => {
    if (key === 'Done') fireEvent.keyDown(field, { key: 'Enter' });
    else if (key === 'leave') fireEvent.blur(field);
    else {
      const { text, cursor = text.length } = key;
      // The cursor goes along because the web `isCursorAtEnd` compares `selectionEnd` with the
      // length: '125' with the cursor at 2 counts as typing in the middle, as 2 is not 3.
      fireEvent.change(field, { target: { value: text, selectionStart: cursor, selectionEnd: cursor } });
      fireEvent.select(field);
    }
  };
  // React renders nothing before the end of the event in which the others occur.
  render(<button type="button" aria-label="Press" onClick={() => keys.forEach(press)} />);
  // Testing Library wraps the click in `act`, so rendering and effects are done when this returns,
  // and the caller can read the outcome at once.
  fireEvent.click(screen.getByLabelText('Press'));
};

// The columns are the name, the field, the initial value, the keys, the text that the field shows
// and the value that the form has. The last two may differ: a limit that is left shows '250,00'
// while the form holds '250.00'.
test.each<[string, ComponentType<Props>, string, Key[], string, string]>([
  ['"Done" follows the last digit', Amount, '', [{ text: '10' }, { text: '100' }, 'Done'], '100', '100'],
  ['"Done" follows the last digit in the bubble', Bubble, '', [{ text: '100' }, 'Done'], '100', '100'],
  ['a digit is deleted at once', Amount, '12.00', [{ text: '12,003' }, { text: '12,00' }], '12,00', '12,00'],
  [
    'a limit is left at once',
    Limit,
    '100.00',
    [{ text: '25' }, { text: '250' }, 'leave'],
    '250,00',
    '250.00',
  ],
  ['a name is left at once', Name, 'Mari ', [{ text: 'Mart ' }, 'leave'], 'Mart', 'Mart'],
  [
    'digits are typed before the last one',
    Bubble,
    '',
    [{ text: '15' }, { text: '125', cursor: 2 }, { text: '1235', cursor: 3 }, { text: '12345', cursor: 4 }],
    '12345',
    '12345',
  ],
  [
    'digits are deleted',
    Bubble,
    '12345',
    [{ text: '12\u00a034' }, { text: '12\u00a03' }],
    '123',
    '12\u00a03',
  ],
])('%s', (_, Field, initial, keys, shown, kept) => {
  render(<Form Field={Field} initial={initial} />);
  const field = screen.getByLabelText<HTMLInputElement>('Amount');
  pressAtOnce(field, keys);
  // Both are compared at once, so a failure tells whether the field, the form or both lost a key.
  expect([field.value, screen.getByLabelText('Sent').textContent]).toEqual([shown, kept]);
});
