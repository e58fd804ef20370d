import { CardClass, ContractStatus } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import type { OvContract } from '@/core/store/profileRecords';
import { toContract } from '@/features/profiles/profileRecords';
import type { GetAppProfileOvContractQuery } from './loyalty.generated';

export const selectContract = ({ getAppProfile }: GetAppProfileOvContractQuery) =>
  getAppProfile?.ovContract && toContract(getAppProfile.ovContract);

/** A draft that waits for its signature is a contract, too. */
export const awaitsSignature = ({ hasContract, requiresDigitalSigning }: OvContract) =>
  hasContract && requiresDigitalSigning;

export const isInForce = ({ hasContract, requiresDigitalSigning, status }: OvContract) =>
  hasContract && !requiresDigitalSigning && status !== ContractStatus.DRAFT;

/** The card that names the customer's own agreement. One that has just been ordered comes before the one in use. */
export const mainLoyaltyCardOf = (cards: readonly Card[]) =>
  cards.findLast(({ cardClass, isAdditionalCard }) => cardClass === CardClass.OV && !isAdditionalCard);
