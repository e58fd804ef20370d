/*
 * Declares the three signing operations for deposit agreements, each tying its own generated
 * GraphQL document to the same deposits event, so that whatever handles that event covers all
 * three signings.
 */
import { declareSigning } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  SignDepositAgreementDocument,
  SignDepositTerminationAgreementDocument,
  SignTermDepositAgreementDocument,
} from './depositSigning.generated';

export const signDepositAgreement = declareSigning(SignDepositAgreementDocument, Events.RETECH_DEPOSITS);
export const signTermDepositAgreement = declareSigning(
  SignTermDepositAgreementDocument,
  Events.RETECH_DEPOSITS,
);
export const signDepositTerminationAgreement = declareSigning(
  SignDepositTerminationAgreementDocument,
  Events.RETECH_DEPOSITS,
);
