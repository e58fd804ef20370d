/*
 * Declares the signing of a debit and of a credit card contract, each from its generated document.
 */
import { declareSigning } from '@/core/changes/change';
import { SignCreditCardContractDocument, SignDebitCardContractDocument } from './cardContracts.generated';

export const signDebitCardContract = declareSigning(SignDebitCardContractDocument);

export const signCreditCardContract = declareSigning(SignCreditCardContractDocument);
