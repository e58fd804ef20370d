// Preferences, messages and saved payments.
import { defaultAccountOf } from '@bank/features/accounts/accounts';
import { joinedOf } from '@bank/features/marketing/partners';
import { deletedSuggestionsOf } from '@bank/features/payments/recipients';
import { requestsOf } from '@bank/features/payments/requests';
import { savedPaymentsOf } from '@bank/features/payments/savedPayments';
import { feedbackOf, messagesOf } from '@bank/features/settings/messages';
import { pushSettingsOf } from '@bank/features/settings/pushSettings';
import { newId } from '@bank/server/values';
import { navigate } from '@tests/app';
import { findControls } from '@tests/page';
import { getState } from '@/core/store/store';
import { type App, type Change, customersOf, type Step } from './change';

/**
 * A function, so that each call reads the store as it is then.
 */
const profile = () => getState().profile.currentProfile;
const accounts = (app: App) => customersOf(app).flatMap((customer) => customer.accounts);
/**
 * The default account of the person's first role. Through `slice` and `map`, a person without
 * roles gives undefined instead of an error.
 */
const defaultAccount = ({ person: { roles } }: App) => roles.slice(0, 1).map(defaultAccountOf)[0];
const savedPayments = (app: App) => customersOf(app).flatMap(savedPaymentsOf);
/** Another phone changes them. */
const alterSavedPayments = (changes: Partial<ReturnType<typeof savedPayments>[number]>) => (app: App) => {
  // The new `immutableHash` makes the version that the application knows out of date, even where
  // `changes` is empty. `alter` wouldn't do, since it sets `hash`.
  for (const payment of savedPayments(app)) Object.assign(payment, changes, { immutableHash: newId() });
};

const openSettings = ['Profile and settings', 'Settings'];
const openAccount = [...openSettings, 'Current accounts', /^Reisiraha/];

const newName: Step = ['Account name', 'Household'];

/**
 * Opens the screen directly, as the undo starts from the tabs.
 */
const openAccountDetails = () => navigate('AccountDetails');

/**
 * Shared by both ways to the same form. The rows add only how they get there and, for the first,
 * how the old name is restored.
 */
const renaming = {
  operation: 'modifyAccountName',
  takes: ['directOrder'],
  commit: ['Confirm'],
  // Goes from none to one, and back to none when the undo restores "Igapäevane".
  effect: (app) => accounts(app).filter(({ name }) => name === 'Household').length,
  done: 'Household',
} satisfies Partial<Change>;

export const preferences: Change[] = [
  {
    ...renaming,
    open: { route: ['AccountDetails'] },
    reach: [/Change account name/, newName],
    undo: [openAccountDetails, /Change account name/, ['Account name', 'Igapäevane'], 'Confirm'],
  },
  {
    ...renaming,
    of: 'an account in the settings',
    reach: [...openAccount, /^Change account name/, newName],
  },
  {
    operation: 'setProfileData',
    takes: ['directOrder'],
    of: 'a default account',
    reach: openAccount,
    commit: ['Default account'],
    anew: {
      commit: ['Back', /^Tagavara/, 'Default account'],
      // The later choice is another account, so in the end the bank must hold "Tagavara" and not
      // "Reisiraha".
      stands: (app) => defaultAccount(app)?.name === 'Tagavara',
    },
    // A position, not a count. It changes by one only if the new default account stands next to
    // the old one in the list, so the order of the person's accounts matters to this row.
    effect: (app) => accounts(app).findIndex(({ iban }) => iban === defaultAccount(app)?.iban),
    // Looks in the application's store and not at the bank, to see that the application has taken
    // over the new default as well.
    done: () =>
      profile().accounts.some(({ accountName, isDefault }) => isDefault && accountName === 'Reisiraha'),
  },
  {
    operation: 'setProfileData',
    of: 'a default profile',
    open: { as: 'Rein' },
    reach: [...openSettings, 'Default profile'],
    commit: ['Emajõe Sadam AS'],
    anew: {
      commit: [/^Rein/],
      // The later choice is the person's own profile again, so the default returns to their own
      // customer number.
      stands: ({ person }) => person.defaultCustomer === person.customerNumber,
    },
    // Turns from true to false when the company becomes the default.
    effect: ({ person }) => person.defaultCustomer === person.customerNumber,
    done: () => profile().customerName === 'Emajõe Sadam AS',
  },
  {
    operation: 'setPushNotificationSettings',
    of: 'a switch',
    reach: ['Profile and settings', 'Notifications'],
    commit: ['Outgoings'],
    // The other switch is of the same record: in the end, both are as the user has set them.
    anew: {
      commit: ['Incomings'],
      // Both switches must hold within one role: "Incomings" has been switched off by the later
      // choice, and "Outgoings" is still on from the first. A request that sent an old value of
      // the other switch would fail here.
      stands: ({ person }) =>
        person.roles
          .map(pushSettingsOf)
          .some(({ incoming, outgoing }) => !incoming.isActive && outgoing.isActive),
    },
    // Starts as false, since the press on "Outgoings" is what switches it on.
    effect: ({ person }) => person.roles.some((role) => pushSettingsOf(role).outgoing.isActive),
    // A second press would switch it off again.
    repeat: [],
    again: [],
    // Reads the state that the switch itself reports, not the bank's.
    done: () => findControls('Outgoings').some((element) => element.matches('[aria-checked="true"]')),
  },
  {
    operation: 'setPushNotificationSettings',
    of: 'a smallest amount',
    reach: ['Profile and settings', 'Notifications', /from amount/, [/^Amount, from which/, '20']],
    commit: ['Confirm'],
    anew: {
      commit: [[/^Amount, from which/, '30'], 'Confirm'],
      // The bank keeps cents: the 30 typed into the field is stored as 30_00.
      stands: ({ person }) => person.roles.some((role) => pushSettingsOf(role).incoming.minCents === 30_00),
    },
    // True while the smallest amount is the 20 euros of `commit`; the later choice of 30 makes it
    // false again.
    effect: ({ person }) => person.roles.some((role) => pushSettingsOf(role).incoming.minCents === 20_00),
    done: /from amount 20/,
  },
  {
    operation: 'setConsent',
    open: { route: ['Partners'] },
    reach: ['Join'],
    commit: ['Join the programme'],
    // Counts customers that have joined at least one partner, not the partners, so joining again
    // adds nothing.
    effect: (app) => customersOf(app).filter((customer) => joinedOf(customer).size > 0).length,
    done: /^You have joined Kutrela!/,
  },
];

const openMessages: Step[] = [/^(New messages|Messages)$/];

export const messages: Change[] = [
  {
    operation: 'sendMessage',
    reach: [...openMessages, 'New message', ['Subject', 'Kaart'], ['Message', 'Tere']],
    commit: ['Send'],
    // Counts every message of the person's customers, so one that was sent twice shows as two
    // more.
    effect: (app) => customersOf(app).flatMap(messagesOf).length,
    done: /Your message has been sent/,
  },
  {
    operation: 'sendFeedback',
    reach: [...openMessages, 'Feedback on the app', ['Feedback on the app', 'Tore']],
    commit: ['Send'],
    // Feedback is kept for the person, not for a customer as messages are.
    effect: ({ person }) => feedbackOf(person).length,
    done: /Your feedback has been sent/,
  },
  {
    operation: 'createRequestToPay',
    open: { route: ['paymentsTab'] },
    reach: ['Money request', ['Amount', '7'], ['Description', 'Lunch']],
    commit: ['Send request'],
    // A request moves no money, so it may be made twice.
    repeat: [],
    no: '',
    // Counts the requests of the whole bank, so each one made shows, whoever it belongs to.
    effect: ({ bank }) => requestsOf(bank.world).values().length,
    done: /requestpmt\?id=/,
  },
];

export const templates: Change[] = [
  {
    operation: 'addPredefinedPayment',
    takes: ['directOrder'],
    open: { route: ['LastPayments'] },
    reach: [/^Marko Kivisild/, ['Amount', '3'], 'Pay', 'Confirm', 'Save payment', 'Next', ['Name', 'Marko']],
    // It is offered once, when the payment is made.
    reopen: [],
    commit: ['Next'],
    // Saving adds a record, so a repeated save would show as a second one.
    effect: (app) => savedPayments(app).length,
    done: 'The payment is saved in the list of saved payments.',
  },
  {
    operation: 'modifyPredefinedPayment',
    takes: ['directOrder'],
    open: { route: ['paymentsTab'] },
    reach: ['Saved payments', 'Change: Joogatund', ['Amount', '6']],
    commit: ['Save'],
    undo: [() => navigate('paymentsTab'), 'Saved payments', 'Change: Joogatund', ['Amount', '24'], 'Save'],
    elsewhere: alterSavedPayments({ description: 'Aprill' }),
    shows: ['Description', 'Aprill'],
    // The other phone gives all saved payments the description "Aprill", so all of them must still
    // have it after the user has saved the new amount.
    keeps: (app) => savedPayments(app).every(({ description }) => description === 'Aprill'),
    // The amount is compared as a number, so "6" and "6.00" are the same. The undo sets 24 and
    // brings the count back down.
    effect: (app) => savedPayments(app).filter(({ amount }) => Number(amount.value) === 6).length,
    done: /6,00 EUR/,
  },
  {
    operation: 'deletePredefinedPayment',
    takes: ['directOrder'],
    open: {
      route: ['paymentsTab'],
      // Takes the first saved payment away beforehand. "Joogatund" must be the only one left, or
      // deleting it wouldn't lead to the text about an empty list.
      prepare: ({ bank }) => savedPaymentsOf(bank.world.cast.kadri.customer).splice(0, 1),
    },
    reach: ['Saved payments'],
    commit: ['Delete: Joogatund', 'Yes'],
    elsewhere: alterSavedPayments({ beneficiaryName: 'Jooga' }),
    shows: /^Jooga - /,
    // Falls by one with the deletion, here from one to none.
    effect: (app) => savedPayments(app).length,
    done: 'You have no saved payments.',
  },
  {
    operation: 'deletePredefinedPayment',
    takes: ['directOrder'],
    of: 'a recipient',
    open: { route: ['LastPayments'] },
    commit: ['Delete: Joogatund', 'Yes'],
    elsewhere: alterSavedPayments({}),
    // Falls by one too, but other saved payments may remain, as this row removes none beforehand.
    // Its `elsewhere` changes only the version, so there is nothing for `shows` to look for.
    effect: (app) => savedPayments(app).length,
    done: 'Beneficiary deleted',
  },
  {
    operation: 'deletePaymentSuggestion',
    open: { route: ['LastPayments'] },
    commit: ['Delete: Marko Kivisild', 'Yes'],
    // The bank notes a deleted suggestion in a set for the role. Roles with a non-empty set are
    // counted, so the number rises once and not again with a second deletion.
    effect: ({ person }) => person.roles.filter((role) => deletedSuggestionsOf(role).size > 0).length,
    done: 'Beneficiary deleted',
  },
];
