import { useBankMutation } from '@/banking/requests/useBankMutation';
import { AcceptJkkOfferDocument } from './offerActions.generated';

/** Accepts the pre-approved offer, which the bank then turns into an offer to sign. */
export const useAcceptJkkOffer = () =>
  useBankMutation(AcceptJkkOfferDocument, { select: (data) => data.acceptJkkOffer });
