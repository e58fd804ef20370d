import { ContractStatus } from '@/core/enumerations';
import { useOvContractSelector } from '@/core/store/selectors';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useLoyaltyApplication } from './useLoyaltyApplication';
import { useOrderLoyaltyCard } from './useOrderLoyaltyCard';

/** Returns the function that leaves the sheet for one more loyalty card or, without a contract in force, for one. */
export const useLoyaltyOrder = () => {
  const { closeAllOpenModals } = useModalProvider();
  const { hasContract, requiresDigitalSigning, status } = useOvContractSelector();
  const orderCard = useOrderLoyaltyCard();
  const apply = useLoyaltyApplication();
  const isInForce = hasContract && !requiresDigitalSigning && status !== ContractStatus.DRAFT;

  return () => {
    closeAllOpenModals();
    if (isInForce) orderCard();
    else void apply();
  };
};
