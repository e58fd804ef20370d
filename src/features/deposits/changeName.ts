import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import type { Translate } from '@/i18n/keys';

export type DepositChange = 'termination' | 'extension' | 'renaming' | 'resumption';

/** What a change of a deposit is called, once its user has gone on to something else. */
export const getChangeName = (
  change: DepositChange,
  { depositName, agreementNumber }: DepositAgreement,
  t: Translate,
) => t(`depositDetails.changeNames.${change}`, { deposit: depositName || agreementNumber });
