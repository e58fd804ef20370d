/*
 * Sends a card's activation to the bank and, where the answer leaves its fate open, tells from the
 * reread card whether it was made.
 */
import { findState } from '@/banking/cards/cardApi';
import { CardClass, CardStatus } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import type { PaymentCard } from '@/core/store/cardRecords';
import { getState } from '@/core/store/store';
import { activateCardV2 } from './activation.changes';

/** `immutableHash` is the one that the card's modification returned. `activated: false` is a failure. */
export const activateCard = (bank: Bank, card: PaymentCard) =>
  bank.change(activateCardV2, {
    variables: {
      cardNumber: card.cardNumber,
      immutableHash: card.immutableHash,
      activationPin: '',
      paymentAppInstanceId: getState().misc.googleWalletId ?? '',
      isGoogle: true,
    },
    select: (data) => data.activateCardV2,
    failureOf: ({ activated }) => !activated,
    findMade: async (reader) => {
      const active = await findState(reader, card, CardStatus.CARD_ACTIVE);
      // Undefined means that no activation was found. Loyalty cards never count as one.
      if (!active || active.cardClass === CardClass.OV) return undefined;
      const { canAddToWallet, permissions } = active;
      // Has the form of the bank's own answer, so callers treat both alike. A missing `canViewPIN`
      // becomes null, for which the success dialog falls back on the card's own permission.
      return { activated: true, canAddToWallet, canViewPIN: permissions.canViewPIN ?? null };
    },
  });
