// Cards, their secrets and settings, wallets, and card payments on the web.

import { isDeepStrictEqual } from 'node:util';
import type { CardStatus, MutationBlockCardArgs, Resolvers } from '../../schema.generated.ts';
import type { Feature } from '../../server/feature.ts';
import { requireCardContract } from '../signing/cardContracts.ts';
import { asSelf, cardOf, cardsSeenBy, requireHash, type Viewer } from './cardAccess.ts';
import { readCardSettings } from './cardLimits.ts';
import { cardPaymentEvent, cardPaymentResolvers } from './cardPayments.ts';
import { toCreditCard, toCreditCardDetails, toDebitCard, toLoyaltyCard } from './cardRecords.ts';
import { activateCard, type CardKind, changeCard, expireCards } from './cards.ts';
import { secretQueries } from './secrets.ts';
import { seedCards } from './seed.ts';
import { walletRoutes } from './wallet.ts';

/**
 * Connects the card queries and mutations to the modules that check access, read settings and
 * build records. The request's context serves as the viewer. A mutation first finds the card with
 * the permission it needs, then compares the hash, and changes the card last, so a refusal at
 * either check leaves it as it was. The separate loyalty card resolvers answer for the person
 * themselves, whomever they act for at the time.
 */
const ofKind = (viewer: Viewer, kind: CardKind) => cardsSeenBy(viewer).filter((card) => card.kind === kind);

/**
 * Builds the resolver for one change of state. Unblocking and closing write undefined to
 * `blockedBy`, which clears whoever blocked the card before.
 */
const moveTo =
  (state: CardStatus, permission: 'canBlock' | 'canUnblock' | 'canClosePermanently') =>
  (_: unknown, { cardNumber, immutableHash }: MutationBlockCardArgs, viewer: Viewer) => {
    const card = cardOf(viewer, cardNumber, permission);
    requireHash(card, immutableHash);
    changeCard(card, { state, blockedBy: state === 'CARD_BLOCKED' ? viewer.person : undefined });
    return true;
  };

const cardResolvers: Resolvers = {
  Query: {
    getDebitCreditCardsV2: (_, { paymentAppInstanceId: walletId }, viewer) => ({
      debitCards: ofKind(viewer, 'DEBIT').map((card) => toDebitCard(card, viewer, walletId)),
      creditCards: ofKind(viewer, 'CREDIT').map((card) => toCreditCard(card, viewer, walletId)),
      orvandiCards: ofKind(viewer, 'OV').map((card) => toLoyaltyCard(card, viewer)),
    }),

    getOrvandi: (_, __, context) => {
      const viewer = asSelf(context);
      return ofKind(viewer, 'OV').map((card) => toLoyaltyCard(card, viewer));
    },

    // Gives null for any other kind, even a loyalty card, which has a credit line too.
    getCreditCardDetails: (_, { cardNumber }, viewer) => {
      const card = cardOf(viewer, cardNumber, 'canViewLoanContract');
      return card.kind === 'CREDIT' ? toCreditCardDetails(card, viewer) : null;
    },

    ...secretQueries,

    getCardWalletInfo: (_, { cardNumber }, viewer) =>
      cardOf(viewer, cardNumber, 'canViewMerchantInfo').tokens,

    // A trial run of `modifyCard`: the settings are read for the errors they may raise, and the
    // result is dropped. No signature is asked for and nothing changes.
    checkModifyDebitCreditCard: (_, { card: input }, viewer) => {
      const card = cardOf(viewer, input?.cardNumber, 'canChangeSettings');
      requireHash(card, input?.immutableHash);
      readCardSettings(card, input ?? {});
      return true;
    },
  },

  Mutation: {
    blockCard: moveTo('CARD_BLOCKED', 'canBlock'),
    unblockCard: moveTo('CARD_ACTIVE', 'canUnblock'),
    closeCard: moveTo('CARD_CLOSED', 'canClosePermanently'),

    // Without a hash, this and the next pass for loyalty cards only.
    unblockOVCard: (_, args, context) => moveTo('CARD_ACTIVE', 'canUnblock')(_, args, asSelf(context)),

    activateOVCard: (_, { cardNumber }, context) => {
      const card = cardOf(asSelf(context), cardNumber, 'canActivateNew');
      requireHash(card, undefined);
      // Also closes the card that this one replaces, unless that has ended.
      activateCard(card, context.world.now());
      return true;
    },

    modifyCard: (_, args, context) => {
      const input = args.card ?? {};
      const card = cardOf(context, input.cardNumber, 'canChangeSettings');
      requireHash(card, input.immutableHash);
      const settings = readCardSettings(card, input);
      // Reading empty input gives the current settings to compare with. A card not yet signed
      // never counts as unchanged, so its first contract is needed even when the settings stay the
      // same.
      const isUnchanged = card.isSigned && isDeepStrictEqual(settings, readCardSettings(card, {}));
      // A container that is sent along is checked even if nothing changes. The signed input goes
      // through the same reader as the request, so two spellings of one amount match, while any
      // other difference in the settings doesn't.
      if (input.signatureContainerId || !isUnchanged)
        requireCardContract(
          context,
          input.signatureContainerId,
          (signed) =>
            signed.cardNumber === card.number && isDeepStrictEqual(settings, readCardSettings(card, signed)),
        );
      // Returns the new hash, which the next change must send, as the previous one no longer
      // matches.
      return changeCard(card, { ...settings, isSigned: true });
    },
  },
};

/**
 * Expiry may run any number of times, since it skips cards that have ended.
 */
export const cards: Feature = {
  seed: seedCards,
  catchUp: expireCards,
  resolvers: [cardResolvers, cardPaymentResolvers],
  routes: walletRoutes,
  events: { 'card-payment': cardPaymentEvent },
};
