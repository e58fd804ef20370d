/*
 * Prepares an extra credit card from the main card and turns the finished choice into the input of
 * its order. The card with preset limits is itself a full `CreditCard`, so the order reads the
 * limits from it and no separate form state is needed.
 */
import { type CardHolder, holderName } from '@/banking/cards/cardHolder';
import { withLimits, withParsedLimits } from '@/banking/cards/limits/limitRules';
import { decimalOf } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { multiplyAmount } from '@/core/money/decimal';
import type { CreditCard } from '@/core/store/cardRecords';

/** The extra card starts from the main card's settings, with limits that follow from the credit limit. */
export const withPresetLimits = (main: CreditCard) => {
  const times = (factor: number) => ({
    value: multiplyAmount(decimalOf(main.loanMonthlyLimit), factor),
    currency: systemCurrency,
  });
  // With a credit limit of 1000, the extra card may spend 2000 a month and take out 1000 of it in
  // cash.
  return withLimits(main, { monthlyLimit: times(2), monthlyCashLimit: times(1) });
};

interface Order {
  /** The main card, with the extra card's settings and limits. */
  card: CreditCard;
  holder: CardHolder;
  isVirtual: boolean;
  /**
   * A company's order sends an empty expiry date instead of the main card's.
   */
  isCompany: boolean;
}

export const createOrderMessage = ({ card, holder, isVirtual, isCompany }: Order) => {
  const { monthlyLimit, monthlyCashLimit, contactlessLimit } = withParsedLimits(card).contractLimits;
  return {
    loanAgreementNumber: card.loanAgreementNumber,
    loanOwnerName: card.loanOwnerName,
    cardExpiryDate: isCompany ? '' : card.cardExpiryDate,
    cardOwner: holderName(holder),
    cardOwnerCode: holder.identityCode,
    cardMonthlyLimit: monthlyLimit,
    cardMonthlyCashOutLimit: monthlyCashLimit,
    isContactlessAllowed: card.isContactless,
    cardContactlessLimit: contactlessLimit,
    isECommerceAllowed: card.isECommerceAllowed,
    isVirtualCard: isVirtual,
  };
};
