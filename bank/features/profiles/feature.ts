// The signed-in person and the customers they may act for.

import { ageOf, isAdult } from '../../identity/personalCode.ts';
import type { ClientDataDates, Person, Role } from '../../people/types.ts';
import type { Reservation } from '../../schema.generated.ts';
import { accountOf, accountsOf, hasRight } from '../../server/access.ts';
import type { ProfileSource } from '../../server/context.ts';
import type { Feature } from '../../server/feature.ts';
import { amount } from '../../server/money.ts';
import { requireValid } from '../../server/refusals.ts';
import { isoDate, isoTime } from '../../server/values.ts';
import { startingPointOf } from '../accounts/accounts.ts';
import { clientDataOf, onboarding } from './pages.ts';

/**
 * A customer without recorded dates gets an object with three nulls, not a null in its place.
 */
const toClientData = (dates?: ClientDataDates) => ({
  dateOfExecution: dates ? isoDate(dates.reviewedAt) : null,
  startUpdateDate: dates ? isoDate(dates.askFrom) : null,
  nextUpdateDate: dates ? isoDate(dates.dueAt) : null,
});

/** Only what somebody does for the customer takes their address and contacts. */
const knowsContacts = (role: Role) =>
  (['clientData', 'debitCard', 'loanAgreement'] as const).some((right) => hasRight(role, right, 'READ'));

/**
 * Describes one customer as seen through one role. What the role may not see is left empty and not
 * refused, so that a person's list of profiles can still be shown. Options appear through their
 * deadline day: ISO dates compare correctly as text, so a deadline equal to today is still
 * included.
 */
const toProfile = (role: Role, person: Person, now: number): ProfileSource => {
  // The type and rights are the role's, so two people who act for the same customer can get
  // different profiles.
  const { customer, rights, type } = role;
  // Null for a customer without a personal code. The underage flag tests for null first, so such a
  // customer is never underage.
  const age = customer.personalCode ? ageOf(customer.personalCode, now) : null;
  // A role that may not view accounts sees no claims, so all the debt flags below are false for
  // it, even if the customer has debts.
  const claims = rights.canViewAccounts ? customer.claims : [];
  // Both flags can be true at once, as a customer may owe the bank and others.
  const hasBankDebts = claims.some(({ isThirdParty }) => !isThirdParty);
  const hasThirdPartyDebts = claims.some(({ isThirdParty }) => isThirdParty);
  // Decides about both addresses: when this is null, the registered address is withheld too.
  const address = knowsContacts(role) ? customer.address : null;
  return {
    role,
    customer,
    age,
    isUnderage: age !== null && !isAdult(customer.personalCode, now),
    isFakeVarnelProfile: customer.isLoyaltyOnly,
    customerName: customer.name,
    customerFirstName: customer.firstName,
    customerLastName: customer.lastName,
    customerNameOnCard: customer.name.toUpperCase(),
    customerNumber: customer.number,
    personalCode: customer.personalCode,
    regNumber: customer.registryCode,
    customerType: customer.kind,
    isDefault: customer.number === person.defaultCustomer,
    hasDebts: claims.length > 0,
    debtFlags: { hasBankDebts, hasThirdPartyDebts },
    profileType: type,
    cdq: toClientData(customer.clientData),
    rights: customer.isLoyaltyOnly ? null : rights,
    customerAddress: address && customer.registeredAddress,
    customerPostalAddress: address,
    options: customer.options.filter(
      ({ deadlineDate }) => deadlineDate >= isoDate(now) && hasRight(role, 'security', 'READ'),
    ),
  };
};

/**
 * Joins two kinds of held money in one list: reservations on the accounts that the role may see,
 * then claims against the customer. Account reservations are in the account's currency and name
 * the card terminal, if there is one, before the counterparty. Claims need the right to view
 * accounts and are the only ones shown as debt.
 */
const toReservations = (role: Role): Reservation[] => [
  ...accountsOf(role).flatMap(({ bookings, currency }) =>
    bookings
      .filter(({ isReservation }) => isReservation)
      .map(
        ({ cents, time, counterparty, description, operationClass, card }): Reservation => ({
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
        }),
      ),
  ),
  ...(role.rights.canViewAccounts ? role.customer.claims : []).map(
    ({ cents, heldAt, claimant, description, isThirdParty }): Reservation => ({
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
    }),
  ),
];

export const profiles: Feature = {
  pages: {
    contactupd: clientDataOf('PRIVATE_PERSON'),
    contactbusupd: clientDataOf('COMPANY'),
    authentication: onboarding,
    start: onboarding,
    // In English, the address ends here.
    liitu: onboarding,
  },

  resolvers: {
    Query: {
      getAppProfile: (_, __, { world, person }) => {
        // One reading of the clock serves the whole answer, so ages, deadlines and the server time
        // can't disagree around midnight.
        const now = world.now();
        // The age of the person who has signed in. Each profile has its customer's age instead,
        // which differs when a parent acts for a child.
        const age = ageOf(person.personalCode, now);
        // There is one agreement per person, and it holds a profile for each of their roles.
        const agreement = {
          username: person.username,
          authenticatedUserCode: person.personalCode,
          firstName: person.firstName,
          lastName: person.lastName,
          agreementId: `IB${person.username}`,
          customerNumber: person.customerNumber,
          profiles: person.roles.map((role) => toProfile(role, person, now)),
        };
        return {
          age,
          isUnderage: !isAdult(person.personalCode, now),
          agreements: [agreement],
          serverTime: isoTime(now),
        };
      },
      // Uses the role of the current request, so this is one entry of the list above, computed
      // afresh.
      getProfileData: (_, __, { world, person, role }) => toProfile(role, person, world.now()),
      // Contacts are null as a whole when the role may not know them, by the same rule as the
      // address in the profile.
      getAdditionalProfileData: (_, __, { role, customer }) => ({
        role,
        customer,
        crmCustomerContacts: knowsContacts(role)
          ? { contactEmail: customer.email, contactPhoneNumber: customer.phoneNumber }
          : null,
      }),
      // Profiles are computed on every request here, so there is nothing to clear.
      clearUserProfileDataCache: () => true,
      getReservations: (_, __, { role }) => toReservations(role),
    },
    Mutation: {
      /** With an account, sets the person's default account of the customer; with the flag, their default customer. */
      setProfileData: (_, { accountNumber, currency, isDefault }, { person, role, customer }) => {
        // The account and the flag are independent, and one call may set both. The account is
        // handled first, so if it is refused, the default customer stays as it was.
        if (accountNumber) {
          // Several accounts may share a number.
          requireValid(currency);
          // Kept by role, so another person who acts for the same customer keeps their own
          // starting account.
          startingPointOf(role).account = accountOf(role, { accountNumber, currency }, 'WRITE');
        }
        // A call that sets just an account must not touch the default customer, which is why the
        // other branch asks that no account was given.
        if (isDefault) person.defaultCustomer = customer.number;
        else if (!accountNumber) {
          // Reached with neither an account nor the flag: the default moves to the person's
          // loyalty-only customer. If they have none, it stays as it is.
          const loyalty = person.roles.find((other) => other.customer.isLoyaltyOnly);
          person.defaultCustomer = loyalty?.customer.number ?? person.defaultCustomer;
        }
        return true;
      },
    },
  },
};
