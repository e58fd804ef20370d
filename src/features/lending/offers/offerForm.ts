// The terms that a customer may choose in an offer.
import {
  CaseStatus,
  CreditCardType,
  isActiveOffer,
  KestroRepaymentMethod,
} from '@/banking/offers/offerRecords';
import { isPositive } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { compareAmounts, parseAmount } from '@/core/money/decimal';
import { toWholeAmount } from '@/core/money/typedAmount';
import type { CreditCardOffer } from '@/core/store/ccOffer';
import type { AccountReference } from '@/core/store/profileRecords';
import { isInRange, isRepaymentComplete } from '@/features/lending/creditTerms';
import type { OfferTermsFragment } from './offerActions.generated';

export type OfferAccount = NonNullable<CreditCardOffer['selectedAccount']>;

export type OfferEntries = {
  /** As typed, like the monthly amount. */
  limit: string;
  cardType: CreditCardType;
  repaymentMethod: KestroRepaymentMethod;
  monthlyAmount: string;
  account?: OfferAccount;
};

const { FULL_REPAYMENT, MANUAL_PAYMENT, FIXED_MONTHLY_PAYMENTS } = KestroRepaymentMethod;

/** The highest, until the customer has chosen one. */
const presentLimit = ({ selectedLimit, offeredMaxLimit }: CreditCardOffer) =>
  (isPositive(selectedLimit) ? selectedLimit : offeredMaxLimit)?.value ?? '';

/** Of the offer's accounts, the one that comes first in the profile. */
const firstAccount = ({ accounts = [] }: CreditCardOffer, profileAccounts: readonly AccountReference[]) => {
  const [first = accounts[0]] = profileAccounts.flatMap(({ accountNumber, currency }) =>
    accounts.filter((offered) => offered.iban === accountNumber && offered.currency === currency),
  );
  return first;
};

export const initialEntries = (
  offer: CreditCardOffer,
  profileAccounts: readonly AccountReference[] = [],
  cardType = offer.creditCardType,
): OfferEntries => ({
  limit: presentLimit(offer),
  cardType:
    cardType === CreditCardType.VIRTUAL_CREDIT_CARD
      ? CreditCardType.VIRTUAL_CREDIT_CARD
      : CreditCardType.PLASTIC_CREDIT_CARD,
  repaymentMethod:
    [MANUAL_PAYMENT, FIXED_MONTHLY_PAYMENTS].find((method) => method === offer.repaymentMethod) ??
    FULL_REPAYMENT,
  monthlyAmount: offer.monthlyPaymentAmount?.value ?? '',
  account: offer.selectedAccount ?? firstAccount(offer, profileAccounts),
});

export const limitRangeOf = ({ offeredMinLimit, offeredMaxLimit }: CreditCardOffer) => {
  const min = parseAmount(offeredMinLimit?.value ?? '') ?? '0';
  const max = parseAmount(offeredMaxLimit?.value ?? '') ?? min;
  return { min, max, isFixed: compareAmounts(min, max) === 0 };
};

/** The limit to send: the fixed one, or a typed whole number within the offered range. */
export const limitOf = (offer: CreditCardOffer, text: string) => {
  const range = limitRangeOf(offer);
  if (range.isFixed) return parseAmount(presentLimit(offer));
  const limit = toWholeAmount(text);
  return limit && isInRange(limit, range) ? limit : undefined;
};

/** Undefined while the entries can't be confirmed. */
export const ccOfferToInputOffer = (offer: CreditCardOffer, entries: OfferEntries) => {
  const { account, repaymentMethod, monthlyAmount, cardType } = entries;
  const limit = limitOf(offer, entries.limit);
  if (!limit || !account || !isRepaymentComplete(repaymentMethod, monthlyAmount)) return undefined;
  return {
    selectedLimit: { value: limit, currency: systemCurrency },
    selectedAccount: account,
    repaymentMethod,
    monthlyPaymentAmount: {
      value: repaymentMethod === FIXED_MONTHLY_PAYMENTS ? toWholeAmount(monthlyAmount) : '0',
      currency: systemCurrency,
    },
    creditCardType: cardType,
  };
};

const agreedTermsOf = (offer: Partial<OfferTermsFragment>) =>
  JSON.stringify([
    offer.selectedLimit?.value,
    offer.selectedAccount?.iban,
    offer.repaymentMethod,
    // Other methods have no amount: the bank writes that in several ways, which would pass for other terms.
    offer.repaymentMethod === FIXED_MONTHLY_PAYMENTS && offer.monthlyPaymentAmount?.value,
    offer.creditCardType,
  ]);

/** Whether the bank would now conclude something else than the agreement that was shown. */
export const hasOtherTerms = (offer: CreditCardOffer, shown: Partial<OfferTermsFragment>) =>
  isActiveOffer(offer) && agreedTermsOf(offer) !== agreedTermsOf(shown);

/** Whether the offer has expired, or been declined or replaced elsewhere. */
export const hasEnded = (offer: CreditCardOffer, applicationId: string) =>
  offer.applicationId !== undefined &&
  (offer.applicationId !== applicationId ||
    offer.caseStatus === CaseStatus.EXPIRED ||
    offer.caseStatus === CaseStatus.TERMINATED);

export type InputOffer = NonNullable<ReturnType<typeof ccOfferToInputOffer>>;

const campaignLanguages: Partial<Record<string, string>> = { ru: 'RUS', en: 'ENG' };

export const getBannerText = ({ campaignProperties }: CreditCardOffer, language: string) =>
  campaignProperties?.find((campaign) => campaign.language === (campaignLanguages[language] ?? 'EST'))
    ?.description ?? '';
