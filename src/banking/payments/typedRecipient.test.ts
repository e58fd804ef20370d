/*
 * Replays what is typed into a recipient form, step by step, and checks the account and reference
 * number left at the end. Each result is the entered record of the next step, while the filled
 * record stays the same: withTyped compares the two to tell what was typed from what came with the
 * form.
 */
import { expect, test } from 'vitest';
import { type Recipient, withTyped } from './typedRecipient';

const marko: Recipient = { name: 'Marko Kivisild', accountNumber: 'EE38', reference: '990' };
/**
 * Beside an empty filled record, any account or reference number entered counts as typed, so a
 * later change of name keeps both.
 */
const nobody: Recipient = { name: '', accountNumber: '', reference: '' };

type Step = Partial<Recipient>;

const enter = (filled: Recipient, steps: Step[]) => {
  let entered = filled;
  // A reference number goes straight into the entered record, as withTyped takes only a name or an
  // account. A step without one keeps the current number.
  for (const { reference = entered.reference, ...typed } of steps)
    entered = withTyped({ ...entered, reference }, typed, filled);
  return entered;
};

// In "another name, and their account", Annika empties the account and the reference number. EE39
// then differs from the empty account that belongs beside her name, so it counts as typed, and
// going back to Marko doesn't bring EE38 back. An account typed as "ee 38" stays written that way,
// but is the same as EE38 and so brings back 990.
test.each<{ what: string; filled?: Recipient; steps: Step[]; account: string; reference: string }>([
  { what: 'a corrected name', steps: [{ name: 'M. KIVISILD' }], account: 'EE38', reference: '990' },
  { what: 'another name', steps: [{ name: 'Annika' }], account: '', reference: '' },
  {
    what: 'another name, and back',
    steps: [{ name: 'A' }, { name: '' }],
    account: 'EE38',
    reference: '990',
  },
  {
    what: 'another name, and their account',
    steps: [{ name: 'Annika' }, { accountNumber: 'EE39' }, { name: 'Marko' }],
    account: 'EE39',
    reference: '',
  },
  {
    what: 'one account for two, and a corrected name',
    steps: [{ name: 'Annika Reban' }, { accountNumber: 'ee 38' }, { name: 'Annika Rebane' }],
    account: 'ee 38',
    reference: '990',
  },
  {
    what: 'a corrected name, and the previous account',
    steps: [{ name: 'Marko Kivisilt' }, { accountNumber: 'EE38' }, { name: 'Marko Kivisilt OÜ' }],
    account: 'EE38',
    reference: '990',
  },
  {
    what: 'another account, and another name',
    steps: [{ accountNumber: 'EE39' }, { name: 'Annika' }],
    account: 'EE39',
    reference: '',
  },
  {
    what: 'an account that was emptied, and a corrected name',
    steps: [{ accountNumber: '' }, { name: 'Marko' }],
    account: '',
    reference: '',
  },
  {
    what: 'another account, and back',
    steps: [{ accountNumber: 'EE39' }, { accountNumber: 'ee 38' }],
    account: 'ee 38',
    reference: '990',
  },
  {
    what: 'a typed reference number, and another account',
    steps: [{ reference: '1234561' }, { accountNumber: 'EE39' }, { accountNumber: 'EE38' }],
    account: 'EE38',
    reference: '1234561',
  },
  {
    what: 'a typed reference number, and another name',
    steps: [{ reference: '1234561' }, { name: 'Annika' }],
    account: '',
    reference: '1234561',
  },
  {
    what: 'all of a new recipient, and a corrected account and name',
    filled: nobody,
    steps: [
      { name: 'Annika' },
      { reference: '1234561' },
      { accountNumber: 'EE39' },
      { accountNumber: 'EE40' },
      { name: 'Triinu' },
    ],
    account: 'EE40',
    reference: '1234561',
  },
])('whoever types $what over the form', ({ filled = marko, steps, account, reference }) => {
  // The name is left out of the comparison, since it is simply the last one typed.
  expect(enter(filled, steps)).toMatchObject({ accountNumber: account, reference });
});
