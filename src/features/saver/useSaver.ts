import { useGetDepositProfile } from '@/banking/deposits/depositApi';
import { DepositStateCode, DepositTypeCode, isDepositType } from '@/banking/deposits/depositRecords';

const closed: number[] = [
  DepositStateCode.CANCELLED,
  DepositStateCode.FINISHED,
  DepositStateCode.TERMINATION_ORDERED,
];

/** Has no data for a saver that is closed or closing, or for a deposit of another kind, which a link may name. */
export const useSaver = (id: string | undefined) => {
  const query = useGetDepositProfile(id);
  const agreement = query.data?.depositAgreement;
  const isSaver =
    agreement &&
    isDepositType(agreement, DepositTypeCode.DIGITAL_SAVER) &&
    !closed.includes(agreement.depositState);
  return { ...query, data: isSaver ? query.data : undefined, isPartial: false };
};
