// Signs, checks and saves a new card's settings, then activates the card or hands it to the wallet.
import { checkModifyCard, makeModificationRequest, modifyCard } from '@/banking/cards/cardApi';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { withParsedLimits } from '@/banking/cards/limits/limitRules';
import { useEditedCard } from '@/banking/cards/useEditedCard';
import { useBankAction } from '@/banking/requests/useBankAction';
import { CardClass } from '@/core/enumerations';
import type { PaymentCard } from '@/core/store/cardRecords';
import { deepEqual } from '@/core/values';
import { activateCard } from './activateCard';
import { returnToCard, useAddToWallet } from './useAddToWallet';
import { useShowActivationSuccess } from './useShowActivationSuccess';

type Signing = { status: 'signed'; containerId: string } | { status: 'cancelled' | 'failed' };

interface Options<Edited> {
  /** The store's record, across reloads. */
  listedCard: Edited;
  isWalletFlow: boolean;
  /** Signs the card's contract, and shows its own failures. */
  sign: (card: Edited) => Promise<Signing>;
}

const settingsOf = (card: PaymentCard) => makeModificationRequest({ ...card, immutableHash: '' });

export const useCardActivation = <Edited extends PaymentCard>({
  listedCard,
  isWalletFlow,
  sign,
}: Options<Edited>) => {
  const [card, setCard] = useEditedCard(listedCard);
  const addToWallet = useAddToWallet();
  const { showActivationSuccess } = useShowActivationSuccess();

  const isChanged = !deepEqual(settingsOf(card), settingsOf(listedCard));
  const isCredit = card.cardClass === CardClass.CREDIT;
  const needsSignature = isChanged || !card.isSigned || (isCredit && isWalletFlow);

  const { run, isRunning } = useBankAction(
    async () => {
      const signing = needsSignature ? await sign(withParsedLimits(card)) : undefined;
      if (signing && signing.status !== 'signed') return;
      const containerId = signing?.containerId ?? '';

      const check = await checkModifyCard(card, containerId);
      if (!check.ok) return check;
      // A credit card's unchanged settings aren't saved again.
      const modification = isCredit && !needsSignature ? undefined : await modifyCard(card, containerId);
      if (modification && !modification.ok) return modification;
      if (isWalletFlow) return addToWallet(card.cardNumber);

      const saved = { ...card, immutableHash: modification?.data ?? card.immutableHash };
      const activation = await activateCard(saved);
      if (!activation.ok && !activation.error.isOutcomeUnknown) return activation;
      // Without a response too: the reloaded card shows whether it is active.
      returnToCard(card.cardNumber);
      return activation.ok ? showActivationSuccess(saved, activation.data) : activation;
    },
    { reload: requestCardsRefresh },
  );

  return { card, setCard, isChanged, needsSignature, submit: () => void run(), isRunning };
};
