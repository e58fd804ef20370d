// Maps the bank's three lists to the store's card records.
import { type Errors, isUnreadable } from '@/banking/unreadable';
import { CardClass } from '@/core/enumerations';
import { systemCurrency } from '@/core/money/basics';
import type { Card, CreditCard, DebitCard, Orvandi } from '@/core/store/cardRecords';
import { allKinds } from '@/core/store/cards';
import { filterNullValues } from '@/core/values';
import type {
  CreditCardFieldsFragment,
  DebitCardFieldsFragment,
  LoyaltyCardFieldsFragment,
} from './cardFields.generated';
import type { GetOrvandiQuery } from './cards.generated';

const noAmount = { value: '', currency: '' };

const blankCard = {
  cardLayoutType: '',
  cardDesign: '',
  cardOwnerName: '',
  cardOwnerCode: '',
  cardExpiryDate: '',
  isAdditionalCard: false,
};

const blankPaymentCard = {
  ...blankCard,
  immutableHash: '',
  isSigned: false,
  isVirtual: false,
  isAddedToWallet: false,
  canAddToWallet: false,
  cardOwner: '',
  cardOwnerNameOnCard: '',
  isSentByPost: false,
  isECommerceAllowed: false,
  isContactless: false,
  isCompanyCard: false,
};

const blankDebitCard = {
  ...blankPaymentCard,
  cardAccount: '',
  cardAccountOwner: '',
  cardAccountOwnerName: '',
  cardAccountOwnerCode: '',
};

const blankCreditCard = {
  ...blankPaymentCard,
  cardCurrency: '',
  loanId: '',
  loanAgreementNumber: '',
  loanAgreementDate: '',
  loanType: { value: 0 },
  loanCurrentAccount: '',
  loanAccount: '',
  loanOwner: '',
  loanOwnerName: '',
  loanOwnerCode: '',
  loanMonthlyLimit: noAmount,
  loanMonthlyAvailable: noAmount,
  loanBlocked: noAmount,
};

const blankLoyaltyCard = {
  ...blankCard,
  cardAccountOwnerName: '',
  cardAccountOwnerCode: '',
  isReplacementCard: false,
  loanRepaymentDay: 0,
  loanInterestFreePeriod: 0,
  loanInterestRate: '',
  usedBalance: noAmount,
  ownPaidBalance: noAmount,
  loanDebt: noAmount,
};

/** What the bank leaves out of a card is empty, and a flag false. */
const complete = <Sent extends object, Blank extends object>(card: Sent, blank: Blank) => ({
  ...card,
  ...blank,
  ...filterNullValues(card),
});

/** The bank leaves out the limits and permissions that don't apply. */
const known = <Group extends object>(group: Group | null) => filterNullValues<Partial<Group>>(group ?? {});

/** No monthly limit, written as the field gives it when the user empties it: the bank has several ways. */
const noLimit = { value: '', currency: systemCurrency };

/** True only of an extra card. */
const isPaidByAnother = (holder: string | null, payer: string | null) =>
  Boolean(holder && payer && holder !== payer);

export const toDebitCard = (card: DebitCardFieldsFragment): DebitCard => ({
  ...complete(card, blankDebitCard),
  usageLimits: known(card.usageLimits),
  contractLimits: {
    ...known(card.contractLimits),
    monthlyLimit: card.contractLimits?.monthlyLimit?.value ? card.contractLimits.monthlyLimit : noLimit,
  },
  minMaxLimits: known(card.minMaxLimits),
  permissions: known(card.permissions),
  isAdditionalCard: card.isAdditionalCard ?? isPaidByAnother(card.cardOwner, card.cardAccountOwner),
  cardClass: CardClass.DEBIT,
});

const toCreditCard = (card: CreditCardFieldsFragment): CreditCard => ({
  ...complete(card, blankCreditCard),
  usageLimits: known(card.usageLimits),
  contractLimits: known(card.contractLimits),
  minMaxLimits: known(card.minMaxLimits),
  permissions: known(card.permissions),
  isAdditionalCard: card.isAdditionalCard ?? isPaidByAnother(card.cardOwner, card.loanOwner),
  cardClass: CardClass.CREDIT,
  cardAccount: card.loanCurrentAccount ?? '',
  cardOwnerName: card.cardOwnerName ?? card.loanOwnerName ?? '',
});

const toLoyaltyCard = (card: LoyaltyCardFieldsFragment): Orvandi => ({
  ...complete(card, blankLoyaltyCard),
  // A main card is on its holder's agreement.
  cardAccountOwnerCode: card.cardAccountOwnerCode || (!card.isAdditionalCard && card.cardOwnerCode) || '',
  usageLimits: known(card.usageLimits),
  contractLimits: known(card.contractLimits),
  minMaxLimits: known(card.minMaxLimits),
  permissions: known(card.permissions),
  cardClass: CardClass.OV,
});

const listNames = { DEBIT: 'debitCards', CREDIT: 'creditCards', OV: 'orvandiCards' } as const;

export interface CardList {
  cards: Card[];
  /** Kinds that the bank couldn't read completely: cards are missing, or what may be done with them. */
  failedKinds: readonly CardClass[];
}

/** Without one of these, the bank leaves out the whole card, or nobody knows what may be done with it. */
const neededFields: unknown[] = ['cardNumber', 'cardState', 'cardClass', 'permissions'];

/** What a change signs and sends back. A credit card's contract names what may be spent with it, too. */
const settings = ['contractLimits', 'isContactless', 'isECommerceAllowed'];
const signedFields = { DEBIT: settings, CREDIT: [...settings, 'usageLimits'], OV: settings };

interface Lists {
  debitCards: DebitCardFieldsFragment[] | null;
  creditCards: CreditCardFieldsFragment[] | null;
  orvandiCards: LoyaltyCardFieldsFragment[] | null;
}

/** A missing list means that there are no such cards, unless the bank reports an error for it. */
export const mergeCards = (
  { getDebitCreditCardsV2: lists }: { getDebitCreditCardsV2: Lists | null },
  errors?: Errors,
): CardList | undefined => {
  if (!lists && errors) return undefined;
  const cards = [
    ...(lists?.debitCards ?? []).map(toDebitCard),
    ...(lists?.creditCards ?? []).map(toCreditCard),
    ...(lists?.orvandiCards ?? []).map(toLoyaltyCard),
  ];
  const errorsOf = (kind: keyof typeof listNames) =>
    errors?.filter(({ path }) => !path?.[1] || path[1] === listNames[kind]);
  const hasFailed = (kind: keyof typeof listNames) => {
    const list = lists?.[listNames[kind]];
    return errorsOf(kind)?.some(({ path }) => {
      if (!list) return true;
      if (!path?.[1]) return !list.every(({ permissions }) => permissions);
      return path.length < 4 || neededFields.includes(path[3]);
    });
  };
  const unsure = allKinds.filter((kind) => isUnreadable(errorsOf(kind), ...signedFields[kind]));
  return {
    cards: cards.map((card) => (unsure.includes(card.cardClass) ? { ...card, lacksLimits: true } : card)),
    failedKinds: allKinds.filter(hasFailed),
  };
};

/** A person's own loyalty cards have a query of their own. */
export const mergeLoyaltyCards = ({ getOrvandi: orvandiCards }: GetOrvandiQuery, errors?: Errors) =>
  mergeCards(
    { getDebitCreditCardsV2: { debitCards: [], creditCards: [], orvandiCards } },
    errors?.map(({ path }) => ({ path: path && ['', listNames.OV, ...path.slice(1)] })),
  );
