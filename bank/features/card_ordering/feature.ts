/*
 * Assembles card ordering out of the resolvers, page and demo event of its neighbours, and seeds
 * the people it is tried with. The seed fills the world with customers and roles, and the
 * resolvers then answer from that world. The card types on offer depend on nothing but the
 * customer's kind.
 */
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import { account, company, individual, MONTH } from '../../people/customers.ts';
import { accountant, parent } from '../../people/roles.ts';
import type { Customer } from '../../people/types.ts';
import type { CardType } from '../../schema.generated.ts';
import type { Feature } from '../../server/feature.ts';
import type { World } from '../../server/world.ts';
import { activationResolvers, consentsOf } from './activation.ts';
import { additionalCardResolvers } from './additionalCards.ts';
import { addressResolvers } from './addresses.ts';
import { debitOrderResolvers } from './debitOrders.ts';
import { cardDeliveryEvent } from './delivery.ts';
import { loyaltyApplicationPage, loyaltyApplicationResolvers } from './loyaltyApplication.ts';

/**
 * The Record type demands a list for each kind of customer, so a new kind doesn't compile until it
 * has one. OV is offered to private persons alone.
 */
const cardTypes: Record<Customer['kind'], CardType[]> = {
  COMPANY: [
    { cardClass: 'DEBIT', cardLayoutType: '31', cardDesign: 'BD1' },
    { cardClass: 'CREDIT', cardLayoutType: '33', cardDesign: 'BC1' },
  ],
  PRIVATE_PERSON: [
    { cardClass: 'DEBIT', cardLayoutType: '32', cardDesign: 'PD1' },
    { cardClass: 'CREDIT', cardLayoutType: '30', cardDesign: 'PC1' },
    { cardClass: 'OV', cardLayoutType: '80', cardDesign: '' },
  ],
};

/** People without cards, on both sides of the ages at which the order's rules change. */
const seed = (world: World) => {
  const laura = addPerson(world, {
    firstName: 'Laura',
    lastName: 'Kuusk',
    personalCode: withCheckDigit('4850309024'),
    number: '415001',
    about: 'has no cards yet; acts for a toddler, and for a company without being on its board',
  });
  // The toddler is a customer without a person of her own, reached through Laura's role. She takes
  // Laura's address, so Laura has to be added first.
  const toddler = individual({
    number: '415003',
    firstName: 'Emma',
    lastName: 'Kuusk',
    address: laura.customer.address,
    personalCode: withCheckDigit('6240510015'),
    accounts: [account('11415003', { openedAt: world.now() - MONTH, isDefault: true })],
  });
  const garden = company({
    number: '415004',
    name: 'Kuuse Aiand OÜ',
    accounts: [account('11415004', { openedAt: world.now() - MONTH, isDefault: true })],
  });
  // The roles come last because they need both customers. Debit cards are checked against the
  // debitCard right and other kinds against loanAgreement, so this override concerns the company's
  // debit cards.
  laura.person.roles.push(parent(toddler), accountant(garden, { debitCard: 'WRITE' }));

  addPerson(world, {
    firstName: 'Karl',
    lastName: 'Kuusk',
    personalCode: withCheckDigit('5091105021'),
    number: '415002',
    about: 'is old enough for a wallet, but not to order a card for somebody else',
    cents: 8000,
  });
  // Rein isn't created here: he must already be in the cast when this seed runs.
  consentsOf(world.cast.rein.customer).consentRuvo = true;
};

export const cardOrdering: Feature = {
  seed,
  resolvers: [
    addressResolvers,
    debitOrderResolvers,
    activationResolvers,
    additionalCardResolvers,
    loyaltyApplicationResolvers,
    { Profile: { availableCardTypes: ({ customer }) => cardTypes[customer.kind] } },
  ],
  pages: { ovappl: loyaltyApplicationPage },
  events: { 'card-delivery': cardDeliveryEvent },
  notes: [
    'A plastic debit card replaces its user’s card on the same account. An order for another person under 18 is taken as a message, and Tiit’s is refused.',
    'The address register knows streets such as Telliskivi, Rüütli and Supeluse. Three wrong CVC codes lock an activation until the card is delivered again.',
  ],
};
