import { reloadCard } from '@/banking/cards/cardEvents';
import { useAddToGoogleWallet } from '@/banking/cards/wallet';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';

/** Ends an activation screen on the cards tab, at the reloaded card. */
export const useReturnToCard = () => {
  const leaveFinished = useLeaveFinished();
  return (cardNumber: string) => {
    reloadCard(cardNumber);
    leaveFinished(() => finishFlow({ name: 'cardsTab' }));
  };
};

/** Hands a card whose contract has just been signed to the wallet, then returns to it whatever the outcome. */
export const useAddToWallet = () => {
  const { run } = useAddToGoogleWallet();
  const returnToCard = useReturnToCard();
  return async (cardNumber: string) => {
    const outcome = await run(cardNumber);
    if (outcome.ok || outcome.error.kind !== 'dropped') returnToCard(cardNumber);
  };
};
