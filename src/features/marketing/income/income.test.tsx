/*
 * Runs the income redirection in the opened app, from a link or the home advertisement up to the
 * statement that the test bank holds. openSheet brings a test to the first step of the
 * application, and signForEmployer goes on from there through the employer's address to the
 * signature. Outcomes are read from the screen, from the customer's wage referrals, or from the
 * requests that the bank was sent.
 */
import { wageReferralsOf } from '@bank/features/marketing/wageReferrals';
import {
  control,
  field,
  navigate,
  notSee,
  openApp,
  openLink,
  press,
  see,
  turnTo,
  type,
  until,
} from '@tests/app';
import { without } from '@tests/scant';
import { loadedPage } from '@tests/webPage';
import { expect, test } from 'vitest';

const SUBMITTED = 'An application to have income redirected has been submitted.';
const EMPLOYER = 'palk@firma.example';

/**
 * The options are spread after the link, so a test can change the user, prepare the bank or even
 * replace the link itself.
 */
const openSheet = async (options: Parameters<typeof openApp>[0] = {}) => {
  const app = await openApp({ link: 'Overview?campaign=incomeOvertake', ...options });
  await press('Fill in application');
  await see('Application');
  // No control has opened it.
  expect(document.querySelector('[role="dialog"]')?.getAttribute('aria-label')).toBe(
    'Application to have income redirected',
  );
  return app;
};

/**
 * Needs the sheet at its first step with no edit open, because it starts by pressing Next.
 */
const signForEmployer = async () => {
  await press('Next');
  await type('E-mail', EMPLOYER);
  await press('Sign');
};

test('an amended application is signed and sent as previewed', async () => {
  const { bank } = await openSheet();
  await press('Change');
  await press(/Start date/);
  await press(/\b25\b/);
  await type('Phone', '55-123', { submit: true });
  await see('Invalid phone number');
  await type('Phone', '+372 55 123');
  await press('Confirm');
  await see('25.03.2026');

  await signForEmployer();
  await see(SUBMITTED);
  // The typed values arrive normalised: '+372 55 123' loses its spaces, and the 25.03.2026 on
  // screen becomes 2026-03-25.
  expect(wageReferralsOf(bank.world.cast.kadri.customer)).toMatchObject([
    {
      customerAccountNumber: 'EE889000000010024417',
      customerMobile: '+37255123',
      startDate: '2026-03-25',
      toEmail: EMPLOYER,
    },
  ]);
});

test('without an e-mail at the bank, another account can be chosen, and a typed address is checked', async () => {
  // The contacts are taken out of the bank's answers while the app is being prepared, so the
  // application has no e-mail to start from.
  const { bank } = await openSheet({
    prepare: ({ bank }) => bank.intercept(without('crmCustomerContacts')),
  });
  await press('Change');
  await press(/^Settlement account/);
  await press(/Tagavara/);
  await type('E-mail', 'kadri', { submit: true });
  await see('Invalid e-mail address');
  // An empty address passes the check that 'kadri' failed, so the customer's e-mail is optional
  // and is sent as an empty string.
  await type('E-mail', '', { submit: true });
  await see(/10024419/);

  await signForEmployer();
  await see(SUBMITTED);
  expect(wageReferralsOf(bank.world.cast.kadri.customer)).toMatchObject([{ customerEmail: '' }]);
});

test('an edit that is given up returns to what was last confirmed', async () => {
  await openSheet();
  await press('Change');
  await press(/^Settlement account/);
  await press(/Tagavara/);
  await type('E-mail', 'uus@post.example', { submit: true });
  await see(/10024419/);

  // Nothing is changed in this edit, so Back leaves it without a question.
  await press('Change');
  await press('Back');
  await see(/10024419/);

  await press('Change');
  await press(/^Settlement account/);
  await press(/Igapäevane/);
  await type('E-mail', 'vana@post.example');
  // This time there are unsaved changes, so Back asks first, and the answer No drops both the
  // account and the address.
  await press('Back');
  await press('No');
  await see(/10024419/);
  await see(/uus@post\.example/);
});

test('after a refused submission the sheet reopens with its entries, and is signed again', async () => {
  const { bank } = await openSheet();
  // Only the first sending is refused; the second attempt below goes through.
  bank.refuse('sendWageReferralStatement', { localizedMessage: 'The employer is unknown.', once: true });
  await signForEmployer();
  await see(/Submission of application for income redirection unsuccessful\.\s+The employer is unknown\./);
  await press('Close');

  // The sheet comes back at the employer's step with the address filled in, so Sign can be pressed
  // without Next.
  expect(await field('E-mail')).toHaveProperty('value', EMPLOYER);
  await press('Sign');
  await see(SUBMITTED);
  // The first signature isn't reused: the second attempt signs again before it sends.
  expect(bank.sent('signWageReferralStatement')).toHaveLength(2);
});

test('a cancelled signing sends nothing and returns to the employer’s address', async () => {
  const { bank, phoneAnswers } = await openSheet();
  // The phone never answers, which keeps the signing pending until it is cancelled.
  await phoneAnswers('silence');
  await signForEmployer();
  // Cancel must not come before the signing request has reached the bank, or the test would not
  // cover a signing under way.
  await until(() => expect(bank.sent('signWageReferralStatement')).toHaveLength(1));
  await press('Cancel');
  await see('Beneficiary of application');
  expect(bank.sent('sendWageReferralStatement')).toEqual([]);
});

test('a link offers none to a company, which has no salary', async () => {
  await openApp({ as: 'Anu', profile: 'Kase Mööbel OÜ' });
  await openLink('Overview?campaign=incomeOvertake');
  await see('You have no right to submit this application.');
});

test('there is no application without an account', async () => {
  await openSheet({ as: 'Marko' });
  // The sheet still opens for a customer without an account, but its first step can't be left.
  expect(await control('Next')).toMatchObject({ disabled: true });
});

test.each([
  ['Enter', /\/outside\/social-insurance$/],
  ['Offices', /\/outside\/site\/en\/offices$/],
])('the pension tab’s "%s" opens its outside page', async (button, address) => {
  await openApp();
  // What is advertised on home waits for the next visit.
  await navigate('AccountDetails');
  // On the return to home another advertisement lies on top and has to be closed before the income
  // one can be reached.
  await press('Back');
  await press('Close: Put money aside');
  await turnTo('Redirect my income');
  await press('Redirect my income');
  await press('Fill in application');
  await press('Benefit or pension');
  // The pension tab has no steps of its own; its buttons lead to outside pages instead.
  await notSee('Next');
  await press(button);
  expect((await loadedPage()).src).toMatch(address);
});
