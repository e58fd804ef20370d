/*
 * Declares the three writes of an application: saving an address, applying as a private customer
 * and applying as a company. Each ties a generated document to a meaning computed from its
 * variables and to the event that tells which data it touches.
 */
import { declareChange, makes, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  InsertCreditCardApplicationDocument,
  InsertLegalEntityCreditCardApplicationDocument,
  UpdateCustomerAddressDocument,
} from './application.generated';

export const updateAddress = declareChange(UpdateCustomerAddressDocument, {
  means: ({ postalAddress }) => sets('postal address', postalAddress),
  touches: [Events.RELOAD_PROFILE],
});

export const applyForCreditCard = declareChange(InsertCreditCardApplicationDocument, {
  means: ({ creditCardApplication }) => makes(creditCardApplication),
  touches: [Events.OFFER_TOUCHED],
});

export const applyAsCompany = declareChange(InsertLegalEntityCreditCardApplicationDocument, {
  means: ({ legalEntityCreditCardApplication }) => makes(legalEntityCreditCardApplication),
  touches: [Events.OFFER_TOUCHED],
});
