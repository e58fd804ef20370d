// Which cards a caller sees, and what they may do with each.

import { ageOf } from '../../identity/personalCode.ts';
import type { Customer, Role } from '../../people/types.ts';
import type { CardPermissions, CardStatus } from '../../schema.generated.ts';
import { accountsOf, hasRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { changedMeanwhile } from '../../server/refusals.ts';
import { findPerson, type World } from '../../server/world.ts';
import { mayPayFrom } from '../payments/orderRules.ts';
import { allCards, type Card, hashOf } from './cards.ts';

const noSuchCard = {
  et: 'Sellist kaarti ei leitud.',
  en: 'There is no such card.',
  ru: 'Такая карта не найдена.',
};
const notAllowed = {
  et: 'Selle kaardiga ei saa seda toimingut teha.',
  en: 'This cannot be done with this card.',
  ru: 'С этой картой такое действие невозможно.',
};

export type Viewer = Pick<Context, 'world' | 'person' | 'role'>;

/** For the loyalty operations, which name no customer: the signed-in person in their own role. */
export const asSelf = ({ world, person }: Pick<Context, 'world' | 'person'>): Viewer => {
  const role = person.roles.find(({ customer }) => customer.personalCode === person.personalCode);
  if (!role) throw new LocalizedError(noSuchCard);
  return { world, person, role };
};

const rightOver = ({ kind }: Card) => (kind === 'DEBIT' ? 'debitCard' : 'loanAgreement');

const hasCardRight = (role: Role, card: Card, level: 'READ' | 'WRITE') =>
  card.owner === role.customer && hasRight(role, rightOver(card), level);

/**
 * Additional cards, and the company cards of those who don't see them as the company's: an employee may have no right
 * to its cards, and nobody else sees the PIN.
 */
const isHeldBy = (world: World, { personalCode }: Customer, card: Card) => {
  if (card.holderCode !== personalCode || card.owner.personalCode === personalCode) return false;
  // Its owner has thought better of it. Otherwise anybody could fill another's list with such cards.
  if (card.state === 'CARD_CLOSED' && !card.activatedAt) return false;
  const holder = findPerson(world, personalCode);
  return card.isAdditional || !holder?.roles.some((role) => hasCardRight(role, card, 'READ'));
};

/** The customer's cards, and those of others that the customer holds, as far as the role's rights go. */
export const cardsSeenBy = ({ world, person, role }: Viewer) => {
  const maySee = (card: Card) =>
    role.customer.personalCode === person.personalCode || hasRight(role, rightOver(card), 'READ');
  return allCards(world).filter(
    (card) => hasCardRight(role, card, 'READ') || (maySee(card) && isHeldBy(world, role.customer, card)),
  );
};

const onItsWay: CardStatus[] = ['CARD_ORDERED', 'CARD_IN_PRODUCTION'];
const arrived: CardStatus[] = ['CARD_READY_FOR_USE', 'CARD_WAITING_ACTIVATION'];

export const permissionsOf = (card: Card, { person, role }: Viewer) => {
  const { kind, state } = card;
  const isCredit = kind === 'CREDIT';
  const isActive = state === 'CARD_ACTIVE';
  const isBlocked = state === 'CARD_BLOCKED';
  const isNew = onItsWay.includes(state) || arrived.includes(state);
  const mayView = hasCardRight(role, card, 'READ');
  const mayManage = hasCardRight(role, card, 'WRITE');
  // A debit card's purchases are its account's.
  const mayViewPurchases = mayView && (!card.account || isCredit || accountsOf(role).includes(card.account));
  const isHolder = card.holderCode === person.personalCode;
  // A parent sees the secrets of the card that the child holds, if the child or the parent pays for it: not of the one
  // that the other parent holds, nor of one that somebody else has given the child.
  const isOfChild =
    role.type === 'AUTHORITY_TYPE_PARENT' &&
    card.holderCode === role.customer.personalCode &&
    [role.customer.personalCode, person.personalCode].includes(card.owner.personalCode);
  const maySeeSecrets = isHolder || isOfChild;
  return {
    canBlock: isActive && (mayManage || isHolder),
    // Whoever holds another's card opens only what they have blocked themselves.
    canUnblock: isBlocked && (mayManage || (isHolder && card.blockedBy === person)),
    // The bank doesn't know when the post arrives: the card's CVC proves that it has.
    canActivateNew: mayManage && (arrived.includes(state) || (isNew && kind !== 'OV' && !card.office)),
    canClosePermanently: (isActive || isBlocked || isNew) && mayManage && !card.owner.isLoyaltyOnly,
    canSignContract: !card.isSigned && mayManage,
    canViewPIN: isActive && maySeeSecrets && kind !== 'OV',
    canViewPAN: isActive && maySeeSecrets,
    canChangeIsECommerceAllowed: (isActive || isNew) && mayManage,
    canViewSettings: isActive,
    canChangeSettings: (isActive || isNew) && mayManage,
    // The holder of an extra loyalty card sees what it has paid.
    canViewTransactions: (mayViewPurchases || (kind === 'OV' && isHolder)) && !isNew,
    canViewBalance: mayView,
    canChangeLoanSettings: isCredit && mayManage,
    canViewDebt: isCredit && mayView,
    canChangeRepaymentSettings: isCredit && mayManage,
    // What is paid out takes the payment right on the account that receives it.
    canMakePayment: isCredit && isActive && mayManage && (!card.account || mayPayFrom(role, card.account)),
    canMakeRepayment: isCredit && mayManage,
    canViewRuvoLimits: kind === 'DEBIT',
    canViewLoanContract: kind !== 'DEBIT' && mayView,
    canChangeOVCreditLimit: kind === 'OV' && mayManage,
    canViewLoanSettings: isCredit && mayView,
    canViewMerchantInfo: mayView || isHolder,
    // A loyalty card that has ended is replaced by the same order.
    canOrderAdditionalCard: mayManage && !card.isAdditional && (kind === 'OV' || (isCredit && isActive)),
  } satisfies CardPermissions;
};

/** In years. */
const WALLET_AGE = 16;

/** Whether the card may go into a wallet of the viewer's. A plastic card may before it has arrived. */
export const isWalletEligible = (card: Card, viewer: Viewer) =>
  ageOf(viewer.person.personalCode, viewer.world.now()) >= WALLET_AGE &&
  card.kind !== 'OV' &&
  card.holderCode === viewer.person.personalCode &&
  (card.state === 'CARD_ACTIVE' || (!card.isVirtual && permissionsOf(card, viewer).canChangeSettings));

/** The card that a request names. Throws unless the viewer sees it and has the permission. */
export const cardOf = (
  viewer: Viewer,
  cardNumber: string | null | undefined,
  permission?: Exclude<keyof CardPermissions, '__typename'>,
) => {
  const card = cardsSeenBy(viewer).find(({ number }) => number === cardNumber);
  if (!card) throw new LocalizedError(noSuchCard);
  if (permission && !permissionsOf(card, viewer)[permission]) throw new LocalizedError(notAllowed);
  return card;
};

/** Refuses a request made from an outdated record. Loyalty cards have no hash. */
export const requireHash = (card: Card, hash: string | null | undefined) => {
  if (card.kind !== 'OV' && hash !== hashOf(card)) throw new LocalizedError(changedMeanwhile);
};
