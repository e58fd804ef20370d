// Signs, checks and saves a new card's settings, then activates the card or hands it to the wallet.
import { useState } from 'react';
import { checkModifyCard, makeModificationRequest, modifyCard } from '@/banking/cards/cardApi';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { withParsedLimits } from '@/banking/cards/limits/limitRules';
import { useBankAction } from '@/banking/requests/useBankAction';
import { CardClass } from '@/core/enumerations';
import type { PaymentCard } from '@/core/store/cardRecords';
import { deepEqual } from '@/core/values';
import { activateCard } from './activateCard';
import { returnToCard, useAddToWallet } from './useAddToWallet';
import { useShowActivationSuccess } from './useShowActivationSuccess';

type Signing = { status: 'signed'; containerId: string } | { status: 'cancelled' | 'failed' };

interface Options<Edited> {
  initialCard: Edited;
  isWalletFlow: boolean;
  /** Signs the card's contract, and shows its own failures. */
  sign: (card: Edited) => Promise<Signing>;
}

const settingsOf = (card: PaymentCard) => makeModificationRequest({ ...card, immutableHash: '' });

export const useCardActivation = <Edited extends PaymentCard>({
  initialCard,
  isWalletFlow,
  sign,
}: Options<Edited>) => {
  /** As the bank has it. */
  const [savedCard, setSavedCard] = useState(initialCard);
  const [card, setCard] = useState(initialCard);
  const addToWallet = useAddToWallet();
  const showSuccess = useShowActivationSuccess();

  const isChanged = !deepEqual(settingsOf(card), settingsOf(savedCard));
  const isCredit = card.cardClass === CardClass.CREDIT;
  const needsSignature = isChanged || !card.isSigned || (isCredit && isWalletFlow);

  const { run, isRunning } = useBankAction(async () => {
    const signing = needsSignature ? await sign(withParsedLimits(card)) : undefined;
    if (signing && signing.status !== 'signed') return;
    const containerId = signing?.containerId ?? '';

    const check = await checkModifyCard(card, containerId);
    if (!check.ok) return check;
    // A credit card's unchanged settings aren't saved again.
    const modification = isCredit && !needsSignature ? undefined : await modifyCard(card, containerId);
    if (modification && !modification.ok) return modification;

    const saved = { ...card, immutableHash: modification?.data ?? card.immutableHash, isSigned: true };
    setCard(saved);
    setSavedCard(saved);
    if (isWalletFlow) return addToWallet(card.cardNumber);

    const activation = await activateCard(saved);
    if (!activation.ok) {
      // The list still holds the hash from before the modification.
      requestCardsRefresh();
      return activation;
    }
    returnToCard(card.cardNumber);
    return showSuccess(saved, activation.data);
  });

  return { card, setCard, isChanged, needsSignature, submit: () => void run(), isRunning };
};
