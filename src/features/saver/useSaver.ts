import { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import {
  type DepositAgreement,
  DepositStateCode,
  DepositTypeCode,
  isClosed,
  isDepositType,
} from '@/banking/deposits/depositRecords';

/** Neither closed, nor about to be. */
export const isOpenSaver = (agreement: DepositAgreement) =>
  isDepositType(agreement, DepositTypeCode.DIGITAL_SAVER) &&
  !isClosed(agreement) &&
  agreement.depositState !== DepositStateCode.TERMINATION_ORDERED;

/** Has no data for any other deposit: a link may name one. */
export const useSaver = (id: string | undefined) => {
  const query = useGetDepositProfile(id);
  const isOpen = query.data && isOpenSaver(query.data.depositAgreement);
  return { ...query, data: isOpen ? query.data : undefined, isPartial: false };
};
