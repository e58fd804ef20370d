import { declareChange } from '@/core/graphql/change';
import {
  SignDepositAgreementDocument,
  SignDepositTerminationAgreementDocument,
  SignTermDepositAgreementDocument,
} from './depositSigning.generated';

const signing = { means: () => undefined, signs: true, touches: [] };

export const signDepositAgreement = declareChange(SignDepositAgreementDocument, signing);
export const signTermDepositAgreement = declareChange(SignTermDepositAgreementDocument, signing);
export const signDepositTerminationAgreement = declareChange(
  SignDepositTerminationAgreementDocument,
  signing,
);
