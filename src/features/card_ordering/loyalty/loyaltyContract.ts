import { ContractStatus } from '@/core/enumerations';
import type { OvContract } from '@/core/store/profileRecords';

/** A draft that waits for its signature is a contract, too. */
export const isInForce = ({ hasContract, requiresDigitalSigning, status }: OvContract) =>
  hasContract && !requiresDigitalSigning && status !== ContractStatus.DRAFT;
