import { useOvContractSelector } from '@/core/store/selectors';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { isInForce } from './loyaltyContract';
import { useLoyaltyApplication } from './useLoyaltyApplication';
import { useOrderLoyaltyCard } from './useOrderLoyaltyCard';

/** Returns the function that leaves the sheet for one more loyalty card or, without a contract in force, for one. */
export const useLoyaltyOrder = () => {
  const { closeAllOpenModals } = useModalProvider();
  const contract = useOvContractSelector();
  const orderCard = useOrderLoyaltyCard();
  const apply = useLoyaltyApplication();

  return () => {
    closeAllOpenModals();
    if (isInForce(contract)) orderCard();
    else void apply();
  };
};
