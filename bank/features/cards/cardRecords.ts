// Cards as the schema describes them.
import { balanceOf } from '../../people/bookings.ts';
import type { Customer } from '../../people/types.ts';
import { amount } from '../../server/money.ts';
import { isoDate } from '../../server/values.ts';
import type { Card } from './cards.ts';

const LIMITS = {
  dailyPayment: 200_000,
  dailyCash: 60_000,
  monthlyCash: 200_000,
  monthly: 500_000,
  contactless: 5000,
  dailyCashIn: 100_000,
  monthlyCashIn: 300_000,
};

const noCredit = { balance: 0, overdraft: 0, usable: 0 };

const creditOf = ({ credit }: Card) => {
  const { balance, overdraft, usable } = credit ? balanceOf(credit) : noCredit;
  return { limit: overdraft, available: usable, used: -balance };
};

const contractLimits = (card: Card) => ({
  dailyPaymentLimit: amount(LIMITS.dailyPayment),
  dailyCashLimit: amount(LIMITS.dailyCash),
  monthlyCashLimit: amount(LIMITS.monthlyCash),
  monthlyLimit: amount(card.kind === 'DEBIT' ? LIMITS.monthly : creditOf(card).limit),
  contactlessLimit: amount(LIMITS.contactless),
  dailyCashInLimit: amount(LIMITS.dailyCashIn),
  monthlyCashInLimit: amount(LIMITS.monthlyCashIn),
});

const usageLimits = (card: Card) => {
  const available = card.kind === 'DEBIT' ? LIMITS.monthly : creditOf(card).available;
  return {
    contactlessLimit: amount(LIMITS.contactless),
    dailyLimit: amount(LIMITS.dailyPayment),
    availableDailyLimit: amount(LIMITS.dailyPayment),
    monthlyLimit: amount(available),
    availableMonthlyLimit: amount(available),
    dailyCashOutLimit: amount(LIMITS.dailyCash),
    availableDailyCashOutLimit: amount(LIMITS.dailyCash),
    monthlyCashOutLimit: amount(LIMITS.monthlyCash),
    availableMonthlyCashOutLimit: amount(LIMITS.monthlyCash),
    dailyPmntLimit: amount(LIMITS.dailyPayment),
    availableDailyPmntLimit: amount(LIMITS.dailyPayment),
    monthlyPmntLimit: amount(LIMITS.monthly),
    availableMonthlyPmntLimit: amount(LIMITS.monthly),
    dailyCashInLimit: amount(LIMITS.dailyCashIn),
    availableDailyCashInLimit: amount(LIMITS.dailyCashIn),
    monthlyCashInLimit: amount(LIMITS.monthlyCashIn),
    availableMonthlyCashInLimit: amount(LIMITS.monthlyCashIn),
    ruvoCashInFree: amount(LIMITS.dailyCashIn),
    availableRuvoCashInFree: amount(LIMITS.dailyCashIn),
  };
};

const minMaxLimits = {
  dailyPaymentLimitMax: amount(1_000_000),
  dailyPaymentLimitMin: amount(0),
  dailyCashLimitMax: amount(200_000),
  dailyCashLimitMin: amount(0),
  monthlyLimitMax: amount(2_000_000),
  monthlyLimitMin: amount(0),
  contactlessLimitMax: amount(5000),
  contactlessLimitMin: amount(0),
  monthlyCashLimitMax: amount(500_000),
  monthlyCashLimitMin: amount(0),
};

const permissions = ({ kind, state, isVirtual }: Card) => {
  const isActive = state === 'CARD_ACTIVE';
  const isCredit = kind === 'CREDIT';
  return {
    canBlock: isActive,
    canUnblock: state === 'CARD_BLOCKED',
    canActivateNew: state === 'CARD_WAITING_ACTIVATION',
    canClosePermanently: isActive || state === 'CARD_BLOCKED',
    canSignContract: false,
    canViewPIN: isActive && !isVirtual,
    canViewPAN: isActive,
    canChangeIsECommerceAllowed: isActive,
    canViewSettings: isActive,
    canChangeSettings: isActive,
    canViewTransactions: true,
    canViewBalance: true,
    canChangeLoanSettings: isCredit,
    canViewDebt: isCredit,
    canChangeRepaymentSettings: isCredit,
    canMakePayment: isCredit,
    canMakeRepayment: isCredit,
    canViewRuvoLimits: kind === 'DEBIT',
    canViewLoanContract: kind !== 'DEBIT',
    canChangeOVCreditLimit: kind === 'OV',
    canViewLoanSettings: isCredit,
    canViewMerchantInfo: true,
    canOrderAdditionalCard: isActive,
  };
};

const dateOrNull = (time?: number) => (time === undefined ? null : isoDate(time));

const toCard = (card: Card, customer: Customer) => ({
  cardNumber: card.number,
  cardClass: card.kind,
  cardState: card.state,
  cardOwner: customer.number,
  cardOwnerCode: card.holderCode,
  cardOwnerName: card.holderName,
  cardOwnerNameOnCard: card.holderName.toUpperCase(),
  cardOrderedDate: isoDate(card.orderedAt),
  cardActivationDate: dateOrNull(card.activatedAt),
  cardExpiryDate: isoDate(card.expiresAt),
  cardExpectedArrivalDate: null,
  deliveryOfficeData: null,
  isSigned: true,
  signatureContainerId: null,
  isVirtual: card.isVirtual,
  isAddedToWallet: false,
  canAddToWallet: card.state === 'CARD_ACTIVE',
  panUniqueReference: null,
  isECommerceAllowed: true,
  isContactless: true,
  isSentByPost: true,
  isAdditionalCard: card.holderCode !== customer.personalCode,
  isCompanyCard: customer.kind === 'COMPANY',
  immutableHash: `${card.number.slice(-4)}-${card.state}`,
  contractLimits: contractLimits(card),
  usageLimits: usageLimits(card),
  minMaxLimits,
  permissions: permissions(card),
});

export const toDebitCard = (card: Card, customer: Customer) => {
  const [plastic, virtual, design] = customer.kind === 'COMPANY' ? ['31', '41', 'BD1'] : ['32', '42', 'PD1'];
  return {
    ...toCard(card, customer),
    cardLayoutType: card.isVirtual ? virtual : plastic,
    cardDesign: design,
    cardAccount: card.account?.iban ?? '',
    cardAccountOwner: customer.number,
    cardAccountOwnerName: customer.name,
    cardAccountOwnerCode: customer.personalCode,
    cardAccountOwnerNameOnCard: customer.name.toUpperCase(),
  };
};

export const toCreditCard = (card: Card, customer: Customer) => {
  const [plastic, virtual, design] = customer.kind === 'COMPANY' ? ['33', '43', 'BC1'] : ['30', '40', 'PC1'];
  const { limit, available } = creditOf(card);
  return {
    ...toCard(card, customer),
    cardLayoutType: card.isVirtual ? virtual : plastic,
    cardDesign: design,
    cardCurrency: 'EUR',
    loanId: `L${card.number.slice(-6)}`,
    loanAgreementNumber: `KL-${card.number.slice(-6)}`,
    loanAgreementDate: isoDate(card.orderedAt),
    loanType: { value: 1 },
    loanCurrentAccount: card.account?.iban ?? '',
    loanAccount: card.credit?.iban ?? '',
    loanOwner: customer.number,
    loanOwnerName: customer.name,
    loanOwnerNameOnCard: customer.name.toUpperCase(),
    loanOwnerCode: customer.personalCode,
    loanMonthlyLimit: amount(limit),
    loanMonthlyAvailable: amount(available),
    loanBlocked: amount(0),
  };
};

export const toLoyaltyCard = (card: Card, customer: Customer) => ({
  ...toCard(card, customer),
  cardLayoutType: '80',
  cardDesign: '',
  cardAccountOwnerName: customer.name,
  cardAccountOwnerCode: customer.personalCode,
  deliveryAddress: customer.address.place,
  loanRepaymentDay: 15,
  loanInterestFreePeriod: 45,
  loanInterestRate: '19.9',
  isReplacementCard: false,
  usedBalance: amount(creditOf(card).used),
  ownPaidBalance: amount(0),
  loanDebt: amount(0),
});
