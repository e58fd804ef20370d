/*
 * Turns a card record with its edited limits into the input of one of two bank mutations and has
 * it signed. The hook chooses the mutation by card class and gives `sign` a closure over the bank
 * and the card. `sign` supplies the sign request, and calls the closure again when the user goes
 * on with another method, so a repeated attempt sends the same card under a new request.
 */
import { CardClass, type LoanRepaymentMode } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import type { Amount } from '@/core/money/amount';
import { signCreditCardContract, signDebitCardContract } from './cardContracts.changes';
import type { SignObject, SignRequest } from './signSession';
import { type SignOptions, useSigning } from './useSigning';

/**
 * A single limit may be missing or null, and so may the whole set, so the mutations below read
 * limits with optional chaining.
 */
type Limits<Name extends string> = Partial<Record<Name, Partial<Amount> | null>> | null;

/** What a contract takes from a card record, with the changes that are to be signed. */
export type ContractCard = {
  cardClass: CardClass;
  cardNumber: string;
  isContactless?: boolean | null;
  isECommerceAllowed?: boolean | null;
  contractLimits?: Limits<
    'dailyCashLimit' | 'dailyPaymentLimit' | 'monthlyLimit' | 'monthlyCashLimit' | 'contactlessLimit'
  >;
  usageLimits?: Limits<'monthlyPmntLimit'>;
  loanId?: string | null;
  loanRepaymentMode?: LoanRepaymentMode | null;
  loanMonthPayment?: Partial<Amount> | null;
};

/**
 * A missing amount, or a missing half of one, goes out as an empty string: `{ value: '5' }`
 * becomes `{ value: '5', currency: '' }`, and null gives two empty strings. Only null and
 * undefined are replaced, so a zero is kept.
 */
const toInput = (amount?: Partial<Amount> | null) => ({
  value: amount?.value ?? '',
  currency: amount?.currency ?? '',
});

type Start = (bank: Bank, card: ContractCard, signRequest: SignRequest) => Promise<Outcome<SignObject>>;

/**
 * Fields are picked one by one, so a new field of `ContractCard` isn't sent until it is named here
 * or in `signCreditCard`.
 */
const signDebitCard: Start = (bank, { contractLimits: limits, ...card }, signRequest) =>
  bank.change(signDebitCardContract, {
    variables: {
      signRequest,
      debitCardContract: {
        cardNumber: card.cardNumber,
        isContactless: card.isContactless,
        isECommerceAllowed: card.isECommerceAllowed,
        dailyCashLimit: toInput(limits?.dailyCashLimit),
        dailyPaymentLimit: toInput(limits?.dailyPaymentLimit),
        monthlyLimit: toInput(limits?.monthlyLimit),
        contactlessLimit: toInput(limits?.contactlessLimit),
      },
    },
    select: (data) => data.signDebitCardContract,
  });

/**
 * The monthly payment comes from `usageLimits`, the other limits from `contractLimits`. A null
 * repayment mode is passed as undefined, while a null `loanId` stays null.
 */
const signCreditCard: Start = (bank, { contractLimits: limits, ...card }, signRequest) =>
  bank.change(signCreditCardContract, {
    variables: {
      signRequest,
      creditCardContract: {
        loanId: card.loanId,
        cardNumber: card.cardNumber,
        creditMonthlyPayment: toInput(card.usageLimits?.monthlyPmntLimit),
        cardMonthlyCashLimit: toInput(limits?.monthlyCashLimit),
        cardContactlessPaymentsLimit: toInput(limits?.contactlessLimit),
        cardInternetPurchases: card.isECommerceAllowed,
        cardContactlessPayments: card.isContactless,
        cardMonthlyLimit: toInput(limits?.monthlyLimit),
        loanRepaymentMode: card.loanRepaymentMode ?? undefined,
        loanMonthPayment: toInput(card.loanMonthPayment),
      },
    },
    select: (data) => data.signCreditCardContract,
  });

/** Signs the debit contract for a debit card, and the credit contract for every other class. */
export const useCardContractSigning = () => {
  const { sign } = useSigning();

  // Callers may set only the fallback and the failure message. With no `atBank`, the session polls
  // the usual status request and ends as signed only with a container id.
  const signCardContract = (
    bank: Bank,
    card: ContractCard,
    options?: Pick<SignOptions<SignObject>, 'fallback' | 'failureMessage'>,
  ) => {
    const start = card.cardClass === CardClass.DEBIT ? signDebitCard : signCreditCard;
    return sign({ ...options, start: (signRequest) => start(bank, card, signRequest) });
  };

  return { signCardContract };
};
