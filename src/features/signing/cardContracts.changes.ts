import { declareChange } from '@/core/graphql/change';
import { SignCreditCardContractDocument, SignDebitCardContractDocument } from './cardContracts.generated';

const signature = { signs: true, means: () => undefined, touches: [] };

export const signDebitCardContract = declareChange(SignDebitCardContractDocument, signature);

export const signCreditCardContract = declareChange(SignCreditCardContractDocument, signature);
