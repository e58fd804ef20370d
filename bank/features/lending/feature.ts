/*
 * Ties credit-card applications and loans into the bank as one feature: it seeds customers, lets
 * cases advance with time and hands over the resolvers, routes and pages. One seeded person starts
 * with an offer to sign and a company that has a pre-approved limit. After that, catchUp moves the
 * cases on by the bank's clock, while two demo events stand in for what time alone won't do soon:
 * a manual approval and an early expiry. The events find cases through a person's roles and change
 * the stored objects directly.
 */
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import { account, company, MONTH } from '../../people/customers.ts';
import { boardMember } from '../../people/roles.ts';
import type { Person } from '../../people/types.ts';
import type { DemoEvent, Feature } from '../../server/feature.ts';
import { newId } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';
import { applicationResolvers, decisionNote } from './applications.ts';
import {
  advanceCase,
  CAMPAIGN_CODE,
  type CaseStatus,
  creditOf,
  holderOf,
  OFFER_VALIDITY,
  openCase,
  PRIVATE_RANGE,
} from './cases.ts';
import { seedLoans } from './loanSeed.ts';
import { loanResolvers } from './loans.ts';
import { offerResolvers } from './offers.ts';
import { applicationPages } from './pages.ts';
import { consentRoutes } from './taxConsent.ts';

/**
 * Sets up two starting points for one person: a private offer that is ready to sign, and a company
 * with a pre-approved limit but no case yet.
 */
const seedOffers = (world: World) => {
  const { person, customer } = addPerson(world, {
    firstName: 'Maarika',
    lastName: 'Oru',
    personalCode: withCheckDigit('4840917017'),
    number: '417001',
    about: 'has a credit card offer to sign, and her company a pre-approved one',
  });
  const openedAt = world.now() - 18 * MONTH;
  customer.accounts.push(account('12417001', { name: 'Reisiraha', openedAt }));
  // Opened as an offer with no decision pending, so advanceCase can only let it expire. The 30
  // days run from the time of seeding, while the account itself is 18 months old.
  openCase(customer, world.now(), {
    status: 'ACTIVE_OFFER',
    range: PRIVATE_RANGE,
    terms: { limit: 150_000, repaymentMethod: 'FULL_REPAYMENT', monthlyPayment: 0, isVirtual: false },
    users: [holderOf(person)],
    hasCampaign: true,
  });

  const orukivi = company({
    number: '417002',
    name: 'Orukivi OÜ',
    accounts: [account('11417002', { name: 'Põhikonto', openedAt, isDefault: true })],
  });
  person.roles.push(boardMember(orukivi));
  // In cents, so 3000.00. As this isn't a current case, the company can still open one.
  creditOf(orukivi).preApproved = { id: newId(), limit: 300_000 };
};

/**
 * Covers the person's own case and those of the companies they act for. Customers without a case
 * drop out, as flatMap flattens the empty list away. The cases are the stored objects, so changing
 * them changes the state.
 */
const casesOf = ({ roles }: Person, status: CaseStatus) =>
  roles
    .flatMap(({ customer }) => creditOf(customer).current ?? [])
    .filter((other) => other.status === status);

const approval: DemoEvent = {
  label: 'has the credit card application approved by hand',
  isFor: (person) => casesOf(person, 'MANUAL_PROCESSING').length > 0,
  run: ({ world, person }) => {
    // Looked up anew, as the cases may have changed since isFor was asked; with none left, the
    // event only says so.
    const cases = casesOf(person, 'MANUAL_PROCESSING');
    // The validity starts over at the approval, so the time that the application spent waiting
    // isn't taken off the customer's 30 days.
    for (const approved of cases)
      Object.assign(approved, {
        status: 'ACTIVE_OFFER',
        isApproved: true,
        validTo: world.now() + OFFER_VALIDITY,
      });
    // Each sentence begins with its own space, so they can be joined to the message without a
    // separator, and without files nothing is added.
    const files = cases
      .flatMap((approved) => approved.files ?? [])
      .map(({ name, bytes }) => ` Read "${name}", ${bytes.length} bytes.`);
    return cases.length > 0
      ? `The offer is ready: it shows after the next sign-in or profile switch.${files.join('')}`
      : 'No application is waiting.';
  },
};

const expiry: DemoEvent = {
  label: 'lets the credit card offer expire',
  isFor: (person) => casesOf(person, 'ACTIVE_OFFER').length > 0,
  run: ({ person }) => {
    const cases = casesOf(person, 'ACTIVE_OFFER');
    // Sets the status directly and leaves validTo as it was. As EXPIRED is an ended status, the
    // customer can apply again at once.
    for (const expired of cases) expired.status = 'EXPIRED';
    return cases.length > 0 ? 'The offer has expired.' : 'There is no offer.';
  },
};

export const lending: Feature = {
  seed: (world) => {
    seedLoans(world);
    seedOffers(world);
  },
  catchUp: (world) => {
    // Goes through every customer, companies included. The clock is the world's own, the one that
    // cases are opened by, so the delays and the expiry are measured on the same scale.
    for (const customer of customersOf(world)) advanceCase(customer, world.now());
  },
  resolvers: [loanResolvers, applicationResolvers, offerResolvers],
  outsideRoutes: consentRoutes,
  pages: applicationPages,
  events: { 'credit-approval': approval, 'credit-offer-expiry': expiry },
  notes: [decisionNote, `The promotion code for a credit card is ${CAMPAIGN_CODE}.`],
};
