import { Events } from '@/core/events';
import { declareSigning } from '@/core/graphql/change';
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
