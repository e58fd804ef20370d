// Maps applications to the bank's inputs.

import { holderName } from '@/banking/cards/cardHolder';
import { creditCardTypeOf } from '@/banking/offers/offerRecords';
import { systemCurrency } from '@/core/money/basics';
import { parseAmount } from '@/core/money/decimal';
import { toSentAmount, toWholeAmount } from '@/core/money/typedAmount';
import type { Profile } from '@/core/store/profileRecords';
import type {
  CreditCardApplication,
  LegalEntityCreditCardApplication,
} from '@/features/lending/application/application.generated';
import type { CreditCardOrderState } from '@/features/lending/application/applicationState';
import { isInRange } from '@/features/lending/creditTerms';
import { contentTypeOf, titleOf } from './attachments';

/**
 * These words are sent to the bank as values, whatever language the app is shown in, so they don't
 * belong in the translations.
 */
const LEGAL_CC_CARDTYPE = { VIRTUAL: 'Virtuaalkaart', PLASTIC: 'Plastikkaart' } as const;
const LEGAL_CC_DELIVER_BY_POST = 'Postiga';

/**
 * Both ends are allowed, as `isInRange` compares inclusively: 0 and 100000000 pass.
 */
export const LIABILITIES_RANGE = { min: 0, max: 100_000_000 };

/**
 * Adds the currency only. The text must already be in the form the bank gets, as nothing is parsed
 * or checked here.
 */
const euros = (value: string) => ({ value, currency: systemCurrency });

/** Undefined until both totals are numbers. */
export const getObligations = (state: CreditCardOrderState) => {
  const monthly = toSentAmount(state.monthlyLiabilities);
  const limits = toSentAmount(state.otherCreditLimits);
  // One unusable total drops both, so a list with a single obligation is never returned. A zero
  // typed as '0' isn't lost if it stays the string '0', which is truthy.
  if (!monthly || !limits) return undefined;
  return [
    { type: 'TOTAL_OBLIGATIONS', amount: euros(monthly) },
    { type: 'TOTAL_CREDIT_LIMITS', amount: euros(limits) },
  ];
};

/** A company may leave them empty. */
export const areLiabilitiesValid = (text: string) =>
  !text.trim() || isInRange(parseAmount(text), LIABILITIES_RANGE);

type Context = { profile: Profile; isVirtual: boolean };

/**
 * Maps without validating, so the caller must have checked the state first: with a total missing,
 * `obligations` would simply be undefined. Name and personal code come from the profile, contact
 * details from what was typed. The consent reference is a required argument, which ties the call
 * to the end of the consent flow.
 */
export const toPrivateApplication = (
  state: CreditCardOrderState,
  { profile, isVirtual }: Context,
  riaConsentReference: string,
): CreditCardApplication => ({
  obligations: getObligations(state),
  firstName: profile.customerFirstName,
  lastName: profile.customerLastName,
  personalCode: profile.personalCode,
  email: state.email,
  phoneNumber: state.phone,
  campaignCode: state.campaignCode.trim(),
  appliedCredit: euros(toWholeAmount(state.creditLimit)),
  repaymentMethod: state.repaymentMode,
  monthlyPaymentAmount: euros(toWholeAmount(state.repaymentModeAmount)),
  isWishOtherOffers: false,
  isCooperationPartnerOffers: false,
  isProcessApplicantData: false,
  isProcessEmtaData: true,
  riaConsentReference,
  creditCardType: creditCardTypeOf(isVirtual),
});

/**
 * Unlike a private application this one needs no consent reference, and the liabilities are a
 * single sum. Where `parseAmount` finds no number, an empty value is sent, in keeping with
 * `areLiabilitiesValid`, which lets a blank field through.
 */
export const toCompanyApplication = (
  state: CreditCardOrderState,
  { profile, isVirtual }: Context,
): LegalEntityCreditCardApplication => {
  // The order of the users matters: the first becomes the main card user and the rest are sent as
  // additional ones. With three users the first fills `cardUserName` and `numberOfAdditionalUsers`
  // is 2. With none, `cardUser` is undefined, its two fields are sent empty and the count is 0.
  const [cardUser, ...addedCardUsers] = state.addedCardUsers.map((user) => ({
    name: holderName(user),
    personalCode: user.identityCode,
  }));
  // Post takes precedence over an office that is still selected in the state. If neither is chosen
  // the value is empty, and for a virtual card the result is ignored below.
  const deliveryType = state.isDeliveredByPost ? LEGAL_CC_DELIVER_BY_POST : (state.office?.officeName ?? '');
  return {
    cardUserName: cardUser?.name ?? '',
    cardUserIdentityCode: cardUser?.personalCode ?? '',
    numberOfAdditionalUsers: addedCardUsers.length,
    contactEmail: state.email,
    contactPhoneNumber: state.phone,
    limit: euros(toWholeAmount(state.creditLimit)),
    addedCardUsers,
    attachments: state.files.map((file) => ({
      fileName: titleOf(file),
      contentBase64: file.base64,
      contentType: contentTypeOf(file),
    })),
    companyName: profile.customerName,
    companyRegCode: profile.regNumber,
    contactPersonName: state.contactPersonName,
    cardType: isVirtual ? LEGAL_CC_CARDTYPE.VIRTUAL : LEGAL_CC_CARDTYPE.PLASTIC,
    cardDeliveryType: isVirtual ? '' : deliveryType,
    companyRegCodeCountryCode: 'EE',
    totalLiabilities: euros(parseAmount(state.totalLiabilities) ?? ''),
  };
};
