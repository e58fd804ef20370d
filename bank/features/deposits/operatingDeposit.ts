// A company's operating deposit. It is opened at an office, and only changed or terminated in the application.
import { LocalizedError } from '../../server/language.ts';
import type { DepositKind } from './deposits.ts';
import { refusals } from './refusals.ts';
import { readRenewal, termDeposit } from './termDeposit.ts';

export const operatingDeposit: DepositKind = {
  option: () => undefined,
  readTerms: () => {
    throw new LocalizedError(refusals.notOffered);
  },
  needsSignature: termDeposit.needsSignature,
  apply: (_, deposit, { automaticProlongation }) => {
    deposit.renewal = readRenewal(automaticProlongation, deposit.paysMonthly);
  },
  payoutFee: () => 0,
  notice: termDeposit.notice,
};
