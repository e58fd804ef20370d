// The customer's cards as the bank describes them.

import type { CardClass, CardStatus } from '@/core/enumerations';
import type { Amount } from '@/core/money/amount';

/** The permitted card actions. A flag missing from the response is false. */
export type CardPermission =
  | 'canBlock'
  | 'canUnblock'
  | 'canActivateNew'
  | 'canClosePermanently'
  | 'canSignContract'
  | 'canViewPIN'
  | 'canViewPAN'
  | 'canChangeIsECommerceAllowed'
  | 'canViewSettings'
  | 'canChangeSettings'
  | 'canViewTransactions'
  | 'canViewBalance'
  | 'canChangeLoanSettings'
  | 'canViewDebt'
  | 'canChangeRepaymentSettings'
  | 'canMakePayment'
  | 'canMakeRepayment'
  | 'canViewRuvoLimits'
  | 'canViewLoanContract'
  | 'canChangeOVCreditLimit'
  | 'canViewLoanSettings'
  | 'canViewMerchantInfo'
  | 'canOrderAdditionalCard';

type UsageLimit =
  | 'contactlessLimit'
  | 'dailyLimit'
  | 'availableDailyLimit'
  | 'monthlyLimit'
  | 'availableMonthlyLimit'
  | 'dailyCashOutLimit'
  | 'monthlyCashOutLimit'
  | 'availableDailyCashOutLimit'
  | 'availableMonthlyCashOutLimit'
  | 'dailyPmntLimit'
  | 'availableMonthlyPmntLimit'
  | 'availableDailyPmntLimit'
  | 'monthlyPmntLimit'
  | 'dailyCashInLimit'
  | 'monthlyCashInLimit'
  | 'availableDailyCashInLimit'
  | 'availableMonthlyCashInLimit'
  | 'ruvoCashInFree'
  | 'availableRuvoCashInFree';

export type ContractLimit =
  | 'dailyPaymentLimit'
  | 'dailyCashLimit'
  | 'monthlyCashLimit'
  | 'monthlyLimit'
  | 'contactlessLimit'
  | 'dailyCashInLimit'
  | 'monthlyCashInLimit';

/** The bank leaves out what doesn't apply to a card. */
type Limits<Name extends string> = Partial<Record<Name, Amount>>;

type LimitBound<Limit extends string> = `${Limit}Max` | `${Limit}Min`;

type CommonCard = {
  cardNumber: string;
  cardState: CardStatus;
  /** Chooses the card's face, together with the design. */
  cardLayoutType: string;
  cardDesign: string;
  cardOwnerName: string;
  cardOwnerCode: string;
  cardActivationDate: string | null;
  cardExpiryDate: string;
  isAdditionalCard: boolean;
  permissions: Partial<Record<CardPermission, boolean>>;
  /** The bank couldn't read some of its limits or settings. Sending the others back would remove these. */
  lacksLimits?: boolean;
};

type BankCard = CommonCard & {
  immutableHash: string;
  isSigned: boolean;
  signatureContainerId: string | null;
  isVirtual: boolean;
  isAddedToWallet: boolean;
  canAddToWallet: boolean;
  panUniqueReference: string | null;
  cardOwner: string;
  cardOwnerNameOnCard: string;
  cardOrderedDate: string | null;
  cardExpectedArrivalDate: string | null;
  isSentByPost: boolean;
  /** The office where the card waits, unless it is sent by post. */
  deliveryOfficeData: string | null;
  isECommerceAllowed: boolean;
  isContactless: boolean;
  isCompanyCard: boolean;
  usageLimits: Limits<UsageLimit>;
  contractLimits: Limits<ContractLimit>;
};

export type DebitCard = BankCard & {
  cardClass: typeof CardClass.DEBIT;
  cardAccount: string;
  cardAccountOwner: string;
  cardAccountOwnerName: string;
  cardAccountOwnerCode: string;
  cardAccountOwnerNameOnCard: string | null;
  minMaxLimits: Limits<
    LimitBound<'dailyPaymentLimit' | 'dailyCashLimit' | 'monthlyLimit' | 'contactlessLimit'>
  >;
};

export type CreditCard = BankCard & {
  cardClass: typeof CardClass.CREDIT;
  /** The current account linked to the credit line. */
  cardAccount: string;
  cardCurrency: string;
  loanId: string;
  loanAgreementNumber: string;
  loanAgreementDate: string;
  loanType: { value: number };
  loanCurrentAccount: string;
  /** The account of the credit line itself. */
  loanAccount: string;
  loanOwner: string;
  loanOwnerName: string;
  loanOwnerNameOnCard: string | null;
  loanOwnerCode: string;
  loanMonthlyLimit: Amount;
  loanMonthlyAvailable: Amount;
  loanBlocked: Amount;
  minMaxLimits: Limits<LimitBound<'monthlyLimit' | 'contactlessLimit' | 'monthlyCashLimit'>>;
};

/** The co-branded loyalty card, which carries a credit line. */
export type Orvandi = CommonCard & {
  cardClass: typeof CardClass.OV;
  cardAccountOwnerName: string;
  cardAccountOwnerCode: string;
  deliveryAddress: string | null;
  isReplacementCard: boolean;
  loanRepaymentDay: number;
  loanInterestFreePeriod: number;
  loanInterestRate: string;
  usedBalance: Amount;
  /** The customer's own money on the card above the credit. */
  ownPaidBalance: Amount;
  loanDebt: Amount;
  usageLimits: Limits<'monthlyLimit' | 'availableDailyCashOutLimit' | 'availableDailyPmntLimit'>;
  contractLimits: Limits<'dailyPaymentLimit' | 'dailyCashLimit' | 'monthlyLimit'>;
  minMaxLimits: Limits<LimitBound<'dailyPaymentLimit' | 'dailyCashLimit'>>;
};

export type Card = DebitCard | CreditCard | Orvandi;

/** A card with a contract of its own, whose settings are signed. */
export type PaymentCard = DebitCard | CreditCard;
