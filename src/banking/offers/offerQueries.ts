// The current profile's credit-card offers. Every result is also written to the store's `ccOffer`.
import { type Errors, isUnreadable } from '@/banking/unreadable';
import type { Bank } from '@/core/graphql/bank';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { type CreditCardOffer, setInitialCCOffer, setOffers } from '@/core/store/ccOffer';
import { isCompany } from '@/core/store/profileRecords';
import { useIsCompany } from '@/core/store/selectors';
import { dispatch, getState } from '@/core/store/store';
import { filterNullValues } from '@/core/values';
import {
  GetCompanyCreditCardOfferDocument,
  type GetCompanyCreditCardOfferQuery,
  GetCreditCardOfferDocument,
  type GetCreditCardOfferQuery,
  GetInitialJkkOfferV2Document,
} from './offers.generated';

/** An offer's terms, and whether it is still open. Unless all could be read, nobody can agree to it. */
const terms = [
  'caseStatus',
  'applicationId',
  'offeredMinLimit',
  'offeredMaxLimit',
  'selectedLimit',
  'accounts',
  'selectedAccount',
  'repaymentMethod',
  'monthlyPaymentAmount',
  'creditCardType',
] as const;

/** No offer is an empty record, not a failure. */
const toOffer = (
  offer: Parameters<typeof filterNullValues>[0] | null,
  errors?: Errors,
): CreditCardOffer | undefined =>
  isUnreadable(errors, ...terms) ? undefined : filterNullValues(offer ?? {});

const privateOffer = {
  select: (data: GetCreditCardOfferQuery, errors?: Errors) => toOffer(data.getCreditCardOffer, errors),
  allowPartial: true,
};
const companyOffer = {
  select: (data: GetCompanyCreditCardOfferQuery, errors?: Errors) =>
    toOffer(data.getCompanyCreditCardOffer, errors),
  allowPartial: true,
};

const storeOffer = (offer: CreditCardOffer) => dispatch(setOffers(offer));

/** The private or the company offer, by the profile's customer type. */
export const useCreditCardOffer = ({ skip = false } = {}) => {
  const isCompany = useIsCompany();
  const ofPerson = useBankQuery(GetCreditCardOfferDocument, {
    ...privateOffer,
    skip: skip || isCompany,
    onData: storeOffer,
  });
  const ofCompany = useBankQuery(GetCompanyCreditCardOfferDocument, {
    ...companyOffer,
    skip: skip || !isCompany,
    onData: storeOffer,
  });
  return isCompany ? ofCompany : ofPerson;
};

/** `useCreditCardOffer` for loaders and flows. A failure leaves the stored offer as it is. */
export const loadCreditCardOffer = async (bank: Bank, { signal }: { signal?: AbortSignal } = {}) => {
  const outcome = isCompany(getState().profile.currentProfile)
    ? await bank.query(GetCompanyCreditCardOfferDocument, { ...companyOffer, signal })
    : await bank.query(GetCreditCardOfferDocument, { ...privateOffer, signal });
  if (outcome.ok) storeOffer(outcome.data);
  return outcome;
};

/** The pre-approved offer. Without one, its `externalId` is empty. */
export const loadInitialOffer = async (bank: Bank) => {
  const outcome = await bank.query(GetInitialJkkOfferV2Document, {
    select: ({ getInitialJkkOfferV2: offer }) => ({
      externalId: offer?.externalId ?? '',
      offeredLimit: offer?.offeredLimit ?? 0,
    }),
  });
  if (outcome.ok) dispatch(setInitialCCOffer(outcome.data));
  return outcome;
};
