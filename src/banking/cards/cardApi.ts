// The card operations that several features call.
import { CardClass, LoanRepaymentMode } from '@/core/enumerations';
import { Events } from '@/core/events';
import { mutateBank } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { Amount } from '@/core/money/amount';
import type { Card, ContractLimit, PaymentCard } from '@/core/store/cardRecords';
import type { CreditCardDetailsFieldsFragment } from './cardFields.generated';
import {
  BlockCardDocument,
  CheckModifyDebitCreditCardDocument,
  GetCreditCardDetailsDocument,
  ModifyCardDocument,
} from './cards.generated';
import { withParsedLimits } from './limits/limitRules';

export type CreditCardDetails = CreditCardDetailsFieldsFragment;

export const useCreditCardDetails = (cardNumber: string, { skip = false, cache = false } = {}) =>
  useBankQuery(GetCreditCardDetailsDocument, {
    variables: { cardNumber },
    select: (data) => data.getCreditCardDetails,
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

/** A failed block is reported after a profile switch too. */
export const blockCard = (card: Card) =>
  mutateBank(BlockCardDocument, {
    variables: cardReference(card),
    select: (data) => data.blockCard,
    keepOnProfileSwitch: true,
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
export const checkModifyCard = (card: PaymentCard, signatureContainerId = '') =>
  mutateBank(CheckModifyDebitCreditCardDocument, {
    variables: { card: makeModificationRequest(card, signatureContainerId) },
    select: (data) => data.checkModifyDebitCreditCard,
  });

/** Saves the card's signed settings. The result is its new `immutableHash`. */
export const modifyCard = (
  card: PaymentCard,
  signatureContainerId: string,
  { isLastStep = true }: { isLastStep?: boolean } = {},
) =>
  mutateBank(ModifyCardDocument, {
    variables: { card: makeModificationRequest(card, signatureContainerId) },
    select: (data) => data.modifyCard || undefined,
    effectOf: () => (isLastStep ? 'made' : 'prepared'),
  });
