// Activating a card, and the marketing question asked on the way.
import type { Customer } from '../../people/types.ts';
import type { Consents, Resolvers } from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import { LocalizedError } from '../../server/language.ts';
import { defineState } from '../../server/state.ts';
import { cardOf, isWalletEligible, permissionsOf, requireHash } from '../cards/cardAccess.ts';
import { activateCard } from '../cards/cards.ts';
import { activationOf } from './delivery.ts';

/**
 * The count is kept per card, in the state that activationOf returns.
 */
const MAX_WRONG_CODES = 3;

const notVerified = {
  et: 'Kaardi aktiveerimiseks sisesta CVC-kood ja sõlmi leping.',
  en: 'To activate the card, enter its CVC code and conclude the agreement.',
  ru: 'Для активации карты введите CVC-код и заключите договор.',
};

/**
 * Serves as the base both for a customer's first consents and for each update, so every field is
 * present even when nothing was answered.
 */
const unanswered: Consents = {
  consentGroup: null,
  consentPartner: null,
  consentHome: null,
  consentRuvo: null,
  consentCar: null,
};

/**
 * Each customer gets an object of their own, which updateConsents changes in place and getConsents
 * reads.
 */
export const consentsOf = defineState(
  (_: Customer): Consents => ({ ...unanswered, consentGroup: true, consentPartner: false }),
);

export const activationResolvers: Resolvers = {
  Query: {
    verifyCardCvv: (_, { cardNumber, cardCvv }, context) => {
      const card = cardOf(context, cardNumber, 'canActivateNew');
      const activation = activationOf(card);
      // The limit is tested before the code, so after three wrong codes even the right one fails.
      // With two wrong codes behind it, a right third try still passes.
      activation.isCodeVerified = activation.wrongCodes < MAX_WRONG_CODES && cardCvv === card.cvc;
      // Counted before the answer is made: a third wrong code takes the count from 2 to 3, and the
      // same answer already reports too many tries. A wrong code also undoes an earlier
      // verification.
      if (!activation.isCodeVerified) activation.wrongCodes += 1;
      return { success: activation.isCodeVerified, tooManyTries: activation.wrongCodes >= MAX_WRONG_CODES };
    },

    getConsents: (_, __, { customer }) => consentsOf(customer),
  },

  Mutation: {
    activateCardV2: (_, { cardNumber, immutableHash }, context) => {
      const card = cardOf(context, cardNumber, 'canActivateNew');
      requireHash(card, immutableHash);
      const { isCodeVerified } = activationOf(card);
      // Every card needs its agreement signed, but only plastic needs the code. A signed virtual
      // card passes without one, and an unsigned plastic card fails even with the right code.
      if (!card.isSigned || !(card.isVirtual || isCodeVerified)) throw new LocalizedError(notVerified);
      // Comes before the answer is put together, so the wallet and PIN permissions describe the
      // card as activated.
      activateCard(card, context.world.now());
      return {
        activated: true,
        canAddToWallet: isWalletEligible(card, context),
        canViewPIN: permissionsOf(card, context).canViewPIN,
      };
    },

    /** Replaces them all: what the request leaves out is unanswered again. */
    updateConsents: (_, { consents }, { role, customer }) => {
      requireRight(role, 'clientData');
      // Later sources win, so the request is laid over the blank answers. Sending only consentHome
      // sets consentGroup back to null, even if it was true, and sending no consents clears them
      // all.
      Object.assign(consentsOf(customer), unanswered, consents);
      return true;
    },
  },
};
