// Cards as the schema describes them.
import { balanceOf } from '../../people/bookings.ts';
import type { CreditCardDetails } from '../../schema.generated.ts';
import { addMonths } from '../../server/days.ts';
import { amount } from '../../server/money.ts';
import { isoDate } from '../../server/values.ts';
import { isWalletEligible, permissionsOf, type Viewer } from './cardAccess.ts';
import { toContractLimits, toLimitRanges, toUsageLimits } from './cardLimits.ts';
import { type Card, hashOf } from './cards.ts';
import { creditTermsOf, loanHashOf, repaymentOn } from './creditLine.ts';

/**
 * Builds the card records that the queries return, from a card's stored state and the viewer who
 * asks. One shared builder fills the fields that all kinds have; the debit, credit and loyalty
 * records spread it and add their own, and the details spread the credit record in turn. Records
 * drawn from a credit line go through one lookup that joins the line, its terms and its balance,
 * and that throws for a card without one. The viewer decides the permissions, the wallet
 * eligibility and whether certain amounts are filled in. Time comes from the viewer's world, not
 * from the system clock.
 */
const faces = {
  DEBIT: {
    PRIVATE_PERSON: { plastic: '32', virtual: '42', design: 'PD1' },
    COMPANY: { plastic: '31', virtual: '41', design: 'BD1' },
  },
  CREDIT: {
    PRIVATE_PERSON: { plastic: '30', virtual: '40', design: 'PC1' },
    COMPANY: { plastic: '33', virtual: '43', design: 'BC1' },
  },
};

/**
 * A loyalty card returns first, because `faces` has no entry for its kind. For the others the old
 * design replaces the design code alone: a private person's virtual debit card with the old design
 * has layout '42' and design 'STD'.
 */
export const faceOf = ({ kind, owner, isVirtual, hasOldDesign }: Card) => {
  if (kind === 'OV') return { cardLayoutType: '80', cardDesign: '' };
  const { plastic, virtual, design } = faces[kind][owner.kind];
  return { cardLayoutType: isVirtual ? virtual : plastic, cardDesign: hasOldDesign ? 'STD' : design };
};

/**
 * Compares with undefined rather than testing for truth, so a time of 0 still gives a date.
 */
const dateOrNull = (time?: number) => (time === undefined ? null : isoDate(time));

/**
 * Throws instead of returning blanks, and the list queries map over all cards of a kind, so a
 * single credit or loyalty card without a credit line fails the whole list. The message shows no
 * more than the last four digits.
 */
const creditOf = ({ credit, number }: Card) => {
  if (!credit) throw new Error(`The card *${number.slice(-4)} has no credit line`);
  return { line: credit, terms: creditTermsOf(credit), ...balanceOf(credit) };
};

const holderNumberOf = ({ owner, isAdditional, holderCode }: Card, { world }: Viewer) => {
  // By default `issueCard` marks no card of a company as additional, so an employee's card gives
  // the company's number here.
  if (!isAdditional || holderCode === owner.personalCode) return owner.number;
  const holder = world.people.find(({ personalCode }) => personalCode === holderCode);
  // Holders who aren't among the world's people, or have no customer number, get one made from
  // their code: a code that ends in 12345 gives 912345.
  return holder?.customerNumber ?? `9${holderCode.slice(-5)}`;
};

/**
 * The hash is what a later change has to send back, so it must come from the same state as the
 * other fields. Where no `walletId` is passed, as for loyalty cards and credit details, tokens are
 * compared with undefined.
 */
const toCard = (card: Card, viewer: Viewer, walletId?: string | null) => ({
  ...faceOf(card),
  cardNumber: card.number,
  cardClass: card.kind,
  cardState: card.state,
  cardOwner: holderNumberOf(card, viewer),
  cardOwnerCode: card.holderCode,
  cardOwnerName: card.holderName,
  cardOwnerNameOnCard: card.holderName.toUpperCase(),
  cardOrderedDate: isoDate(card.orderedAt),
  cardActivationDate: dateOrNull(card.activatedAt),
  cardExpiryDate: isoDate(card.expiresAt),
  cardExpectedArrivalDate: dateOrNull(card.arrivesAt),
  isSentByPost: !card.office,
  deliveryOfficeData: card.office ?? null,
  isSigned: card.isSigned,
  isVirtual: card.isVirtual,
  isAddedToWallet: card.tokens.some((token) => token.walletId === walletId && token.tokenStatus === 'ACTIVE'),
  canAddToWallet: isWalletEligible(card, viewer),
  isECommerceAllowed: card.isECommerceAllowed,
  isContactless: card.isContactless,
  isAdditionalCard: card.isAdditional,
  isCompanyCard: card.owner.kind === 'COMPANY',
  immutableHash: hashOf(card),
  contractLimits: toContractLimits(card),
  usageLimits: toUsageLimits(card, viewer.world.now()),
  minMaxLimits: toLimitRanges(card),
  permissions: permissionsOf(card, viewer),
});

/** Whoever holds an extra card doesn't learn how its owner stands, nor where they live. */
const balanceAmount = (card: Card, viewer: Viewer) => (cents: number) =>
  permissionsOf(card, viewer).canViewBalance ? amount(cents) : { value: '', currency: 'EUR' };

/** `walletId` is the requesting phone's wallet, to which `isAddedToWallet` refers. */
export const toDebitCard = (card: Card, viewer: Viewer, walletId?: string | null) => ({
  ...toCard(card, viewer, walletId),
  cardAccount: card.account?.iban ?? '',
  cardAccountOwner: card.owner.number,
  cardAccountOwnerName: card.owner.name,
  cardAccountOwnerCode: card.owner.personalCode,
  cardAccountOwnerNameOnCard: card.owner.name.toUpperCase(),
});

export const toCreditCard = (card: Card, viewer: Viewer, walletId?: string | null) => {
  const { line, terms, usable, reserved } = creditOf(card);
  // The limit, what is available and what is reserved all pass through this, so a viewer who may
  // not see the balance gets an empty value, which can't be mistaken for zero.
  const toAmount = balanceAmount(card, viewer);
  return {
    ...toCard(card, viewer, walletId),
    cardCurrency: line.currency,
    loanId: `L${line.id}`,
    loanAgreementNumber: `KL-${line.id}`,
    loanAgreementDate: isoDate(line.openedAt),
    loanType: { value: terms.loanType },
    loanCurrentAccount: card.account?.iban ?? '',
    loanAccount: line.iban,
    loanOwner: card.owner.number,
    loanOwnerName: card.owner.name,
    loanOwnerNameOnCard: card.owner.name.toUpperCase(),
    loanOwnerCode: card.owner.personalCode,
    loanMonthlyLimit: toAmount(line.overdraft),
    loanMonthlyAvailable: toAmount(usable),
    loanBlocked: toAmount(reserved),
  };
};

/** Until the end of its last day. */
const isRunning = (campaign: { from: number; to: number } | undefined, now: number) =>
  campaign !== undefined && campaign.from <= now && isoDate(now) <= isoDate(campaign.to);

export const toCreditCardDetails = (card: Card, viewer: Viewer): CreditCardDetails => {
  const { line, terms, balance } = creditOf(card);
  const { repaymentMode } = terms;
  const now = viewer.world.now();
  // A campaign that hasn't begun or is over becomes undefined here, so its flag turns false and
  // its dates null without further checks below. The interest campaign works alike.
  const feeCampaign = isRunning(terms.feeCampaign, now) ? terms.feeCampaign : undefined;
  const interestCampaign = isRunning(terms.interestCampaign, now) ? terms.interestCampaign : undefined;
  // The balance is negative while credit is in use: -12000 gives 12000 used, and an overpaid line
  // gives 0. It caps the interest-bearing amount, which can't exceed what is owed.
  const used = Math.max(-balance, 0);
  const today = isoDate(now);
  const dayThisMonth = addMonths(today, 0, terms.repaymentDay);
  // The comparison is strict, so the repayment day itself already points to the next month. With
  // day 15, the 10th gives the 15th of this month, while the 15th and the 20th give the 15th of
  // the next. `repaymentOn` derives from this day which month's purchases count.
  const nextDay = dayThisMonth > today ? dayThisMonth : addMonths(today, 1, terms.repaymentDay);
  return {
    ...toCreditCard(card, viewer),
    cardMonthlyCharges: amount(terms.monthlyFee),
    cardMonthlyChargesHasCampaign: feeCampaign !== undefined,
    cardMonthlyChargesCampaign: feeCampaign && amount(feeCampaign.cents),
    cardMonthlyChargesCampaignFrom: dateOrNull(feeCampaign?.from),
    cardMonthlyChargesCampaignTo: dateOrNull(feeCampaign?.to),
    loanImmutableHash: loanHashOf(line),
    loanRepaymentMode: repaymentMode,
    loanCurrency: line.currency,
    loanInterestBearingAmount: amount(Math.min(terms.interestBearing, used)),
    loanInterestAccrued: amount(terms.interestAccrued),
    loanInterestFreePeriod: terms.interestFreeDays,
    loanInterestRate: terms.interestRate,
    loanInterestRateHasCampaign: interestCampaign !== undefined,
    loanInterestRateCampaign: interestCampaign?.rate,
    loanInterestRateCampaignFrom: dateOrNull(interestCampaign?.from),
    loanInterestRateCampaignTo: dateOrNull(interestCampaign?.to),
    loanRepaymentDay: terms.repaymentDay,
    loanRepaymentAmountDue: amount(repaymentOn(nextDay, line)),
    loanMonthPayment: amount(terms.monthPayment),
    loanMonthPaymentMin: amount(terms.monthPaymentMin),
    loanDebt: amount(terms.debt),
  };
};

export const toLoyaltyCard = (card: Card, viewer: Viewer) => {
  const { line, terms, balance, usable } = creditOf(card);
  const common = toCard(card, viewer);
  // Splits `canBlock` off, so that the key can be left out entirely when blocking is allowed.
  const { canBlock, ...permissions } = common.permissions;
  const toAmount = balanceAmount(card, viewer);
  // The limits and permissions below replace those from `common`, so the spread has to stay first.
  // With a limit of 100000 and 105000 usable, the unused credit shows as 100000; a balance of 5000
  // then appears as the customer's own money, with 0 used.
  return {
    ...common,
    contractLimits: { ...common.contractLimits, monthlyLimit: toAmount(line.overdraft) },
    // The unused credit, without the customer's own money.
    usageLimits: { ...common.usageLimits, monthlyLimit: toAmount(Math.min(usable, line.overdraft)) },
    // It only says what can't be done.
    permissions: canBlock ? permissions : common.permissions,
    cardAccountOwnerName: card.owner.name,
    cardAccountOwnerCode: card.isAdditional ? card.owner.personalCode : '',
    deliveryAddress: common.permissions.canViewBalance ? card.owner.address.place : null,
    loanRepaymentDay: terms.repaymentDay,
    loanInterestFreePeriod: terms.interestFreeDays,
    loanInterestRate: terms.interestRate,
    isReplacementCard: card.isReplacement,
    usedBalance: toAmount(Math.max(-balance, 0)),
    ownPaidBalance: toAmount(Math.max(balance, 0)),
    loanDebt: toAmount(terms.debt),
  };
};
