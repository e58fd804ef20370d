// The partners' loyalty programmes that a customer can tie to the bank's cards.

import type { Customer } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { defineState } from '../../server/state.ts';
import { cardsOf } from '../cards/cards.ts';

/**
 * Offers one loyalty programme and remembers which customers have agreed to it. Consent is kept as
 * a set of programme ids per customer, which setConsent adds to and getClientOptIns reads. The
 * count of bank cards decides who may join, both here and in the donation programme.
 */
const kutrela = {
  id: '17',
  formKey: 'kutrela',
  name: 'Kutrela',
  nameEn: 'Kutrela',
  nameRu: 'Kutrela',
  description:
    'Nõustun, et Ruvo Pank edastab Kutrelale minu <b>nime, isikukoodi ja kontaktandmed</b>, et minu pangakaardid kehtiksid Kutrela kliendikaardina.',
  descriptionEn:
    'I agree that Ruvo Pank gives Kutrela my <b>name, personal code and contact details</b>, so that my bank cards work as Kutrela customer cards.',
  descriptionRu:
    'Я согласен(-на), что Ruvo Pank передаст Kutrela мои <b>имя, личный код и контактные данные</b>, чтобы мои банковские карты действовали как карты клиента Kutrela.',
};

export const joinedOf = defineState((_: Customer) => new Set<string>());

/** Debit and credit cards; the loyalty card pays for nothing. */
export const countBankCards = (customer: Customer) =>
  cardsOf(customer).filter(({ account, credit, state }) => (account || credit) && state !== 'CARD_CANCELED')
    .length;

export const partnerResolvers: Resolvers = {
  Query: {
    // A count of 0 is answered as null.
    getCardCount: (_, __, { customer }) => countBankCards(customer) || null,
    getClientOptIns: (_, __, { customer }) => [{ ...kutrela, consent: joinedOf(customer).has(kutrela.id) }],
  },
  Mutation: {
    setConsent: (_, { consent }, { person, customer }) => {
      const mayJoin = customer.number === person.customerNumber && countBankCards(customer) > 0;
      // All or nothing: an empty list, an unknown programme or one item without consent returns
      // false, and nothing is stored.
      if (!mayJoin || !consent?.length || !consent.every((item) => item?.id === kutrela.id && item.consent))
        return false;
      // A set, so agreeing a second time changes nothing and still returns true.
      joinedOf(customer).add(kutrela.id);
      return true;
    },
  },
};
