/*
 * Opens the app on a route, presses what is on the screen and checks what the customer reads, what
 * the bank was asked or where the app ended up. Answers are scripted in prepare or through the
 * returned bank, so a failing or partial answer has to be set before the press or event that
 * triggers the request. The cases around the application pages also need a message from the
 * embedded page, which postFromPage dispatches. The outcome table further down calls
 * creditPageOutcome directly, without the app.
 */
import { loansOf, SMALL_LOAN } from '@bank/features/lending/loans';
import { act } from '@testing-library/react';
import { control, currentRoute, notSee, openApp, press, see, texts, until, wait } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { Events, emit } from '@/core/events';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import { creditPageOutcome, showCreditWebView } from '@/features/lending/pages/showCreditWebView';
import { t } from '@/i18n/i18n';
import * as links from '@/platform/links';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useModalProvider } from '@/ui/modal/ModalProvider';

const NO_LOANS = 'You have no active loan and leasing agreements.';

/**
 * The options are spread after the default route, so a case can replace the route too.
 */
const openTab = (options: Parameters<typeof openApp>[0] = {}) => openApp({ route: ['loans'], ...options });

/**
 * Plays the part of the embedded page: the event carries the frame's own window as its source and
 * this page's origin, so a listener that compares either one takes the message for the frame's.
 */
const postFromPage = async (message: object) => {
  // Throwing while there is no frame keeps null from reaching the destructuring, and until can go
  // on waiting for the page to open.
  const { contentWindow: source } = await until(() => {
    const frame = document.querySelector('iframe');
    if (!frame) throw new Error('No page is open');
    return frame;
  });
  const event = new MessageEvent('message', {
    data: JSON.stringify(message),
    source,
    origin: location.origin,
  });
  // act lets React finish the updates that the message causes. void drops the boolean of
  // dispatchEvent, so act gets a callback that returns nothing.
  act(() => void window.dispatchEvent(event));
};

// The two dates are one day apart and the rest of the case is the same, which pins the change to
// the birthday itself.
test.each([
  ['the day before turning eighteen', '2030-03-05', false],
  ['on the eighteenth birthday', '2030-03-06', true],
])('who is not of age is offered no loan: %s', async (_, day, isOffered) => {
  // Noon without an offset is local time, far enough from midnight for the calendar day to stay
  // the intended one.
  await openTab({ as: 'Oskar', date: `${day}T12:00:00` });
  // Seen in both cases, and awaited first, so that the absence of the product is checked on a tab
  // that is already drawn.
  await see('No rights to view loans.');
  if (isOffered) await see('Small loan');
  else await notSee('Small loan');
});

test('loans and leases are shown in one list, terminated ones last', async () => {
  // The first opened link succeeds and the second is rejected, so the order of the presses below
  // matters: the phone number has to come before the mail address, whose failure brings up the
  // message.
  const openURL = vi
    .spyOn(links, 'openURL')
    .mockResolvedValueOnce()
    .mockRejectedValueOnce('No mail application');
  await openTab({ as: 'Rein' });
  await see('Hire Purchase');
  await see(/^Prepayment 125,00/);
  await see('Pending');
  // The lookahead keeps only the two letters in front of a hyphen and six digits, so HL-210655
  // gives HL. The comparison is of the order on the screen, not just of the set.
  expect(
    texts()
      .join(' ')
      .match(/\b[A-Z]{2}(?=-\d{6})/g),
  ).toEqual(['HL', 'RL', 'JM', 'OL']);

  await press('Hire Purchase');
  await see('Päramootor Laine 40');
  await see('0,00% per annum');
  await press('+358 9 555 0142');
  await press('aino.virtanen@ruvopank.example');
  expect(openURL.mock.calls.flat()).toEqual(['tel://+35895550142', 'mailto:aino.virtanen@ruvopank.example']);
  await see('No application on this phone can open this.');
});

test('whoever has no manager reads whom to call about their loan', async () => {
  const openURL = vi.spyOn(links, 'openURL').mockResolvedValue();
  await openTab({ as: 'Liis' });
  await press(/Loan agreement/);
  await press('+372 680 1000');
  expect(openURL.mock.calls.flat()).toEqual(['tel://+3726801000']);
});

test('a loan of which the bank says little is there among the others, and opens', async () => {
  // With no product name the row is titled by the sub-type's translation, the one text left to
  // press. The missing sub-type counts as 0, and the missing amounts give a ring of 0 percent.
  const empty = {
    immutableHash: null,
    loanAgreementNumber: null,
    loanState: null,
    loanType: null,
    loanSubType: null,
    loanSubTypeTranslation: 'Study loan',
    loanLimit: null,
    loanBalance: null,
    loanDebt: null,
    loanOverdraftUnusedLimit: null,
  };
  const { bank } = await openTab({
    prepare: ({ bank }) => bank.answer('getLoanList', { getLoanList: [{ ...empty, loanId: 'L-1' }] }),
  });
  await control('Apply');
  // Set after the list has loaded and before the loan is pressed. The answer has data beside an
  // error, which GraphQL allows, and the manager must still be shown.
  bank.on('getLoanDetails', async () =>
    Response.json({
      data: { getLoanDetails: { ...empty, loanId: 'L-1', loanManager: 'Kaja Saar' } },
      errors: [{ message: 'The schedules are not available.' }],
    }),
  );
  await press('Study loan');
  await see('Your manager');
  // Catches a missing value that was turned into text somewhere on the details screen.
  await notSee(/null|undefined|NaN/);
});

test('two schedules of one lease are two rows, also once the lease before them has ended', async () => {
  // One value serves as both the outstanding and the net amount, so the amount on the screen tells
  // which schedule a row belongs to.
  const lease = (contractNo: string, scheduleNo: string, value: string) => {
    const money = { currency: 'EUR', value };
    return {
      crmId: '1',
      contractId: contractNo,
      contractNo,
      contractType: 'Hire Purchase',
      contractStatus: null,
      scheduleStatus: null,
      scheduleNo,
      scheduleVersion: '1',
      outstandingValue: money,
      totalOverdue: { currency: 'EUR', value: '0.00' },
      netCapitalAmountWithVAT: money,
    };
  };
  // RL-1 and RL-2 share schedule number 1, and RL-2 appears twice, so neither number alone
  // identifies a row.
  const leases = [lease('RL-1', '1', '100.00'), lease('RL-2', '1', '200.00'), lease('RL-2', '2', '300.00')];
  const { bank } = await openTab({
    as: 'Maarika',
    prepare: ({ bank }) => bank.answer('getLeasingContractList', { getLeasingContractList: leases }),
  });
  await see('100,00');
  // Without the first lease the other two move up by one place. A row identified by its position
  // would now stand for its neighbour, hence the press on 300,00 and the check for schedule 2.
  bank.answer('getLeasingContractList', { getLeasingContractList: leases.slice(1) });
  act(() => emit(Events.RETURNED));
  await notSee('100,00');
  // The pattern matches a whole text, so a doubled, merged or lost row changes the array.
  expect(texts().filter((text) => /^\d00,00$/.test(text))).toEqual(['200,00', '300,00']);
  await press('300,00');
  await until(() =>
    expect(bank.sent('getLeasingContractDetail')).toMatchObject([
      { request: { contractNo: 'RL-2', scheduleNo: '2' } },
    ]),
  );
});

// Each row has the name to press, the texts that must appear and a pattern that must not.
test.each([
  ['Factoring', ['Factoring limit', 'Factoring advance'], /Next payment/],
  ['Payment guarantee', ['Viljandi Villaveski AS', '1,80% per annum', 'Term of guarantee'], /Loan amount/],
  ['Guarantee limit', ['Term of total guarantee limit'], /per annum|recipient/],
  ['Loan agreement', ['Next payment 15.04.2026', 'Loan amount'], /Leased asset/],
])("a company's %s", async (name, shown, hidden) => {
  const { bank } = await openTab({
    as: 'Rein',
    profile: 'Kaasik ja Pojad OÜ',
    prepare: ({ bank }) => {
      bank.world.cast.rein.companies.weavers.clientData = undefined;
    },
  });
  await see('Loan agreement');
  await notSee(/KR-240561/);
  // Looks at the last lease request alone; any sent before it don't count.
  expect(bank.sent('getLeasingContractList').at(-1)).toEqual({ id: '14022178' });
  await press(name);
  for (const text of shown) await see(text);
  await notSee(hidden);
});

// The first row goes through the details of a loan and the second through those of a lease, as
// each has a request of its own.
test.each([
  ['getLoanDetails', 'totalAmount', /HL-210655/],
  ['getLeasingContractDetail', 'nextPaymentAmount', /JM-250483/],
] as const)(
  'a next payment that %s can’t name isn’t shown as nothing to pay',
  async (operation, field, name) => {
    const { bank } = await openTab({ as: 'Rein', prepare: ({ bank }) => bank.lack(operation, field) });
    await press(name);
    await see('Some information could not be loaded.');
    await see(/^Next payment/);
    await notSee('0,00 EUR');
    // Has to precede the retry, which would otherwise meet the same gap.
    bank.restore();
    await press('Try again');
    await see(/^(478|200),00 EUR$/);
  },
);

test('an open small loan stays while only the others can be read again', async () => {
  const { bank } = await openTab({
    as: 'Tiit',
    // Adds a second small loan, a copy under another number, so that the later answer can lose one
    // contract and still hold another.
    prepare: ({ bank: { world } }) => {
      const loans = loansOf(world.cast.tiit.customer);
      const small = loans.find(({ subType }) => subType === SMALL_LOAN);
      if (small) loans.push({ ...small, number: 'VL-2' });
    },
  });
  await press(/VL-250274/);
  await see('Debt');
  // The error beside the remaining contract makes the select in useLoanList add the stored loans
  // that did not come back. Without the error, a loan that is absent would count as ended.
  bank.edit('getActiveSmallLoanContracts', (data) => {
    data.getActiveSmallLoanContracts[0] = null;
    return [{ message: 'Down', path: ['getActiveSmallLoanContracts', 0] }];
  });
  act(() => emit(Events.RETURNED));
  // Nothing is expected to happen, so there is no change to await; the pause gives a wrong
  // redirect time to show.
  await wait(2000);
  expect(currentRoute()?.name).toBe('LoanDetails');
  await see('Debt');
});

test("a small loan's details need no request", async () => {
  const { bank } = await openTab({ as: 'Tiit' });
  await press('Payment overdue');
  await see('Next payment 15.04.2026');
  await see('Debt');
  await see(/^112,60/);
  expect(bank.sent('getLoanDetails')).toEqual([]);
});

// Each list is refused once while the customer has nothing in the other two. The empty text may
// therefore appear only after the retry, and the operation is sent twice in all.
test.each(['getLoanList', 'getActiveSmallLoanContracts', 'getLeasingContractList'])(
  'a failed %s is not an empty list, and only it is retried',
  async (operation) => {
    const { bank } = await openTab({
      as: 'Maarika',
      prepare: ({ bank }) => bank.refuse(operation, { once: true }),
    });
    await control('Try again');
    await notSee(NO_LOANS);
    await press('Try again');
    await see(NO_LOANS);
    expect(bank.sent(operation)).toHaveLength(2);
  },
);

test('without the leases, whose system is down, the loans are there', async () => {
  // The other lists have rows, so the notice names the leases instead of giving the general error.
  await openTab({ as: 'Rein', prepare: ({ bank }) => bank.refuse('getLeasingContractList', { once: true }) });
  await see('Your leases could not be loaded.');
  await see(/HL-/);
  await press('Try again');
  await see('Hire Purchase');
});

test('a loan that the bank can’t read isn’t left out without a word', async () => {
  await openTab({
    as: 'Rein',
    prepare: ({ bank }) =>
      bank.edit('getLoanList', (data) => {
        // One entry is null and the error's path points at it, while the other loans in the answer
        // stay readable.
        data.getLoanList[0] = null;
        return [{ message: 'Down', path: ['getLoanList', 0] }];
      }),
  });
  await see('Some information could not be loaded.');
  await see(/HL-/);
});

test('failed details can be retried', async () => {
  await openTab({ prepare: ({ bank }) => bank.refuse('getLoanDetails', { once: true }) });
  await press('Agreement No KL-190442');
  await press('Try again');
  await see('3,904% per annum');
});

test('a minor without the right sees neither loans nor products', async () => {
  await openTab({ as: 'Oskar' });
  await see('No rights to view loans.');
  await notSee('New application');
});

test('a small loan that the tab has not loaded leads to the tab', async () => {
  // The details are opened directly, so no list has yet put small loans into the store.
  await openApp({ route: ['LoanDetails', { loanId: 'L-1', loanSubType: 950 }] });
  await until(() => expect(currentRoute()?.name).toBe('loans'));
});

test("a product is applied for on the bank's page; a failed handover shows an error", async () => {
  const { bank } = await openTab();
  bank.fail('/eapi/handover/token', { status: 500 });
  await press('Apply', { index: 1 });
  await see('Technical error');
  expect(document.querySelector('iframe')).toBeNull();

  // Lifts the failure of the handover, without which the second attempt would end like the first.
  bank.restore();
  await press('Leasing');
  await see(/With leasing you can buy/);
  await press('Apply', { index: -1 });
  await postFromPage({ status: 'OK', data: { msg: 'LiisingEra Submitted' } });
  await see(/within 3 business days/);
  // Gives the page time to close before its absence is checked.
  await wait(500);
  expect(document.querySelector('iframe')).toBeNull();
});

const withStatus = (caseStatus: string) => ({ kestroResponse: { applicationResponse: { caseStatus } } });
const submitted = { status: 'OK', data: { msg: 'Form Submitted' } };

// The first row has both a case status and an error text, and the status wins. The two rows with
// the same submitted message differ only in the customer: it is an outcome for a company and none
// for a private person. A missing message gives no outcome.
test.each([
  [{ ...withStatus('MANUAL_PROCESSING'), data: { msg: 'riaError' } }, false, 'received'],
  [withStatus('ACTIVE_OFFER'), false, undefined],
  [submitted, true, 'submitted'],
  [submitted, false, undefined],
  [{ status: 'OK' }, true, undefined],
  [{ data: { msg: 'riaRejected' } }, false, 'notEligible'],
  [{ data: { msg: 'riaError' } }, true, 'failed'],
  [undefined, false, undefined],
])("the credit application page's message %j", (message, isCompany, outcome) => {
  expect(creditPageOutcome(message, isCompany)).toBe(outcome);
});

/**
 * A component is needed because the modals and the token come from hooks, while showCreditWebView
 * is a plain function.
 */
const Opener = () => {
  const modals = useModalProvider();
  const { accessToken } = useAuthenticationTokenSelector();
  return (
    <PrimaryButton
      title="Open"
      handleClick={() => showCreditWebView(modals, accessToken, 'PRIVATE_PERSON', t)}
    />
  );
};

test('the credit application page opens in the language, and its refusal is shown', async () => {
  const { bank } = await openApp({ content: <Opener /> });
  await press('Open');
  await postFromPage(withStatus('TERMINATED'));
  await see(/unable to offer you the requested credit card/);
  // The language is part of the page's address, which is sent along when the handover token is
  // requested.
  expect(JSON.stringify(bank.sent('/eapi/handover/token'))).toContain('/ccappl-eng?');
});
