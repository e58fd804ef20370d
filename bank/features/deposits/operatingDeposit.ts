// A company's operating deposit. It is opened at an office, and only renamed or terminated in the application.
import { LocalizedError } from '../../server/language.ts';
import type { DepositKind } from './deposits.ts';
import { refusals } from './refusals.ts';

export const operatingDeposit: DepositKind = {
  option: () => undefined,
  readTerms: () => {
    throw new LocalizedError(refusals.notOffered);
  },
  needsSignature: (_, action) => action === 'terminate',
  apply: (_, { renewal }, { automaticProlongation }) => {
    if (automaticProlongation !== renewal) throw new LocalizedError(refusals.notPossible);
  },
  payoutFee: () => 0,
  notice: () => ({ cancellationType: '7', days: 30 }),
};
