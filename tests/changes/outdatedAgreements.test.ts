/*
 * Changes standing orders, e-invoices, deposits and savers here while the bank's own record is
 * altered behind the open screen. `tryOutdated` walks to the form, runs `elsewhere` on the bank's
 * data, and expects the first commit to be refused and the second to succeed. No case has a
 * `retry`, so the same commit steps must work again from the screen that the refusal leaves. The
 * finders look the record up anew at each call, since `elsewhere` and `result` run at different
 * times. They go by something that no case changes, and throw if the record is gone.
 */
import { depositsOf, updateDeposit } from '@bank/features/deposits/deposits';
import { Rule, saverOf, settingsOf } from '@bank/features/saver/savers';
import { eBillAgreementsOf } from '@bank/features/standing/eBills';
import { standingOrdersOf } from '@bank/features/standing/standingOrders';
import { newId } from '@bank/server/values';
import { navigate } from '@tests/app';
import { expect } from 'vitest';
import { found, type Outdated, tryOutdated } from './outdated';
import { type App, customersOf } from './runner';

const standingOrder = (app: App) =>
  found(
    customersOf(app)
      .flatMap(standingOrdersOf)
      .find(({ terms }) => terms.beneficiaryName === 'Muusikakool Noot'),
  );
/**
 * Takes the seller first and returns a finder, so that the record is looked up when a case runs
 * and not when the file loads.
 */
const eBill = (seller: string) => (app: App) =>
  found(
    customersOf(app)
      .flatMap(eBillAgreementsOf)
      .find(({ terms }) => terms.seller.name === seller),
  );
const [water, telecom] = [eBill('Kihelkonna Vesi OÜ'), eBill('Sidekiir OÜ')];
/**
 * Goes by the sum, 10 000,00 EUR in cents, because the cases below change the name. A second
 * deposit of the same sum would make it unclear which one is meant.
 */
const termDeposit = (app: App) =>
  found(
    customersOf(app)
      .flatMap(depositsOf)
      .find(({ cents }) => cents === 10_000_00),
  );
const childDeposit = (app: App) =>
  found(
    customersOf(app).flatMap((customer) => (customer.firstName === 'Mia' ? depositsOf(customer) : []))[0],
  );
const saver = (app: App) => found(customersOf(app).map(saverOf)[0]);
/**
 * A step of its own, as the id of the agreement is known only once the app is open.
 */
const openSaver = (app: App) => navigate('DigitalSaverOverview', { agreementId: saver(app).id });
/**
 * Touches the name alone, so a goal that the user sets can be told from it in the result.
 */
const renameSaver = (app: App) => updateDeposit(saver(app), { name: 'Norra' });

const tab = { route: ['paymentsTab'] } satisfies Outdated['open'];

tryOutdated([
  {
    of: 'a standing order',
    open: tab,
    reach: ['Standing orders', 'Muusikakool Noot', ['Amount', '41']],
    elsewhere: (app) => {
      const order = standingOrder(app);
      // Replaces the terms as a whole and gives the record a new hash with them. The beneficiary
      // must stay, as the finder goes by it.
      Object.assign(order, { terms: { ...order.terms, description: 'Klaver' }, hash: newId() });
    },
    commit: ['Confirm changes'],
    shows: ['Description', 'Klaver'],
    done: 'Agreement has been changed',
    // The amount was typed before the refusal, and the second try only presses the button. So the
    // 41 has to outlast the reload of the record, and the new description must not be overwritten
    // by the old one.
    result: (app) => expect(standingOrder(app).terms).toMatchObject({ cents: 41_00, description: 'Klaver' }),
  },
  {
    of: 'the end of a standing order',
    open: tab,
    reach: ['Standing orders', 'Muusikakool Noot'],
    elsewhere: (app) => Object.assign(standingOrder(app), { name: 'Klaver', hash: newId() }),
    commit: ['Cancel this agreement', 'Yes'],
    shows: ['Short name of standing order', 'Klaver'],
    done: 'Add new',
    // The finder throws once the order is no longer in the list, which is the proof that it has
    // ended.
    result: (app) => expect(() => standingOrder(app)).toThrow(),
  },
  {
    of: 'an ordered e-invoice',
    open: tab,
    reach: ['E-invoices', 'Suvila vesi', 'E-invoice name', ['E-invoice name', 'Vesi'], 'Confirm'],
    elsewhere: (app) => {
      const { rainyDay } = app.bank.world.cast.kadri.accounts;
      Object.assign(water(app), { terms: { ...water(app).terms, account: rainyDay }, hash: newId() });
    },
    commit: ['Confirm changes'],
    shows: /10024419/,
    done: 'E-invoice has been changed.',
    // The name comes from the user and the account from the other phone. Sending the account that
    // the form was opened with would undo the second.
    result: (app) =>
      expect(water(app)).toMatchObject({
        name: 'Vesi',
        terms: { account: app.bank.world.cast.kadri.accounts.rainyDay },
      }),
  },
  {
    of: 'an automatic e-invoice',
    open: tab,
    reach: ['E-invoices', 'Sidekiir OÜ', ['Payment limit', '41']],
    elsewhere: (app) =>
      Object.assign(telecom(app), { terms: { ...telecom(app).terms, paymentDay: 11 }, hash: newId() }),
    commit: ['Confirm changes'],
    shows: 'Day 11 of each month',
    done: 'E-invoice standing order agreement has been changed.',
    // '41' was typed in euros and is kept as 4100 cents, beside the other phone's day.
    result: (app) => expect(telecom(app).terms).toMatchObject({ limit: 41_00, paymentDay: 11 }),
  },
  {
    of: 'a term deposit',
    open: { as: 'Helmi', route: ['moreTab'] },
    reach: ['Pensionilisa'],
    elsewhere: (app) => updateDeposit(termDeposit(app), { name: 'Vanadus' }),
    commit: ['Change: Automatic extension', 'No extension', 'Confirm', 'Agree'],
    shows: 'Vanadus',
    done: 'The term deposit agreement has been changed.',
    // 'F' is what the choice of no extension leaves at the bank.
    result: (app) => expect(termDeposit(app)).toMatchObject({ name: 'Vanadus', renewal: 'F' }),
  },
  {
    of: 'the end of a term deposit',
    open: { as: 'Helmi', route: ['moreTab'] },
    reach: ['Pensionilisa'],
    elsewhere: (app) => updateDeposit(termDeposit(app), { name: 'Vanadus' }),
    commit: ['Terminating the agreement', 'Yes', 'Immediately'],
    shows: 'Vanadus',
    done: 'The term deposit agreement has been terminated.',
    // Unlike a standing order, the ended deposit can still be found, so its state is read instead
    // of expecting a throw.
    result: (app) => expect(termDeposit(app).state).toBe(4),
  },
  {
    of: "a child's deposit",
    open: { as: 'Helmi', profile: 'Mia Saar', route: ['moreTab'] },
    reach: [/EUR/, 'Settings'],
    elsewhere: (app) => updateDeposit(childDeposit(app), { name: 'Mia' }),
    commit: [/: Deposit name/, ['Name', 'Ülikool'], 'Confirm'],
    shows: 'Mia',
    done: 'The name of the deposit has been changed.',
    // Both phones change the same field here, so only the user's name can remain: 'Mia' is shown
    // after the refusal and then replaced.
    result: (app) => expect(childDeposit(app).name).toBe('Ülikool'),
  },
  {
    of: "a saver's goal",
    open: { as: 'Maret' },
    reach: [openSaver],
    elsewhere: renameSaver,
    commit: [/Goal 1/, ['Goal', '2000'], 'Confirm'],
    shows: 'Norra',
    done: 'The name/goal of the Coinvale has been changed.',
    // The goal is typed again in the second try, as its steps begin with opening the goal. 2000
    // euros are 200000 cents.
    result: (app) => expect(saver(app)).toMatchObject({ name: 'Norra', cents: 2000_00 }),
  },
  {
    of: "a saver's settings",
    open: { as: 'Maret' },
    reach: [openSaver, 'Settings'],
    elsewhere: renameSaver,
    commit: ['Change: Goal', ['Goal', '2000'], 'Confirm'],
    shows: 'Norra',
    done: 'The goal of the Coinvale has been changed.',
    result: (app) => expect(saver(app)).toMatchObject({ name: 'Norra', cents: 2000_00 }),
  },
  {
    of: "a saver's rule",
    open: { as: 'Maret' },
    reach: [openSaver, /Rounding up/, 'Linked accounts', /Majapidamine/, 'Ready', 'Ready'],
    elsewhere: (app) => {
      // The settings are written in place, and the deposit is then updated without any new value
      // of its own.
      Object.assign(settingsOf(saver(app)), { rule: Rule.FIXED, fixedCents: 2_00 });
      updateDeposit(saver(app));
    },
    commit: ['Confirm'],
    shows: '2,00 EUR on each transaction',
    done: 'Savings method settings have been changed.',
    // The two accounts are the user's doing, from the steps before the refusal, and must still be
    // chosen when only the last button is pressed again. Just their number is compared.
    result: (app) =>
      expect(settingsOf(saver(app))).toMatchObject({ fixedCents: 2_00, accounts: { length: 2 } }),
  },
  {
    of: 'the end of a saver',
    open: { as: 'Maret' },
    reach: [openSaver, 'Settings'],
    elsewhere: renameSaver,
    commit: ['Closing the Coinvale', 'Yes', /Immediately/],
    shows: 'Norra',
    done: 'The Coinvale agreement has been terminated.',
    result: (app) => expect(() => saver(app)).toThrow(),
  },
]);
