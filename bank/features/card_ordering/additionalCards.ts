// One more card on an existing loyalty or credit card contract.
import type { Resolvers } from '../../schema.generated.ts';
import { asSelf, cardOf, cardsSeenBy } from '../cards/cardAccess.ts';
import { readCardSettings } from '../cards/cardLimits.ts';
import { toCreditCard } from '../cards/cardRecords.ts';
import { issueCard } from '../cards/cards.ts';
import { requireOneSignatory } from '../payments/orders.ts';
import { registeredAddress } from './addresses.ts';
import { dispatchOf } from './delivery.ts';
import { requireFewNewCards, requireHolder } from './holders.ts';

export const additionalCardResolvers: Resolvers = {
  Mutation: {
    orderAdditionalOVCard: (_, { orderExtraCard: order }, context) => {
      const { world, person } = context;
      const main = cardOf(asSelf(context), order?.cardNumber, 'canOrderAdditionalCard');
      // A card of another kind, or an order made out in another person's name, is turned down with
      // false before anything is changed.
      if (main.kind !== 'OV' || order?.customerIdentityCode !== person.personalCode) return false;

      // Ordering for oneself means replacing one's own card, which keeps the holder name already
      // on it. For anyone else the name comes from the order, and the main card is not replaced.
      const isReplacement = order.identityCode === person.personalCode;
      const name = isReplacement ? main.holderName : `${order.firstName ?? ''} ${order.lastName ?? ''}`;
      const holder = requireHolder(world, name, order.identityCode);
      // Both checks on the holder precede the change of address, so a refused order leaves the
      // owner as they were.
      requireFewNewCards(world, main.owner, holder);
      // This moves the owner's own address, not just this delivery. An id that isn't in the
      // register throws here, before a card is issued.
      if (order.addressId) main.owner.address = registeredAddress(order.addressId);
      // The new card draws on the same credit as the main one. It is marked as signed from the
      // start, so activateCardV2 has no agreement left to wait for and asks plastic only for its
      // code.
      issueCard(world, main.owner, {
        kind: 'OV',
        credit: main.credit,
        isSigned: true,
        isReplacement,
        replaces: isReplacement ? main : undefined,
        limits: readCardSettings(main, {
          dailyPaymentLimit: { value: order.limitDailyPaymentAmount ?? '', currency: 'EUR' },
          dailyCashLimit: { value: order.limitDailyCashAmount ?? '', currency: 'EUR' },
        }).limits,
        ...holder,
        state: 'CARD_WAITING_ACTIVATION',
      });
      return true;
    },

    orderCreditCardMessage: (_, { message }, context) => {
      // The message names the contract, not a card, so the contract's active main card is sought
      // through the agreement number in its record. Additional cards are left out, since the new
      // card takes its terms from the main one.
      const onContract = cardsSeenBy(context).find(
        (card) =>
          card.kind === 'CREDIT' &&
          card.state === 'CARD_ACTIVE' &&
          !card.isAdditional &&
          toCreditCard(card, context).loanAgreementNumber === message?.loanAgreementNumber,
      );
      if (!message || !onContract) return false;
      // The search only proves that the card is visible. Fetching it again by number checks that
      // this person may order an additional card on it.
      const main = cardOf(context, onContract.number, 'canOrderAdditionalCard');
      requireOneSignatory(main.owner);
      const holder = requireHolder(context.world, message.cardOwner, message.cardOwnerCode);
      requireFewNewCards(context.world, main.owner, holder);
      // Account, credit and expiry are copied from the main card, so the new card runs on the same
      // line and ends with it. Being additional, it later shows only its own bookings in a
      // statement. The settings are read against the main card and spread last, so they win over
      // equally named fields before them.
      issueCard(context.world, main.owner, {
        kind: 'CREDIT',
        account: main.account,
        credit: main.credit,
        expiresAt: main.expiresAt,
        isAdditional: true,
        ...holder,
        ...dispatchOf(message.isVirtualCard === true, context.world.now()),
        ...readCardSettings(main, {
          monthlyLimit: message.cardMonthlyLimit,
          monthlyCashLimit: message.cardMonthlyCashOutLimit,
          contactlessLimit: message.cardContactlessLimit,
          isContactless: message.isContactlessAllowed,
          isECommerceAllowed: message.isECommerceAllowed,
        }),
      });
      return true;
    },
  },
};
