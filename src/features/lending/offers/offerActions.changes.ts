/*
 * Declares the changes that a customer can make to a credit card offer, pairing the generated
 * document of each with its meaning and the events it touches. The meaning is built from the
 * request's variables and names its subject, mostly as `offer` with an id, so the text has to be
 * the same wherever the same offer is meant. All of them touch OFFER_TOUCHED; concluding also
 * touches RELOAD_CARDS.
 */
import { concludes, declareChange, declareSigning, ends, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  AcceptJkkOfferDocument,
  ActivateCreditCardContractV3Document,
  SaveCreditCardOfferDocument,
  SaveJkkOfferDocument,
  SignCreditCardOfferV2Document,
  TerminateCreditCardOfferDocument,
} from './offerActions.generated';

const touches = [Events.OFFER_TOUCHED];

/** Makes an offer to sign of a pre-approved one. */
export const acceptOffer = declareChange(AcceptJkkOfferDocument, {
  means: ({ externalId }) => concludes(`offer ${externalId}`),
  touches,
});

/** A private customer has one offer at a time. */
export const saveCreditCardOffer = declareChange(SaveCreditCardOfferDocument, {
  means: ({ offer }) => sets('credit card offer', offer),
  touches,
});

/**
 * Named by application, unlike the private save above, so saves for two company offers have
 * different subjects.
 */
export const saveCompanyOffer = declareChange(SaveJkkOfferDocument, {
  means: ({ applicationId, offer }) => sets(`offer ${applicationId}`, offer),
  touches,
});

export const signOffer = declareSigning(SignCreditCardOfferV2Document, Events.OFFER_TOUCHED);

export const concludeOffer = declareChange(ActivateCreditCardContractV3Document, {
  // Each signature is for the terms of its time.
  means: ({ applicationId, containerId }) => ({
    ...concludes(`offer ${applicationId}`),
    chosen: containerId,
  }),
  touches: [Events.OFFER_TOUCHED, Events.RELOAD_CARDS],
});

export const terminateOffer = declareChange(TerminateCreditCardOfferDocument, {
  means: ({ applicationId }) => ends(`offer ${applicationId}`),
  touches,
});
