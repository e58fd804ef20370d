// The check and the placing of a debit card order.

import { isDeepStrictEqual } from 'node:util';
import { isAdult } from '../../identity/personalCode.ts';
import type { AddCardStatus, AddDebitCardInput, Resolvers } from '../../schema.generated.ts';
import { accountOf, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { changedMeanwhile } from '../../server/refusals.ts';
import { cardOf } from '../cards/cardAccess.ts';
import { toDebitCard } from '../cards/cardRecords.ts';
import { cardsOf, hasEnded, issueCard } from '../cards/cards.ts';
import { requireOneSignatory } from '../payments/orders.ts';
import { requireAddress } from './addresses.ts';
import { dispatchOf, isNewPlasticCard } from './delivery.ts';
import { requireFewNewCards, requireHolder } from './holders.ts';

// A refusal is a title, a full stop and details.
const seized = {
  et: 'Kaarti ei saa tellida. Konto on arestitud, palun võta pangaga ühendust.',
  en: 'The card cannot be ordered. The account is under seizure, please contact the bank.',
  ru: 'Карту невозможно заказать. Счет арестован, свяжитесь с банком.',
};
const onlyForOneself = {
  et: 'Kaarti ei saa tellida. Alla 18-aastane saab tellida kaardi ainult endale.',
  en: 'The card cannot be ordered. Under the age of 18 you can order a card only for yourself.',
  ru: 'Карту невозможно заказать. До 18 лет можно заказать карту только себе.',
};
const alreadyOrdered = {
  et: 'Kaart on juba tellitud. Sellele kasutajale ja kontole tellitud kaart ootab aktiveerimist.',
  en: 'A card has already been ordered. The card for this user and account is still to be activated.',
  ru: 'Карта уже заказана. Карта для этого пользователя и счета еще не активирована.',
};

/**
 * Stands alone as the reason of an order that replaces nothing, and last among the replacement
 * reasons. Its fee is added in each place, because it differs.
 */
const otherReason = { code: 'DCRDRSN3', et: 'Muu põhjus', en: 'Other reason', ru: 'Другая причина' };
/**
 * Fees are in cents, as the ledger charges them: 500 is 5 euros. The code is what the client sends
 * back to choose a reason.
 */
const replacementReasons = [
  {
    code: 'DCRDRSN1',
    et: 'Kaart on kadunud või varastatud',
    en: 'Card lost or stolen',
    ru: 'Карта утеряна или украдена',
    fee: 500,
  },
  {
    code: 'DCRDRSN2',
    et: 'Kahtlane tehing',
    en: 'Suspicious transaction',
    ru: 'Подозрительная операция',
    fee: 0,
  },
  { ...otherReason, fee: 250 },
];
const ADDITIONAL_PLASTIC_FEE = 50;

/**
 * Used both by the check and by the placing of an order, so the two follow the same rules. It
 * throws on a refusal and otherwise only works out the result: nothing is charged, issued or
 * changed here.
 */
const assess = (input: AddDebitCardInput | null | undefined, { world, person, role, customer }: Context) => {
  requireRight(role, 'debitCard');
  requireOneSignatory(customer);
  const account = accountOf(role, input);
  const { firstName, lastName, personalId } = input?.cardHolder ?? {};
  const holder = requireHolder(world, `${firstName ?? ''} ${lastName ?? ''}`, personalId);
  requireFewNewCards(world, customer, holder);
  // This compares with the person who orders, whereas isForAnother below compares with the
  // customer. Someone who acts for another customer and orders a card for themselves passes here
  // but still counts as another holder there.
  if (holder.holderCode !== person.personalCode && !isAdult(person.personalCode, world.now()))
    throw new LocalizedError(onlyForOneself);
  if (customer.claims.some(({ isThirdParty }) => isThirdParty)) throw new LocalizedError(seized);

  const isVirtual = input?.isVirtual === true;
  // Plastic and virtual cards are kept apart, and so are accounts. A card on a different account
  // neither blocks this order nor is replaced by it.
  const earlierCards = cardsOf(customer).filter(
    (card) =>
      card.kind === 'DEBIT' &&
      card.isVirtual === isVirtual &&
      card.account === account &&
      card.holderCode === holder.holderCode,
  );
  // A blocked card counts as in use, so ordering again replaces it. A virtual order finds none
  // here and thus never becomes a replacement.
  const inUse = isVirtual
    ? undefined
    : earlierCards.find(({ state }) => state === 'CARD_ACTIVE' || state === 'CARD_BLOCKED');
  if (earlierCards.some(isNewPlasticCard)) throw new LocalizedError(alreadyOrdered);

  const isForAnother = holder.holderCode !== customer.personalCode;
  // The first match decides. A minor who isn't the customer gets MESSAGE even with an active card.
  // Next, a card in use means REPLACEMENT. Another adult without one gets ADDITIONAL from a
  // private person but ORDER from a company.
  const statusOf = (): AddCardStatus => {
    if (isForAnother && !isAdult(holder.holderCode, world.now())) return 'MESSAGE';
    if (inUse) return 'REPLACEMENT';
    return isForAnother && customer.kind === 'PRIVATE_PERSON' ? 'ADDITIONAL' : 'ORDER';
  };
  const status = statusOf();
  // Only a plastic additional card costs 50 cents; a virtual one is free, and so is a plain ORDER.
  const fee = status === 'ADDITIONAL' && !isVirtual ? ADDITIONAL_PLASTIC_FEE : 0;
  // A company needn't say why.
  const reasonsToReplace = customer.kind === 'COMPANY' ? [] : replacementReasons;
  // A company's replacement ends up with an empty list, so it needs no reason and carries no fee.
  // Any other status has exactly one reason, which the order must still name.
  const reasons = status === 'REPLACEMENT' ? reasonsToReplace : [{ ...otherReason, fee }];
  // Whoever has lost a card may have closed it before they order the next, and again if that is lost in the post.
  const replaces = inUse ?? earlierCards.findLast((card) => hasEnded(card) && card.activatedAt);
  return { status, reasons, account, holder, isVirtual, replaces };
};

export const debitOrderResolvers: Resolvers = {
  Query: {
    checkAddDebitCard: (_, { addDebitCard }, context) => {
      const { status, reasons } = assess(addDebitCard, context);
      // The internal fee is taken out of each reason and sent as an amount under charges.
      return { status, reasons: reasons.map(({ fee, ...reason }) => ({ ...reason, charges: amount(fee) })) };
    },

    getDebitCard: (_, { cardIdAndNumber }, context) => {
      const card = cardOf(context, cardIdAndNumber?.cardNumber);
      return card.kind === 'DEBIT' ? toDebitCard(card, context) : null;
    },
  },

  Mutation: {
    addDebitCardV2: (_, { addDebitCard: input }, context) => {
      const { world, role, customer } = context;
      const { status, reasons, account, holder, isVirtual, replaces } = assess(input, context);
      // The reason is looked up in the list just worked out, so its fee comes from there and not
      // from the request.
      const reason = reasons.find(({ code }) => code === input?.reason?.code);
      // The client repeats the status it was shown. If it sends ORDER but the holder's card has
      // become active since, assess now says REPLACEMENT and the order is refused before a
      // different fee is charged. An unknown reason is refused too, unless none is needed.
      if (status !== input?.status || (reasons.length > 0 && !reason))
        throw new LocalizedError(changedMeanwhile);
      // Ends here without a card, a charge or a change of address.
      if (status === 'MESSAGE') return null;

      // The delivery address becomes the customer's contact address.
      const address = isVirtual ? customer.address : requireAddress(input.postalAddress);
      // Compared by content, because requireAddress builds a new object. Only a real change needs
      // the right to client data, and it is checked before the fee is taken.
      if (!isDeepStrictEqual(address, customer.address)) requireRight(role, 'clientData');
      // Taken before the address and the cards are touched, so if the charge throws, both stay as
      // they were.
      if (reason && reason.fee > 0)
        world.ledger.charge({ from: account, cents: reason.fee, description: 'Kaardi väljastamise tasu' });
      customer.address = address;

      // The link to the replaced card can be set even when isReplacement is false: that happens
      // when the earlier card had already ended before this order.
      const card = issueCard(world, customer, {
        kind: 'DEBIT',
        account,
        isReplacement: status === 'REPLACEMENT',
        replaces,
        ...holder,
        ...dispatchOf(isVirtual, world.now()),
      });
      return { card: toDebitCard(card, context) };
    },
  },
};
