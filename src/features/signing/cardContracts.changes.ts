import { declareSigning } from '@/core/graphql/change';
import { SignCreditCardContractDocument, SignDebitCardContractDocument } from './cardContracts.generated';

export const signDebitCardContract = declareSigning(SignDebitCardContractDocument);

export const signCreditCardContract = declareSigning(SignCreditCardContractDocument);
