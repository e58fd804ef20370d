// Cards, their secrets, and card payments on the web.

import type { Resolvers } from '../../schema.generated.ts';
import type { Feature } from '../../server/feature.ts';
import { LocalizedError } from '../../server/language.ts';
import { cardPaymentEvent, cardPaymentResolvers } from './cardPayments.ts';
import { toCreditCard, toDebitCard, toLoyaltyCard } from './cardRecords.ts';
import { type CardKind, cardsOf } from './cards.ts';
import { seedCards } from './seed.ts';

const confirmationNeeded = {
  et: 'PIN-koodi nägemiseks kinnita uuesti, kes sa oled.',
  en: 'To see the PIN, confirm again who you are.',
  ru: 'Чтобы увидеть PIN-код, подтвердите ещё раз свою личность.',
};

const cardResolvers: Resolvers = {
  Query: {
    getDebitCreditCardsV2: (_, __, { customer }) => {
      const ofKind = (kind: CardKind) => cardsOf(customer).filter((card) => card.kind === kind);
      return {
        debitCards: ofKind('DEBIT').map((card) => toDebitCard(card, customer)),
        creditCards: ofKind('CREDIT').map((card) => toCreditCard(card, customer)),
        orvandiCards: ofKind('OV').map((card) => toLoyaltyCard(card, customer)),
      };
    },

    getCardPin: (_, { cardNumber, confirmationCode, codeVerifier }, { world, person, customer }) => {
      const confirmed = world.codes.redeem(confirmationCode ?? '', codeVerifier ?? '', 'confirmation');
      const card = cardsOf(customer).find(({ number }) => number === cardNumber);
      if (confirmed?.person !== person || !card) throw new LocalizedError(confirmationNeeded);
      return card.pin;
    },
  },
};

export const cards: Feature = {
  seed: seedCards,
  resolvers: [cardResolvers, cardPaymentResolvers],
  events: { 'card-payment': cardPaymentEvent },
};
