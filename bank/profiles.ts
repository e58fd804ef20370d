// The signed-in person and the customers they may act for.
import { accountOf, toBankAccount } from './accounts.ts';
import type { CardPayments } from './cardPayments.ts';
import type { Answers, Asking } from './graphql.ts';
import type { Identifications } from './identification.ts';
import type { ClientDataDates, Customer, Person, Role } from './people/types.ts';
import { ageOf } from './personalCode.ts';
import type { PushedPayments } from './pushedPayments.ts';
import { amount, DAY, isoDate, isoTime } from './values.ts';
import type { World } from './world.ts';

/**
 * Answers the queries about who is signed in, whom they may act for and what the application
 * should show about each customer. Small converters turn stored people, customers and roles into
 * the shapes sent out, and createProfiles binds them to the clock and to the services that know of
 * pending payments and sign-ins. Answers for a person start from the signed-in person, those for a
 * customer from the chosen role. They are computed anew on each call, so a change made by
 * setProfileData shows in the next answer.
 */
const ADULT = 18;
/**
 * Together with DRAFT, the status numbers sent with the loyalty contract.
 */
const ENFORCED = 1;
const DRAFT = 0;

/**
 * Keyed by the customer's kind, so toProfile can look it up directly. Private customers get an
 * entry with blank fields instead of none, which keeps the shape the same for both.
 */
const managers = {
  COMPANY: {
    firstName: 'Helena',
    lastName: 'Raudsepp',
    phoneNumber: '+372 680 1044',
    email: 'helena.raudsepp@ruvopank.example',
  },
  PRIVATE_PERSON: { firstName: '', lastName: '', phoneNumber: '', email: '' },
};

/**
 * Also keyed by kind: a new kind of customer needs an entry here and in managers.
 */
const cardTypes = {
  COMPANY: [
    { cardClass: 'DEBIT', cardLayoutType: '31', cardDesign: 'BD1' },
    { cardClass: 'DEBIT', cardLayoutType: '41', cardDesign: 'BD1' },
    { cardClass: 'CREDIT', cardLayoutType: '33', cardDesign: 'BC1' },
  ],
  PRIVATE_PERSON: [
    { cardClass: 'DEBIT', cardLayoutType: '32', cardDesign: 'PD1' },
    { cardClass: 'DEBIT', cardLayoutType: '42', cardDesign: 'PD1' },
    { cardClass: 'CREDIT', cardLayoutType: '30', cardDesign: 'PC1' },
    { cardClass: 'OV', cardLayoutType: '80', cardDesign: '' },
  ],
};

/** The customer-messaging service knows a customer by this name. */
export const messagingId = ({ number }: Customer) => `ruvo-${number}`;

/**
 * The three dates come as a set: without stored dates all of them are null, never just some.
 */
const toClientData = (dates?: ClientDataDates) => ({
  dateOfExecution: dates ? isoDate(dates.reviewedAt) : null,
  startUpdateDate: dates ? isoDate(dates.askFrom) : null,
  nextUpdateDate: dates ? isoDate(dates.dueAt) : null,
});

/**
 * Used both inside the profile and on its own by getPaymentBlockFlags, so the two answers can't
 * disagree. A customer without orders gets false three times.
 */
const toPaymentFlags = ({ orders }: Customer) => ({
  hasUnconfirmedPayments: orders.some(({ stage }) => stage === 'unconfirmed'),
  hasFailedOperations: orders.some(({ stage }) => stage === 'failed'),
  hasAwaitingOperations: orders.some(({ stage }) => stage === 'awaiting'),
});

/**
 * Combines three views: the customer's data, the role's rights over them, and the person's choice
 * of default customer. Accounts are left out as an empty list when the role may not view them. A
 * loyalty-only customer is sent null for rights, although the role's own rights still decide about
 * the accounts.
 */
const toProfile = (role: Role, person: Person, now: number) => {
  const { customer, rights, type } = role;
  // Companies have no personal code, so their age is null and isUnderage comes out false, instead
  // of failing on an empty code.
  const age = customer.personalCode ? ageOf(customer.personalCode, now) : null;
  // The two debt flags are independent: a customer with one claim of the bank and one of a
  // bailiff, like Tiit, has both set, while no claims leave both false.
  const hasBankDebts = customer.claims.some(({ isThirdParty }) => !isThirdParty);
  const hasThirdPartyDebts = customer.claims.some(({ isThirdParty }) => isThirdParty);
  return {
    ...toPaymentFlags(customer),
    age,
    isUnderage: age !== null && age < ADULT,
    brazeExternalId: messagingId(customer),
    backendPaymentConfirmEnabled: false,
    isFakeVarnelProfile: customer.isLoyaltyOnly,
    customerName: customer.name,
    customerFirstName: customer.firstName,
    customerLastName: customer.lastName,
    customerNameOnCard: customer.name.toUpperCase(),
    customerNumber: customer.number,
    personalCode: customer.personalCode,
    regNumber: customer.registryCode,
    aliasAllowed: customer.kind === 'PRIVATE_PERSON' && customer.accounts.length > 0,
    customerType: customer.kind,
    isDefault: customer.number === person.defaultCustomer,
    hasDebts: customer.claims.length > 0,
    debtFlags: { hasBankDebts, hasThirdPartyDebts },
    hasMessages: customer.hasMessages,
    profileType: type,
    cdq: toClientData(customer.clientData),
    customerManager: managers[customer.kind],
    rights: customer.isLoyaltyOnly ? null : rights,
    availableCardTypes: cardTypes[customer.kind],
    customerAddress: customer.address,
    customerPostalAddress: customer.address,
    accounts: rights.canViewAccounts
      ? customer.accounts.map((account) => toBankAccount(account, role, now))
      : [],
    options: customer.options,
  };
};

/**
 * Without a loyaltyId the answer is still an object, with hasContract false, an empty customerId
 * and the status DRAFT, so the caller needs no null check.
 */
const toLoyaltyContract = ({ loyaltyId }: Person) => ({
  hasContract: loyaltyId !== undefined,
  customerId: loyaltyId ?? '',
  status: loyaltyId ? ENFORCED : DRAFT,
  requiresDigitalSigning: false,
});

/**
 * Joins two kinds of held money: reserved bookings of all accounts, in their account's currency,
 * followed by claims, in the default one. The list isn't sorted by time. The subject is the card
 * terminal if there is one, otherwise the counterparty's name, so a reservation without a card
 * needs a counterparty. A claim counts as a debt and is typed by who makes it: Tiit's 1490 owed to
 * the bank becomes LOAN, the bailiff's 4800 OTHER.
 */
const toReservations = ({ accounts, claims }: Customer) => [
  ...accounts.flatMap(({ bookings, currency }) =>
    bookings
      .filter(({ isReservation }) => isReservation)
      .map(({ cents, time, counterparty, description, operationClass, card }) => ({
        reservationType: 'ACCOUNT',
        reservedAmount: amount(cents, currency),
        chargeAmount: amount(cents, currency),
        reservationTime: isoTime(time),
        subject: card?.terminal ?? counterparty.name,
        description: description ?? '',
        operationClass: operationClass ?? null,
        cardPaymentSubType: card?.subType ?? null,
        isThirdParty: false,
        showAsDebt: false,
      })),
  ),
  ...claims.map(({ cents, heldAt, claimant, description, isThirdParty }) => ({
    reservationType: isThirdParty ? 'OTHER' : 'LOAN',
    reservedAmount: amount(cents),
    chargeAmount: amount(cents),
    reservationTime: isoTime(heldAt),
    subject: claimant,
    description,
    operationClass: null,
    cardPaymentSubType: null,
    isThirdParty,
    showAsDebt: true,
  })),
];

/** Bonus money is counted in points of a cent each. */
const toBonusPoints = ({ personalCode, loyaltyId }: Person, now: number) =>
  loyaltyId
    ? {
        personalCode,
        expiringAmount: 2.4,
        expiringAmountPoints: 240,
        bonusBalance: 17.85,
        bonusBalancePoints: 1785,
        expireDate: isoDate(now + 40 * DAY),
        achievedLevel: 2,
        sumToNextLevel: 64.2,
      }
    : null;

/**
 * Counts over all accounts of the customer, and by the card's subtype alone, so a reserved card
 * payment of that subtype counts as well.
 */
const cardPaymentsThisMonth = ({ accounts }: Customer, now: number) => {
  // The year and month, such as 2026-03 from 2026-03-14. Keeping the year stops the same month of
  // last year from matching, and the count starts again from zero when the month changes.
  const month = isoDate(now).slice(0, 7);
  return accounts
    .flatMap(({ bookings }) => bookings)
    .filter(
      ({ card, time }) => card?.subType === 'CARDPAYMENT_SUBTYPE_PMNT' && isoDate(time).startsWith(month),
    ).length;
};

/**
 * The campaign and agreement dates are offsets from now, so the campaign is always 20 days old
 * with 40 to go. Lists that don't apply are empty, not null: companies get no campaigns, and
 * customers without a donation agreement no charityAgreements.
 */
const toAdditionalData = (customer: Customer, now: number) => ({
  crmCustomerContacts: { contactEmail: customer.email, contactPhoneNumber: customer.phoneNumber },
  customerDepositCampaigns:
    customer.kind === 'PRIVATE_PERSON'
      ? [
          {
            campaignType: 'TH_EUR_06',
            name: 'Talvehoius',
            code: 'TALV',
            dateFrom: isoDate(now - 20 * DAY),
            dateTo: isoDate(now + 40 * DAY),
            percentage: '2.75',
          },
        ]
      : [],
  currentMonthTransactionsCount: cardPaymentsThisMonth(customer, now),
  charityAgreements: customer.hasDonationAgreement
    ? [
        {
          partnerCode: 'APM01',
          agreementNumber: `K-${customer.number}`,
          agreementDate: isoDate(now - 400 * DAY),
          endDate: null,
          containerId: null,
        },
      ]
    : [],
});

/**
 * Fields may be left out or null, and setProfileData treats both as no change.
 */
type ProfileSettings = {
  accountNumber?: string | null;
  /**
   * Read only together with accountNumber; on its own it has no effect.
   */
  currency?: string | null;
  /**
   * Only true does anything. False doesn't take the default away; that happens when another
   * customer is chosen.
   */
  isDefault?: boolean | null;
};

/**
 * Takes now as a function and calls it for each request, so ages and dates follow the clock
 * instead of staying at the moment of creation.
 */
export const createProfiles = (
  { now }: World,
  identifications: Identifications,
  pushedPayments: PushedPayments,
  cardPayments: CardPayments,
): Answers => ({
  forPerson: {
    // The age at the top is the signed-in person's, while each profile carries its own customer's,
    // so a parent's answer can hold an adult and a child. What is pending is looked up by the
    // person's code, whichever customer they act for.
    getAppProfile: (_: unknown, { person }: Asking) => {
      const age = ageOf(person.personalCode, now());
      return {
        age,
        isUnderage: age < ADULT,
        agreements: [
          {
            username: person.username,
            authenticatedUserCode: person.personalCode,
            firstName: person.firstName,
            lastName: person.lastName,
            agreementId: `IB${person.username}`,
            customerNumber: person.customerNumber,
            profiles: person.roles.map((role) => toProfile(role, person, now())),
          },
        ],
        ovContract: toLoyaltyContract(person),
        pendingMastercardPayments: cardPayments.pendingFor(person.personalCode),
        pendingBiometricPayments: pushedPayments.pendingFor(person.personalCode),
        pendingBiometricAuthentications: identifications.pendingFor(person.personalCode),
        serverTime: isoTime(now()),
      };
    },
    getBonusPoints: (_: unknown, { person }: Asking) => toBonusPoints(person, now()),
  },

  forCustomer: {
    getProfileData: (_: unknown, role, { person }) => toProfile(role, person, now()),
    // Nothing is cached here, so there is nothing to do but confirm.
    clearUserProfileDataCache: () => true,
    getPaymentBlockFlags: (_: unknown, { customer }) => toPaymentFlags(customer),
    getReservations: (_: unknown, { customer }) => toReservations(customer),
    getAdditionalProfileData: (_: unknown, { customer }) => toAdditionalData(customer, now()),
    // The points belong to the person, so they show only under the person's own customer number;
    // acting for a company or a child gives null.
    getBonusPointsForSelectedProfile: (_: unknown, { customer }, { person }) =>
      customer.number === person.customerNumber ? toBonusPoints(person, now()) : null,

    /** With an account, makes it the customer's first one; with the flag alone, the customer the person's first one. */
    setProfileData: ({ accountNumber, currency, isDefault }: ProfileSettings, role, { person }) => {
      if (accountNumber) {
        // Looked up before any flag changes, so an error thrown here leaves the accounts as they
        // were.
        const chosen = accountOf(role, { accountNumber, currency });
        // Sets one flag and clears the rest in a single pass. The comparison is by identity, so
        // accountOf has to return the very object from the customer's list.
        for (const account of role.customer.accounts) account.isDefault = account === chosen;
      }
      // Stored on the person, unlike the account flag above, which sits on the customer and is
      // seen by everyone who acts for them.
      if (isDefault) person.defaultCustomer = role.customer.number;
      return true;
    },
  },
});
