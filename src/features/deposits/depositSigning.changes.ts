import { Events } from '@/core/events';
import { declareChange } from '@/core/graphql/change';
import {
  SignDepositAgreementDocument,
  SignDepositTerminationAgreementDocument,
  SignTermDepositAgreementDocument,
} from './depositSigning.generated';

/** Refused, the agreement may have been changed on another phone. */
const signing = { means: () => undefined, signs: true, touches: [Events.RETECH_DEPOSITS] };

export const signDepositAgreement = declareChange(SignDepositAgreementDocument, signing);
export const signTermDepositAgreement = declareChange(SignTermDepositAgreementDocument, signing);
export const signDepositTerminationAgreement = declareChange(
  SignDepositTerminationAgreementDocument,
  signing,
);
