/*
 * Drives the limits and rights screens as a user would, against a simulated bank that can be told
 * to refuse, delay or distort its answers. The helpers lead from the overview to a certain step,
 * and the tests then look at the texts shown, the route, the requests the bank received and the
 * roles it holds. Order matters: a helper presses what is on the screen at that moment, so it
 * works only from the step its caller has reached. Checking the bank's own roles as well as the
 * screen tells a change that was merely displayed from one that took effect.
 */
import { authoritiesOf, createAuthority, register } from '@bank/features/rights/authorities';
import { ELIISE, TRIINU } from '@bank/features/rights/seed';
import { accountsOf, rightOnAccount } from '@bank/server/access';
import { fireEvent } from '@testing-library/react';
import {
  control,
  currentRoute,
  field,
  navigate,
  notSee,
  openApp,
  openLink,
  press,
  pressBackKey,
  pressKeys,
  see,
  texts,
  type,
  until,
  wait,
} from '@tests/app';
import { describe, expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';

type App = Awaited<ReturnType<typeof openApp>>;

const COMPANY = { as: 'Rein', profile: 'Kaasik ja Pojad OÜ' };
const ADDED = 'The new user has been added to the internet bank agreement.';
const CHANGED = 'Agreement has been changed.';
const NOT_REMOVED = 'Failed to remove the user from the internet bank agreement.';

/**
 * The options are spread after the route, so a caller that passes its own route replaces the
 * overview as the starting point.
 */
const openRights = (options?: Parameters<typeof openApp>[0]) =>
  openApp({ route: ['LimitsAndRightsOverview'], ...options });

/**
 * Reads the bank's data, not the screen. The result is undefined both for an unknown person and
 * for one without a role for Kadri's customer, so `toBeUndefined` proves that no rights were
 * granted or left.
 */
const roleForKadri = ({ bank }: App, personalCode: string) =>
  bank.people
    .find((person) => person.personalCode === personalCode)
    ?.roles.find(({ customer }) => customer === bank.world.cast.kadri.customer);

/** The bank can't read these people. */
const hide =
  (isHidden: (person: { code: string }) => boolean) =>
  ({ bank }: Pick<App, 'bank'>) =>
    bank.edit('getCustomerAuthorities', (data) => {
      const listed: { authorized: { code: string } }[] = data.getCustomerAuthorities;
      // The error names the first match only, however many records become null. Without any match
      // the index would be -1, so the condition has to fit somebody in the list.
      const path = ['getCustomerAuthorities', listed.findIndex(({ authorized }) => isHidden(authorized))];
      // A null takes the record's place instead of the record being dropped, so the index in the
      // error's path still points at the gap.
      data.getCustomerAuthorities = listed.map((record) => (isHidden(record.authorized) ? null : record));
      return [{ message: 'Down', path }];
    });

/**
 * One entry for each withdrawal request, in the order sent, and an empty list if there was none.
 */
const withdrawnContainers = ({ bank }: App) =>
  bank.sent('revokeCustomerAuthority').map((variables) => variables.revokeAuthorityPayload);

/**
 * `index` picks among rows with the same text. On the accounts step, 'Rights' at 0 is the row for
 * all accounts and 1, 2 and 3 are the single accounts. 'Confirm' here closes the choice of level;
 * it signs nothing.
 */
const choose = async (row: string | RegExp, level: string, index = 0) => {
  await press(row, { index });
  await press(level);
  await press('Confirm');
};

/** Triinu's rights to the client's data, as far as the confirmation. */
const limitToViewing = async () => {
  await press('Triinu Lepik');
  await press('Modify');
  await press('Agreement rights');
  await choose('Client data', 'View');
};

/**
 * Starts at the overview, where 'Add new' is. Submitting the last field sends the form, so after
 * valid data the caller is already at step 1/3, and after a mistake still at the fields.
 */
const identify = async (firstName: string, lastName: string, code: string) => {
  await press('Add new');
  await type('First name', firstName);
  await type('Last name', lastName);
  await type('Personal identification code', code, { submit: true });
};

/**
 * Viewing alone needs no limits, so step 2 can be passed without typing any. Waiting for the
 * titles keeps a press from landing on the step before.
 */
const reachLastStep = async (firstName = 'Eliise', lastName = 'Rand', code = ELIISE) => {
  await identify(firstName, lastName, code);
  await see('Add new 1/3');
  await press('Next');
  await choose('Rights', 'View');
  await press('Next');
  await see('Add new 3/3');
};

/**
 * 'Next' leads from the last step to the confirmation, and 'Confirm' there starts the signing.
 * After a failed attempt it can be called again from the same step.
 */
const confirm = async () => {
  await press('Next');
  await press('Confirm');
};

/**
 * The editor opens with 'Next' disabled, and it stays so until a value differs from the saved one.
 */
const editLimitsOf = async (name: string) => {
  await press(name);
  await press('Modify');
  await press('Account limits and usage rights');
};

/**
 * Triinu's details have to be showing already. 'Cancel' there ends her rights rather than leaving
 * the screen, and 'Yes' answers the question that follows.
 */
const removeTriinu = async () => {
  await press('Cancel');
  await press('Yes');
  await press('Confirm');
};

describe('the overview', () => {
  test('lists everybody when the bank can’t read somebody’s limits', async () => {
    await openRights({
      prepare: ({ bank }) =>
        bank.edit('getCustomerAuthorities', ({ getCustomerAuthorities: listed }) => {
          // The answer carries both data and an error, as one unreadable field doesn't void the
          // rest of the list. The warning and the people must therefore appear together.
          listed[0].limits = null;
          return [{ message: 'Down', path: ['getCustomerAuthorities', 0, 'limits'] }];
        }),
    });
    await see('Some information could not be loaded.');
    await see('Kadri Lepik', { index: 1 });
    await see('Triinu Lepik');
  });

  test('opens from the settings, and leads back to them', async () => {
    await openApp();
    await press('Profile and settings');
    await press('Limits and rights');
    await press('Triinu Lepik');
    await press('EE889000000010024417');
    // In the pattern \s also matches a non-breaking space, which a typed space would not.
    await see(/^Available 100,00\sEUR$/);
    await notSee(/A\+A/);
    await pressBackKey();
    await press('Back');
    await see('Log out');
  });

  test('of a company has joint limits, office rights, a later start and a pending person', async () => {
    await openRights(COMPANY);
    await see('Valid from 01.04.2026');
    // Joined into one string, the texts can be checked for their order: Joosep has to come after
    // the heading 'Pending', and the others before it.
    expect(texts().join()).toMatch(
      /Board member \(Administrator\).*Hendrik Sool.*Triinu Lepik.*Pending.*Joosep Vaher/,
    );
    await press('Hendrik Sool');
    await see('Account statement from the office');
    await notSee('Cash deposit at the office');
    await press('All accounts');
    await see(/^Monthly limit for two together/);
    await see(/^20\s000,00\sEUR$/);
  });

  test('shows an accountant their own rights, and nothing to change', async () => {
    // The same Rein administers the company in the other tests, so what may be changed follows
    // from the chosen profile and not from who has logged in.
    await openRights({ as: 'Rein', profile: 'Emajõe Sadam AS' });
    await see('Only an administrator of the agreement can change these rights.');
    await notSee('Add new');
    await notSee('Modify');
  });

  test('takes the place of a linked form for whoever may add nobody', async () => {
    await openApp({ as: 'Oskar' });
    await openLink('LimitsAndRightsCreate');
    await see('A minor’s rights are changed by a parent.');
    // The text alone could also stand on the form, so the route is checked too: the overview has
    // to replace the form.
    expect(currentRoute()?.name).toBe('LimitsAndRightsOverview');
  });

  test('calls a right that the bank has added by its own name', async () => {
    await openRights({
      // The real answer is fetched first and then altered, so all but this one right stays as the
      // bank gave it. SIGN has no entry in `levelNames`, which makes
      // `convertRightsToLocalizedString` return the word itself.
      prepare: ({ bank }) =>
        bank.on('getCustomerAuthorities', async (request, forward) => {
          const listed = await (await forward(request)).text();
          // The body has been consumed by `text()`, so a new response has to be built around the
          // altered text.
          return new Response(
            listed.replaceAll('"clientDataRight":"NO_PERMISSION"', '"clientDataRight":"SIGN"'),
            {
              headers: { 'Content-Type': 'application/json' },
            },
          );
        }),
    });
    await press('Triinu Lepik');
    await see('SIGN');
  });

  test('that fails to load shows an error, and can be retried', async () => {
    // With `once` the second request is answered, which is what lets 'Try again' succeed.
    await openRights({ prepare: ({ bank }) => bank.refuse('getCustomerAuthorities', { once: true }) });
    await see('A problem occurred!');
    // A failed load must not pass for an agreement in which nobody has rights.
    await notSee('Currently valid');
    await press('Try again');
    await see('Triinu Lepik');
  });

  test.each([
    'LimitsAndRightsEdit',
    'LimitsAndRightsPersonDetails',
    'LimitsAndRightsLimits',
    'LimitsAndRightsAccountPermissions',
  ] as const)('opens in place of %s without a record', async (name) => {
    // The route gets no parameters, so these screens have no record to show and must give way to
    // the overview instead of failing.
    await openApp({ route: [name] });
    await see('Currently valid');
  });
});

describe('adding a person', () => {
  test('grants exactly the chosen accounts and rights, and closes the steps', async () => {
    const app = await openRights();
    // The lower-case first name is accepted, and the list later shows it as 'Eliise Rand'.
    await identify('eliise', 'Rand', ELIISE);
    await press('Valid thru');
    await press('31 March 2026');
    await press('Next');
    await choose('Rights', 'Editing transactions');
    await see('The maximum limit is 100 000,00 EUR.');
    await type('Total daily limit', '20');
    await see('Daily limit cannot be bigger than monthly limit.');
    await press('Next');
    // A refused 'Next' moves the focus to the field at fault, so the user needn't search for it.
    expect(document.activeElement).toBe(await field('Total daily limit'));
    await type('Total monthly limit', '300,5');
    // Rows 2 and 3 depart from the level just chosen for all accounts. Row 1 is left alone and so
    // keeps editing.
    await choose('Rights', 'No rights', 2);
    await choose('Rights', 'View', 3);
    await press('Next');
    await choose('Deposit agreements', 'View');
    await confirm();

    await see(ADDED);
    await see('Eliise Rand');
    const role = roleForKadri(app, ELIISE);
    // Three accounts become two here: the one set to 'No rights' is left out altogether, the
    // untouched one has taken over WRITE, and the last one has its own READ.
    expect(role && accountsOf(role).map((account) => [account.name, rightOnAccount(role, account)])).toEqual([
      ['Igapäevane', 'WRITE'],
      ['Tagavara', 'READ'],
    ]);
    expect(role?.rights).toMatchObject({ depositAgreement: 'READ', debitCard: 'NO_PERMISSION' });
    // `toMatchObject` compares the length of arrays, so this also proves that a single addition
    // was sent. The typed '300,5' arrives as '300.50', and the start that nobody chose is filled
    // in.
    expect(app.bank.sent('addCustomerAuthority')).toMatchObject([
      {
        authority: {
          dateOfStart: '2026-03-20',
          dateOfExpiry: '2026-03-31',
          limits: { amonthly: { value: '300.50' } },
        },
      },
    ]);
    expect(app.bank.sent('signIBankContract')).toMatchObject([{ authority: null }]);
    // One press must lead out of the overview. If the steps of the form were still open beneath
    // it, the key would bring one of them back.
    await pressBackKey();
    await until(() => expect(currentRoute()?.name).toBe('overviewTab'));
  });

  test('who may pay from the first account only', async () => {
    const app = await openRights();
    await identify('Eliise', 'Rand', ELIISE);
    await press('Next');
    await choose('Rights', 'View');
    // Index 1 is the first account. Its own level overrides the one for all accounts, which is why
    // the fields to fill are 'Daily limit' and 'Monthly limit' without 'Total'.
    await choose('Rights', 'Editing transactions', 1);
    await type('Daily limit', '20');
    await type('Monthly limit', '100');
    await press('Next');
    await see('Add new 3/3');
    await confirm();
    await see(ADDED);
    const role = roleForKadri(app, ELIISE);
    expect(role && accountsOf(role).map((account) => rightOnAccount(role, account))).toEqual([
      'WRITE',
      'READ',
      'READ',
    ]);
  });

  test('who may pay, at a bank that has set no limits yet', async () => {
    const { bank } = await openRights();
    // Set after the app has opened, which is early enough because the bank is asked about the
    // person only when the form is submitted.
    bank.edit('checkAuthorisedCustomer', ({ checkAuthorisedCustomer: { limits, accounts } }) => {
      // Covers the limits for all accounts as well as those of the single accounts, so no block is
      // left to supply an amount.
      for (const block of [limits, ...accounts.map((account: { limits: object }) => account.limits)])
        for (const type of Object.keys(block)) block[type] = { value: '', currency: '' };
    });
    await identify('Eliise', 'Rand', ELIISE);
    await press('Next');
    await choose('Rights', 'Editing transactions');
    expect((await field('Total daily limit')).value).toBe('');
    await type('Total monthly limit', '100');
    await press('Next');
    await see('Add new 3/3');
    await confirm();
    await see(ADDED);
    // The daily limit nobody entered goes back as empty as it came, without a currency and not as
    // zero, while the typed 100 becomes '100.00' in EUR.
    const limits = { adaily: { value: '', currency: '' }, amonthly: { value: '100.00', currency: 'EUR' } };
    expect(bank.sent('checkAddCustomerAuthority')).toMatchObject([{ authority: { limits } }]);
  });

  test('keeps what was entered over a look back at the name, and says it before the last press', async () => {
    const { bank } = await openRights();
    await identify('Eliise', 'Rand', ELIISE);
    await press('Valid from');
    await press('25 March 2026');
    await press('Valid thru');
    await press('31 March 2026');
    await press('Next');
    await choose('Rights', 'Editing transactions');
    await type('Total monthly limit', '300');
    await type('Total daily limit', '20');
    await choose('Rights', 'View', 2);
    await press('Next');
    await choose('Deposit agreements', 'View');
    // From step 3 it takes three presses to reach the name form, and each title proves that no
    // step was skipped.
    for (const title of ['Add new 2/3', 'Add new 1/3', 'Add new']) {
      await press('Back');
      await see(title);
    }
    // A different spelling of the same name is not another person, so the period, rights and
    // limits entered earlier have to survive it.
    await type('First name', 'eliise');
    for (const title of ['Add new 1/3', 'Add new 2/3', 'Add new 3/3']) {
      await press('Next');
      await see(title);
    }
    await press('Next');
    await see('Valid from 25.03.2026');
    await see('Valid thru 31.03.2026');
    await see('All accounts: Editing transactions');
    await see(/^Daily limit 20,00\sEUR$/);
    await see(/^Monthly limit 300,00\sEUR$/);
    await see('Reisiraha: Viewing transactions');
    await see('Deposit agreements: View');
    // The summary names just what departs from the level for all accounts. Igapäevane and Tagavara
    // share that level and client data was given no rights, so none of them gets a line.
    await notSee(/^(Igapäevane|Tagavara|Client data):/);
    await press('Confirm');
    await see(ADDED);
    // The accounts are sent in full, including those the summary left out: the second is READ by
    // its own choice, and the other two repeat the default WRITE.
    expect(bank.sent('addCustomerAuthority')).toMatchObject([
      {
        authority: {
          dateOfStart: '2026-03-25',
          dateOfExpiry: '2026-03-31',
          rights: {
            defaultAccountRights: 'WRITE',
            depositAgreementRight: 'READ',
            debitCardRight: 'NO_PERMISSION',
          },
          limits: { adaily: { value: '20.00' }, amonthly: { value: '300.00' } },
          accounts: [{ rights: 'WRITE' }, { rights: 'READ' }, { rights: 'WRITE' }],
        },
      },
    ]);
  });

  test.each([
    ['another person', ['Uno', 'Uus', '37605030299'], []],
    ['the same person, once the addition was left', ['Eliise', 'Rand', ELIISE], ['Back', 'Yes', 'Add new']],
  ] as const)('begins anew for %s', async (_, [firstName, lastName, code], leave) => {
    await openRights();
    await identify('Eliise', 'Rand', ELIISE);
    await press('Valid thru');
    await press('31 March 2026');
    await press('Next');
    await choose('Rights', 'View');
    // Two presses lead from step 2 back to the name form. The second case goes on to leave the
    // addition and starts it again, so even the same person must find an empty form.
    for (const step of ['Back', 'Back', ...leave]) await press(step);
    await type('First name', firstName);
    await type('Last name', lastName);
    await type('Personal identification code', code, { submit: true });
    // A dash stands for no end date, so the 31 March chosen before is gone.
    await control(/^Valid thru\s*-/);
    await press('Next');
    await see('Add new 2/3');
    await notSee('Viewing transactions');
  });

  test('who is not a client waits under Pending until they are identified', async () => {
    const LIST_HEIGHT = 2000;
    // Giving every element the same known height makes the end of the list a number, 2000, that a
    // scroll position can be compared with.
    vi.spyOn(Element.prototype, 'scrollHeight', 'get').mockReturnValue(LIST_HEIGHT);
    // All elements are read, so the test doesn't depend on which of them scrolls. The position is
    // polled further down because `useListedAuthorities` lets 500 ms pass after the list has
    // arrived.
    const scrolledTo = () => [...document.querySelectorAll('*')].map(({ scrollTop }) => scrollTop);
    const app = await openRights();
    await reachLastStep('Uno', 'Uus', '37605030299');
    await confirm();
    await see(/visited a branch/);
    await notSee(ADDED);
    await press('I understand');
    await see(ADDED);
    expect(texts().join()).toMatch(/Pending.*Uno Uus/);
    // It is the last of a list that may be long.
    await until(() => expect(scrolledTo()).toContain(LIST_HEIGHT));
    // Being listed as pending is not the same as having rights: the bank creates the role only at
    // the approval.
    expect(roleForKadri(app, '37605030299')).toBeUndefined();

    await app.event('authorities-approved');
    expect(roleForKadri(app, '37605030299')).toBeDefined();
  });

  // The last column counts the requests to the bank. A malformed code or name is stopped in the
  // app, so 0; whether name and code belong together only the bank can tell, so 1.
  test.each([
    ['Eliise', '49302280310', 'Invalid personal identification code.', 0],
    ['Eliise 🙂', ELIISE, 'Invalid data. Please use Latin characters only.', 0],
    ['Elsa', ELIISE, 'The name and the personal identification code do not match.', 1],
  ])('stops at %s %s', async (firstName, code, message, requests) => {
    const { bank } = await openRights();
    await identify(firstName, 'Rand', code);
    await see(message);
    expect(bank.sent('checkAuthorisedCustomer')).toHaveLength(requests);
    // It stands at the fields, and goes with the mistake.
    await type('First name', 'Eliise');
    await type('Personal identification code', ELIISE);
    await notSee(message);
  });

  test('accepts somebody with only one name', async () => {
    await openRights({
      prepare: ({ bank }) => {
        // The bank's own record has to lack the last name too, or the name wouldn't match the
        // code.
        const eliise = bank.people.find(({ personalCode }) => personalCode === ELIISE);
        if (eliise) eliise.lastName = '';
      },
    });
    await identify('', '', ELIISE);
    // With both names empty the form is refused; one of them is enough.
    await see('This field is required.');
    await type('First name', 'Eliise');
    await press('Next');
    await see('Add new 1/3');
  });

  test('leads on from the first name to the last by Enter', async () => {
    await openRights();
    await press('Add new');
    await type('First name', 'Eliise', { submit: true });
    // Gives the focus time to move. `pressKeys` names no field, so the letters land wherever the
    // focus is, and that is what is being tested.
    await wait(100);
    pressKeys('Rand');
    expect(await field('Last name')).toMatchObject({ value: 'Rand' });
  });

  test('needs a period that ends no earlier than it starts', async () => {
    await openRights();
    await identify('Eliise', 'Rand', ELIISE);
    await press('Valid thru');
    await press('24 March 2026');
    await press('Valid from');
    await press('25 March 2026');
    await see(/cannot be earlier/);
    await press('Next');
    await notSee('Add new 2/3');
    await press('Valid thru');
    // The same day at both ends is a valid period of one day; 24 March against a start of 25 March
    // was refused.
    await press('25 March 2026');
    await press('Next');
    await see('Add new 2/3');
  });

  test('withdraws every failed attempt, using only its own container', async () => {
    const app = await openRights();
    await reachLastStep();
    // Three attempts end in three ways: the bank refuses the addition, the phone refuses the
    // signature, and the user cancels. Each has to be followed by a withdrawal of its own.
    app.bank.refuse('addCustomerAuthority', { once: true });
    await confirm();
    await see('Technical error');
    await app.phoneAnswers('refuse');
    await confirm();
    await see('Signing cancelled by user.');
    await press('Next');
    await see('Confirm');
    await press('Cancel');

    await until(() =>
      expect(withdrawnContainers(app)).toMatchObject([
        { signatureContainerId: expect.stringMatching(/.+/) },
        { signatureContainerId: '' },
        { signatureContainerId: '' },
      ]),
    );
    // The addition is sent after the signature, so only the first attempt, which was signed, got
    // that far.
    expect(app.bank.sent('addCustomerAuthority')).toHaveLength(1);
    expect(roleForKadri(app, ELIISE)).toBeUndefined();
  });

  test('whose response is lost is not withdrawn, and is listed', async () => {
    const app = await openRights();
    await reachLastStep();
    // The bank carries out the addition and just its answer is lost. Withdrawing then would act on
    // rights that are already in force, so the app has to say that it doesn't know.
    app.bank.lose('addCustomerAuthority', { afterEffect: true });
    await confirm();
    await see(/could not find out/);
    // Three presses lead from step 3 to the name form, and the fourth brings up the question about
    // leaving.
    for (let steps = 4; steps > 0; steps--) await press('Back');
    await see('Do you want to cancel adding a new user?');
    await press('Yes');
    await see('Currently valid');
    await see('Eliise Rand');
    expect(withdrawnContainers(app)).toEqual([]);
    expect(roleForKadri(app, ELIISE)).toBeDefined();
  });

  test('is not signed once its screen has closed', async () => {
    const app = await openRights();
    await reachLastStep();
    await press('Next');
    await control('Confirm');
    await navigate('LimitsAndRightsOverview');
    await press('Confirm');
    // That something is not sent can't be waited for, so the test allows five seconds in which a
    // signing request would have shown up.
    await wait(5000);
    expect(app.bank.sent('signIBankContract')).toEqual([]);
    // What had been prepared for signing is given back once, though nobody pressed 'Cancel'.
    expect(withdrawnContainers(app)).toHaveLength(1);
  });
});

describe('changing an authority', () => {
  test('an abandoned edit reaches neither the list nor the next change', async () => {
    const app = await openRights();
    await editLimitsOf('Triinu Lepik');
    expect(await control('Next')).toBeDisabled();
    await choose('Rights', 'Editing transactions');
    await press('Back');
    await see('Do you want to discard making changes?');
    await press('Yes');
    await see('Currently valid');
    // The abandoned edit gave rights to all accounts, so this account would appear under Triinu if
    // any of it had been kept.
    await notSee(/Reisiraha/);

    await press('Modify');
    await press('Agreement rights');
    await choose('Client data', 'Modify');
    await confirm();
    await see(CHANGED);
    const role = roleForKadri(app, TRIINU);
    expect(role?.rights.clientData).toBe('WRITE');
    // The role still covers one account: the second change was built from the saved rights and not
    // from the discarded ones.
    expect(role && accountsOf(role)).toHaveLength(1);
  });

  test('of one’s own holds at once in the open application', async () => {
    await openRights({
      ...COMPANY,
      prepare: ({ bank }) => {
        // Due for an update, the company's data would have to be confirmed first.
        bank.world.cast.rein.companies.weavers.clientData = undefined;
      },
    });
    // The name stands on the screen more than once, and -1 takes the last of them.
    await press('Rein Kaasik', { index: -1 });
    await press('Modify');
    await press('Agreement rights');
    await choose('Deposit agreements', 'View');
    await confirm();
    await see(CHANGED);
    await navigate('moreTab');
    await see('All deposits');
    // The deposits have become visible without the app being opened again, but viewing doesn't
    // allow a new one.
    await notSee('Add new');
  });

  test('says before the last press what the person may then do, and in which of two accounts with one name', async () => {
    await openRights({
      prepare: ({ bank: { world } }) => {
        world.cast.kadri.accounts.rainyDay.name = 'Igapäevane';
      },
    });
    await limitToViewing();
    await press('Next');
    await see('No end date');
    await see('All accounts: No rights');
    // Two accounts now share a name, so the line also carries the shortened account number, here
    // ending in 4417.
    await see(/^Igapäevane EE88.*4417: Editing transactions$/);
    await see(/^Daily limit 100,00\sEUR$/);
    await see('Client data: View');
    await notSee(/^(Igapäevane.*No rights|Reisiraha:.*|Standing order agreements:.*)$/);
  });

  test('goes on while the bank can’t tell what is left of the limits', async () => {
    const { bank } = await openRights();
    // Only this field is missing from the answer to the check. It informs the user and is no
    // condition for the change.
    bank.lack('checkModifyCustomerAuthority', 'availableLimits');
    await limitToViewing();
    await confirm();
    await see(CHANGED);
  });

  test('loses no entries when the bank can’t read the person again, nor then anybody', async () => {
    const app = await openRights();
    await editLimitsOf('Triinu Lepik');
    await type('Daily limit', '7');
    // First one person becomes unreadable, then the whole request fails. The editor has to keep
    // the typed 7 through both, though the record it was opened from is gone from the list.
    hide(({ code }) => code === TRIINU)(app);
    emit(Events.RELOAD_AUTHORITIES);
    await wait(1000);
    app.bank.refuse('getCustomerAuthorities');
    emit(Events.RELOAD_AUTHORITIES);
    await wait(1000);
    expect((await field('Daily limit')).value).toBe('7');
  });

  test('takes no account’s rights away that the bank can’t read', async () => {
    const app = await openRights();
    const role = roleForKadri(app, TRIINU);
    const known = role && accountsOf(role);
    // The list now comes without accounts. A change sent from such a record could be taken to mean
    // that the person has none, so it has to be stopped.
    app.bank.lack('getCustomerAuthorities', 'accounts');
    emit(Events.RELOAD_AUTHORITIES);
    await wait(1000);
    await limitToViewing();
    await press('Next');
    await see(/^The bank is not responding/);
    app.bank.restore();
    emit(Events.RELOAD_AUTHORITIES);
    await wait(1000);
    // The client data level chosen before the outage is still entered, so once the accounts are
    // readable the same change can be confirmed without choosing it again.
    await confirm();
    await see(CHANGED);
    expect(role && accountsOf(role)).toEqual(known);
  });

  test('focus alone changes no limit, and an emptied one is zero', async () => {
    await openRights();
    await editLimitsOf('Triinu Lepik');
    const daily = await field('Daily limit');
    // Focus and blur may reformat the amount, but that must not count as a change, so 'Next' stays
    // disabled.
    fireEvent.focus(daily);
    fireEvent.blur(daily);
    expect(await control('Next')).toBeDisabled();

    fireEvent.focus(daily);
    await type('Daily limit', '');
    fireEvent.blur(daily);
    expect(daily.value).toBe('0,00');
  });

  test('the bank is not asked about a daily limit over the monthly one, and holds a very large one for approval', async () => {
    const { bank, event } = await openRights();
    await editLimitsOf('Kadri Lepik');
    await type('Total daily limit', '60000');
    await press('Next');
    expect(document.activeElement).toBe(await field('Total daily limit'));
    // The app compares the two amounts itself, so the check isn't sent until the daily limit fits
    // under the monthly one.
    expect(bank.sent('checkModifyCustomerAuthority')).toEqual([]);
    await type('Total monthly limit', '100000,01');
    await confirm();
    await press('I understand');
    await see(CHANGED);
    // The rights in force and the waiting change are listed separately, so Kadri appears under
    // both headings.
    expect(texts().join()).toMatch(/Currently valid.*Kadri Lepik.*Pending.*Kadri Lepik/);
    await see(/A change of these rights is waiting/);

    await event('authorities-approved');
    await navigate('overviewTab');
    await navigate('LimitsAndRightsOverview');
    await see('Triinu Lepik');
    await notSee('Pending');
  });

  test('that begins later leaves the present one of the same person as it is', async () => {
    const { bank } = await openRights({
      prepare: ({ bank: { world } }) => {
        const present = authoritiesOf(world, world.cast.kadri.customer).find(
          ({ holder }) => holder.personalCode === TRIINU,
        );
        if (!present) throw new Error('Triinu has no rights');
        // The second authority copies the role, holder and terms and differs in its start, so
        // Triinu is listed twice and index 1 is the later one.
        const { role, holder, terms } = present;
        register(world, createAuthority(world, { role, holder, terms: { ...terms, from: '2026-05-01' } }));
      },
    });
    await press('Triinu Lepik', { index: 1 });
    await press('Modify');
    await press('Agreement rights');
    for (const level of ['View', 'No rights']) {
      await choose('Client data', level);
      await confirm();
      await press('I understand');
      // 'Next' is disabled again once the saved level is what the editor compares with. Going on
      // sooner would set the second choice against the old level, where 'No rights' is no change
      // at all.
      await until(async () => expect(await control('Next')).toBeDisabled());
    }
    const later = { authority: { dateOfStart: '2026-05-01' } };
    // Both requests carry the start of the later authority, so neither was aimed at the one in
    // force.
    expect(bank.sent('modifyCustomerAuthority')).toMatchObject([later, later]);
  });

  test('that starts later keeps the editor open, so the change can be reverted', async () => {
    const { bank } = await openRights(COMPANY);
    await press('Triinu Lepik');
    await press('Modify');
    await press('Agreement rights');
    for (const level of ['View', 'No rights']) {
      await choose('Client data', level);
      await confirm();
      await press('I understand');
      await until(async () => expect(await control('Next')).toBeDisabled());
    }
    expect(bank.sent('modifyCustomerAuthority')).toHaveLength(2);
    // The editor stays open after the change, so the second round can begin without looking the
    // person up again.
    expect(currentRoute()?.name).toBe('LimitsAndRightsEdit');
  });
});

test('a right that is taken away while the list reloads stays taken away', async () => {
  const { bank } = await openRights(COMPANY);
  await limitToViewing();
  // Holds back the list that is requested after the first change, so that it arrives after the
  // next choice and carries the older level.
  const release = bank.hold('getCustomerAuthorities');
  await confirm();
  await press('I understand');
  await choose('Client data', 'No rights');
  release();
  await wait(1000);
  // A row's label and its level are neighbours in the joined texts, so this would match if the
  // late list had put 'View' back.
  expect(texts().join()).not.toMatch(/Client data,View/);
});

/**
 * Leaves Triinu in the list twice, with the rights in force first and the waiting change second,
 * which is why the callers open her at index 1.
 */
const raiseLimitsForApproval = async () => {
  const app = await openRights();
  await editLimitsOf('Triinu Lepik');
  await type('Daily limit', '60000');
  await type('Monthly limit', '100000,01');
  await confirm();
  await press('I understand');
  await see('Pending');
  return app;
};

test('a change that the bank has just approved is no longer withdrawn, which would end all rights', async () => {
  const app = await raiseLimitsForApproval();
  await press('Triinu Lepik', { index: 1 });
  // The approval comes while the details still show the change as waiting, so what the user then
  // presses rests on outdated data.
  await app.event('authorities-approved');
  await press('Cancel', { index: -1 });
  await press('Yes');
  await press('Confirm');
  await see(/The rights have been changed in the meantime/);
  await notSee('Pending');
  // The one signature is that of the raised limits; the withdrawal was stopped before it reached
  // signing.
  expect(app.bank.sent('signIBankContract')).toHaveLength(1);
  expect(roleForKadri(app, TRIINU)).toBeDefined();
});

test('a change that awaits approval is withdrawn, and the rights in force stay', async () => {
  const app = await raiseLimitsForApproval();
  await press('Triinu Lepik', { index: 1 });
  await press('Cancel', { index: -1 });
  await see('Do you want to withdraw this change?');
  await press('Yes');
  await see(/withdraws the unconfirmed change of the rights of/);
  await press('Confirm');
  await see('The change has been withdrawn.');
  await notSee('Pending');
  // The withdrawal ends the waiting change alone, so the role from before it is still there.
  expect(roleForKadri(app, TRIINU)).toBeDefined();
});

test('a new person who awaits the bank is withdrawn by a text that names no rights in force', async () => {
  await openRights(COMPANY);
  await press('Joosep Vaher');
  await press('Cancel', { index: -1 });
  await press('Yes');
  // Joosep has no earlier rights, so the text speaks of unconfirmed rights and not, as for Triinu,
  // of a change of them.
  await see(/withdraws the unconfirmed rights of/);
  await notSee(/rights in force/);
});

test('rights that wait for the bank can be modified where it allows that', async () => {
  await openRights({
    ...COMPANY,
    prepare: ({ bank }) =>
      bank.on('getCustomerAuthorities', async (request, forward) => {
        const listed = await (await forward(request)).text();
        // The bank decides by this flag whether waiting rights may be modified, so turning it on
        // has to bring up 'Modify'.
        return new Response(listed.replaceAll('"canChange":false', '"canChange":true'), {
          headers: { 'Content-Type': 'application/json' },
        });
      }),
  });
  await press('Joosep Vaher');
  await press('Modify', { index: -1 });
  await see('Modify limits and rights');
  await see('Joosep Vaher');
});

test('an end that was chosen for new rights can be taken back', async () => {
  await openRights();
  await identify('Eliise', 'Rand', ELIISE);
  await press(/^Valid thru/);
  await press('25 March 2026');
  // The row now holds the chosen date, and pressing it again offers 'No end date'.
  await press(/^Valid thru.*25\.03\.2026/);
  await press('No end date');
  await control(/^Valid thru\s*-/);
});

describe('revoking', () => {
  test('removes the profile', async () => {
    const app = await openRights();
    await press('Triinu Lepik');
    await removeTriinu();
    await see('The user has been removed from the internet bank agreement.');
    await notSee('Triinu Lepik');
    expect(roleForKadri(app, TRIINU)).toBeUndefined();
  });

  test('goes on while the bank can’t read somebody else, who isn’t left out without a word', async () => {
    const app = await openRights({ prepare: hide(({ code }) => code !== TRIINU) });
    // The people who couldn't be read have to be reported, here by the offer to load them again.
    await control('Try again');
    await removeTriinu();
    await see('The user has been removed from the internet bank agreement.');
    expect(roleForKadri(app, TRIINU)).toBeUndefined();
  });

  test('comes after the change that is on its way, and takes the rights as that has left them', async () => {
    const app = await openRights();
    // The change stays unanswered for 30 seconds, long enough for the removal to be confirmed
    // meanwhile.
    app.bank.answerLate('modifyCustomerAuthority', 30_000, { once: true });
    await limitToViewing();
    await confirm();
    await see(/has not answered yet/, { within: 30 });
    await navigate('LimitsAndRightsOverview');
    await press('Triinu Lepik');
    await removeTriinu();
    await see('Rights of Triinu Lepik: done', { within: 30 });
    // Checked between the two messages: the change is done and the role still exists, so the
    // removal has waited its turn.
    expect(roleForKadri(app, TRIINU)).toBeDefined();
    await see('The user has been removed from the internet bank agreement.', { within: 30 });
    expect(roleForKadri(app, TRIINU)).toBeUndefined();
  });

  test('somebody whom a parent has authorised for a child is named in what is signed', async () => {
    await openRights({ as: 'Helmi', profile: 'Mia Saar' });
    await reachLastStep();
    await confirm();
    await press('Eliise Rand');
    await press('Cancel');
    await press('Yes');
    await see('Internet bank agreement');
    expect(texts().join(' ')).toMatch(/Mia Saar terminates .*Eliise Rand/);
  });

  test.each(['checkRevokeCustomerAuthority', 'revokeCustomerAuthority'])(
    'fails when %s returns false',
    async (operation) => {
      const app = await openRights();
      // The bank answers without an error, but with false under the operation's own name. That has
      // to count as a failure, both for the check and for the removal itself.
      app.bank.answer(operation, { [operation]: false });
      await press('Triinu Lepik');
      await removeTriinu();
      await see(NOT_REMOVED);
      // The button has to be usable again, so that the removal can be retried.
      expect(await control('Cancel')).not.toBeDisabled();
      expect(roleForKadri(app, TRIINU)).toBeDefined();
    },
  );
});
