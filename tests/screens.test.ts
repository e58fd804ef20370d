// A screen must not take a failure for an empty result, nor wait for ever. While the bank refuses every query, each
// shows the same as otherwise, or a failure whose retry leads there, and React has nothing to warn of.
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { features } from '@/app/features';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import type { TabParams } from '@/banking/navigation/routes';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { Events, emit } from '@/core/events';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch } from '@/core/store/store';
import { noteActivity } from '@/features/auth/session/activity';
import { currentRoute, openApp, press, startApp, wait } from './app';
import { lookAway } from './lookAway';
import { findControls, findFields, isDisabled, textsInFront } from './page';
import { loadPdfLibrary } from './pdf';
import { routeParams, SHOWN_ORDER } from './routeParams';
import { thinOut } from './scant';

loadPdfLibrary();

/** Some parameters open a sheet. */
const tabs: { [Name in keyof TabParams]: TabParams[Name][] } = {
  overviewTab: [undefined, { shouldOpenMessages: 'true' }, { shouldOpenProfileSheet: true }],
  paymentsTab: [
    undefined,
    { showOverView: true },
    { showAgreements: 'E_BILLS' },
    { showAgreements: 'RECURRING_PAYMENTS' },
  ],
  cardsTab: [undefined],
  loans: [undefined],
  moreTab: [undefined],
};

const screens: { name: string; params?: object }[] = [
  ...features.flatMap((feature) => Object.keys(feature.screens).map((name) => ({ name }))),
  ...Object.entries(tabs).flatMap(([name, all]) => all.map((params) => ({ name, params }))),
];

/** All but what the home screen can't open without. */
const isRefused = async (request: Request) =>
  /"query":"query (?!getAppProfile|getProfileData)/.test(await request.clone().text());

const open = async (name: string, params?: object) => {
  act(() => rootNavigation.dispatch(CommonActions.navigate(name, params)));
  await wait(3000);
};

const isOpen = (name: string) => currentRoute()?.name === name;

/** A screen that has nothing to show leads elsewhere. */
const contentOf = async (name: string) => {
  // The card that came first stays in front.
  act(() => emit(Events.SCROLL_TO_FIRST_CARD));
  await wait(1000);
  return isOpen(name) ? textsInFront() : currentRoute()?.name;
};

test.each(screens.map((screen) => ({ ...screen, sheet: Object.keys(screen.params ?? {}).join() })))(
  '$name $sheet shows that its queries have failed, and loads again',
  async ({ name, params }) => {
    const warn = vi.spyOn(console, 'error');
    let route: [string, object?] = [name, params];
    const { bank } = await openApp({
      prepare: (app) => {
        const records = new Map(Object.entries(routeParams(app.bank.world)));
        route = [name, params ?? records.get(name)];
        dispatch(setPaymentOrder({ ...createEmptyOrder(null), id: SHOWN_ORDER }));
        app.bank.intercept(async (request, ask) =>
          (await isRefused(request))
            ? Response.json({ data: null, errors: [{ message: 'Refused' }] })
            : ask(request),
        );
      },
    });
    await press('Close');
    await open(...route);
    bank.restore();
    // Each part of a screen has its own retry.
    for (let retries = 0; retries < 3 && findControls('Try again').length > 0; retries++) {
      await press('Try again');
      await wait(1000);
    }
    // An advertisement that has come late waits for the next visit.
    if (name in tabs && !params) await open('paymentsTab');
    // The screen may have led to the list while its record was missing.
    if (!isOpen(name)) await open(...route);
    const recovered = await contentOf(name);

    await startApp();
    await open(...route);
    expect(recovered).toEqual(await contentOf(name));
    expect(recovered).not.toContain('Try again');
    // An account number has to stand in groups of four: otherwise nobody can compare it.
    expect(document.body.textContent).not.toMatch(/[A-Z]{2}\d{18}/);
    expect(warn).not.toHaveBeenCalled();
  },
);

test('whoever looks at another application for ten seconds finds every screen as it was', async () => {
  let params = new Map<string, object | undefined>();
  const { bank } = await openApp({
    prepare: (app) => {
      params = new Map(Object.entries(routeParams(app.bank.world)));
      dispatch(setPaymentOrder({ ...createEmptyOrder(null), id: SHOWN_ORDER }));
    },
  });
  for (const screen of screens) {
    // A sheet would cover the next tab, and the bank knows nothing of the order that the confirmation shows.
    if (screen.params || screen.name === 'PaymentConfirmation') continue;
    noteActivity();
    await open(screen.name, params.get(screen.name));
    for (const field of findFields(/(?:)/))
      if (!isDisabled(field) && !field.readOnly) fireEvent.change(field, { target: { value: '123' } });
    await wait(5000);
    await lookAway(bank, screen.name);
  }
});

test.each([
  ['getStatementTransaction', 'tppName', 'AccountStatementDetails'],
  ['getDepositProfile', 'cancellationReasons', 'DepositDetailsView'],
  ['getCreditCardOffer', 'cardDesign', 'CCOfferView'],
  ['getRegularPaymentAgreements', 'tppName', 'RecurringPaymentAgreementDetails'],
  ['getOVContract', 'newPaymentDay', 'OVCardCreditSettings'],
])('all but %s’s %s is shown while the bank can’t read that', async (operation, field, name) => {
  let params: object | undefined;
  const { bank } = await openApp({
    prepare: (app) => {
      params = new Map<string, object | undefined>(Object.entries(routeParams(app.bank.world))).get(name);
      app.bank.lack(operation, field);
    },
  });
  const notice = ['Some information could not be loaded.', 'Try again'];
  await open(name, params);
  const shown = textsInFront().filter((text) => !notice.includes(text));
  bank.restore();
  await startApp();
  await open(name, params);
  expect(shown).toEqual(textsInFront());
});

/** Without these texts, these screens would say something false, or have it signed: they show a failure. */
const needAll =
  /^(AutomatedPayment|Bonus|CCOffer|ChildDeposit|CreateDeposit|Debts|Deposit[DT]|Digital|EBill|LastPayments|RegisterDigital|SimplifiedBulk|paymentsTab)/;

test.each([
  { left: 'texts', hasErrors: false },
  { left: 'records', hasErrors: false },
  { left: 'items', hasErrors: false },
  { left: 'texts', hasErrors: true },
] as const)(
  'every screen shows what there is while the bank leaves out $left that it needn’t send, with errors: $hasErrors',
  async ({ left, hasErrors }) => {
    const warn = vi.spyOn(console, 'error');
    let params = new Map<string, object | undefined>();
    await openApp({
      prepare: ({ bank }) => {
        params = new Map(Object.entries(routeParams(bank.world)));
        dispatch(setPaymentOrder({ ...createEmptyOrder(null), id: SHOWN_ORDER }));
        bank.intercept(async (request, ask) => {
          const isQuery = /"query":"query /.test(await request.clone().text());
          return isQuery ? thinOut(await ask(request), left, hasErrors) : ask(request);
        });
      },
    });
    const faults: string[] = [];
    for (const { name } of screens) {
      if (hasErrors && needAll.test(name)) continue;
      await open(name, params.get(name));
      const shown = textsInFront().join(' | ');
      if (/A problem occurred|can't be shown|(?<!method )undefined|null|NaN|Invalid/.test(shown))
        faults.push(`${name}: ${shown}`);
    }
    expect(faults).toEqual([]);
    expect(warn).not.toHaveBeenCalled();
  },
);
