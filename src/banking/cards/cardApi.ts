// The card operations that several features call.
import { refuseUnreadable } from '@/banking/unreadable';
import { withLatest } from '@/core/changes/withLatest';
import { CardClass, type CardStatus, LoanRepaymentMode } from '@/core/enumerations';
import { Events } from '@/core/events';
import type { Bank, BankReader } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { Amount } from '@/core/money/amount';
import type { Card, ContractLimit, PaymentCard } from '@/core/store/cardRecords';
import { firstAgreement, isLoggedInUser } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { deepEqual } from '@/core/values';
import type { CreditCardDetailsFieldsFragment } from './cardFields.generated';
import { modifyCard } from './cards.changes';
import {
  CheckModifyDebitCreditCardDocument,
  GetCreditCardDetailsDocument,
  GetDebitCreditCardsV2Document,
  GetOrvandiDocument,
} from './cards.generated';
import { withParsedLimits } from './limits/limitRules';
import { mergeCards, mergeLoyaltyCards } from './mergeCards';

export type CreditCardDetails = CreditCardDetailsFieldsFragment;

/** `isToSign`: incomplete details are a failure, or a contract would be signed without what is missing. */
export const useCreditCardDetails = (
  cardNumber: string,
  { skip = false, cache = false, isToSign = false } = {},
) =>
  useBankQuery(GetCreditCardDetailsDocument, {
    variables: { cardNumber },
    select: (data) => data.getCreditCardDetails,
    allowPartial: !isToSign,
    reloadOn: [Events.RELOAD_CARDS],
    skip,
    cache,
  });

/** The repayment terms that a credit card's contract includes. */
export const repaymentOf = (details: CreditCardDetails | undefined) => {
  const loanRepaymentMode = Object.values(LoanRepaymentMode).find(
    (mode) => mode === details?.loanRepaymentMode,
  );
  const payment = details?.loanMonthPayment;
  return loanRepaymentMode && payment
    ? { loanRepaymentMode, loanMonthPayment: { ...payment, value: payment.value || '0' } }
    : {};
};

/** Identifies a card in a state change. Loyalty cards have no hash. */
export const cardReference = (card: Card) => ({
  cardNumber: card.cardNumber,
  immutableHash: card.cardClass === CardClass.OV ? '' : card.immutableHash,
});

export const cardListVariables = (walletId = '', customerNumber = '') => ({
  paymentAppInstanceId: walletId,
  isGoogle: true,
  customerNumber,
});

/** The card as the bank has it now. A person's own loyalty cards have a list of their own. */
export const readCard = <Known extends Card>(bank: BankReader, known: Known): Promise<Outcome<Known>> => {
  const isKnown = (card: Card): card is Known => card.cardNumber === known.cardNumber;
  const find = (cards: readonly Card[] | undefined) => cards?.find(isKnown);
  const state = getState();
  return known.cardClass === CardClass.OV &&
    (isLoggedInUser(state) || state.profile.currentProfile.isFakeVarnelProfile)
    ? bank.query(GetOrvandiDocument, {
        select: (data, errors) => find(mergeLoyaltyCards(data, errors)?.cards),
        allowPartial: true,
      })
    : bank.query(GetDebitCreditCardsV2Document, {
        variables: cardListVariables(state.misc.googleWalletId, firstAgreement(state)?.customerNumber),
        select: (data, errors) => find(mergeCards(data, errors)?.cards),
        allowPartial: true,
      });
};

/** For a change that sends all limits back. Fails if the bank couldn't read one, which would be removed. */
export const readWithLimits = async <Known extends Card>(
  bank: BankReader,
  known: Known,
): Promise<Outcome<Known>> => {
  const current = await readCard(bank, known);
  if (!current.ok) return current;
  return refuseUnreadable({ lacksTerms: current.data.lacksLimits }) ?? current;
};

/** Changes a card once the user's earlier changes of it have ended, starting from their result. */
export const withLatestCard = <Known extends Card, Result>(
  bank: Bank,
  shown: Known,
  edit: (latest: Known) => Promise<Result>,
) => {
  const { cardNumber, immutableHash: version } = cardReference(shown);
  const reload = () => readCard(bank, shown);
  return withLatest(bank, { record: `card ${cardNumber}`, shown, version, reload }, edit);
};

/** For `findMade`: whether a change of the card's state has been made, whatever the bank has answered. */
export const findState = async (bank: BankReader, card: Card, cardState: CardStatus) => {
  const current = await readCard(bank, card);
  return current.ok && current.data.cardState === cardState ? current.data : undefined;
};

export const readCreditCardDetails = (bank: BankReader, cardNumber: string) =>
  bank.query(GetCreditCardDetailsDocument, {
    variables: { cardNumber },
    select: (data) => data.getCreditCardDetails,
  });

const toInputAmount = (amount: Partial<Amount> | null | undefined) =>
  amount ? { value: amount.value ?? '', currency: amount.currency ?? '' } : undefined;

export const makeModificationRequest = (card: PaymentCard, signatureContainerId = '') => {
  const { contractLimits } = withParsedLimits(card);
  const limit = (name: ContractLimit) => toInputAmount(contractLimits[name]);
  return {
    cardClass: card.cardClass,
    dailyCashLimit: limit('dailyCashLimit'),
    dailyPaymentLimit: limit('dailyPaymentLimit'),
    monthlyLimit: limit('monthlyLimit'),
    isContactless: card.isContactless,
    isECommerceAllowed: card.isECommerceAllowed,
    contactlessLimit: limit('contactlessLimit'),
    cardNumber: card.cardNumber,
    signatureContainerId,
    immutableHash: card.immutableHash,
    monthlyCashLimit: limit('monthlyCashLimit'),
  };
};

/** Asks whether the bank would accept the card's settings. */
export const checkModifyCard = (bank: Bank, card: PaymentCard, signatureContainerId = '') =>
  bank.query(CheckModifyDebitCreditCardDocument, {
    variables: { card: makeModificationRequest(card, signatureContainerId) },
    select: (data) => data.checkModifyDebitCreditCard || undefined,
  });

/** A card's settings, without its version. */
export const settingsOf = (card: PaymentCard) => makeModificationRequest({ ...card, immutableHash: '' });

/** Saves the card's signed settings. The result is its new `immutableHash`. */
export const saveSettings = (
  bank: Bank,
  card: PaymentCard,
  { containerId, isLastStep = true }: { containerId: string; isLastStep?: boolean },
) =>
  bank.change(modifyCard, {
    variables: { card: makeModificationRequest(card, containerId) },
    select: (data) => data.modifyCard || undefined,
    effectOf: () => (isLastStep ? 'made' : 'prepared'),
    findMade: async (reader) => {
      const current = await readWithLimits(reader, card);
      const isMade =
        current.ok && current.data.isSigned && deepEqual(settingsOf(current.data), settingsOf(card));
      return isMade ? current.data.immutableHash : undefined;
    },
  });
