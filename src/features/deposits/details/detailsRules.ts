// What the details screen offers for a deposit.
import {
  CancellationType,
  type DepositAgreement,
  DepositStateCode,
  DepositTypeCode,
  InterestPaymentFrequency,
  isBeingTerminated,
  isClosed,
  isDepositType,
  PAYMENT_TYPE,
} from '@/banking/deposits/depositRecords';
import type { CustomerType } from '@/core/enumerations';
import { isCompany } from '@/core/store/profileRecords';

/**
 * Derives every offer from the type, state, interest frequency and rights, with no state of its
 * own. `conclude` and `resume` each need a different state, so they never hold together.
 */
export const getDepositActions = (
  agreement: Pick<DepositAgreement, 'depositType' | 'depositState' | 'interestPaymentFrequencyType'>,
  hasFullRights: boolean,
) => {
  const { depositState: state, interestPaymentFrequencyType: frequency } = agreement;
  // The common ground for renewing, renaming and terminating; each then adds its own limit on the
  // state.
  const isEditable =
    hasFullRights &&
    !isDepositType(agreement, DepositTypeCode.SAVINGS) &&
    !isBeingTerminated(agreement) &&
    !isClosed(agreement);
  // An unsigned agreement can't be terminated but is cancelled from the footer. The statement
  // doesn't ask for full rights, so a viewer sees it too.
  return {
    renew: isEditable && state !== DepositStateCode.PENDING,
    rename: isEditable,
    statement: frequency === InterestPaymentFrequency.MONTHLY && state === DepositStateCode.ACTIVE,
    terminate: isEditable && state !== DepositStateCode.WAITING_FOR_SIGNATURE,
    conclude: hasFullRights && state === DepositStateCode.WAITING_FOR_SIGNATURE,
    resume: hasFullRights && state === DepositStateCode.TERMINATION_ORDERED,
  };
};

/**
 * A fast payout has one type for everybody; any other speed depends on whether the customer is a
 * company.
 */
export const toCancellationType = (speed: PAYMENT_TYPE, customerType: CustomerType) => {
  if (speed === PAYMENT_TYPE.FAST) return CancellationType.FAST;
  return isCompany({ customerType }) ? CancellationType.TH_SLOW_JUR : CancellationType.TH_SLOW_ERA;
};
