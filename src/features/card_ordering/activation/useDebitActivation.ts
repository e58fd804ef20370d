// Signs, checks and saves a new debit card's settings, then activates the card or hands it to the wallet.
import { useState } from 'react';
import { activateCard } from '@/banking/cards/activation/activateCard';
import { returnToCard, useAddToWallet } from '@/banking/cards/activation/useAddToWallet';
import { useShowActivationSuccess } from '@/banking/cards/activation/useShowActivationSuccess';
import { checkModifyCard, makeModificationRequest, modifyCard } from '@/banking/cards/cardApi';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { withParsedLimits } from '@/banking/cards/limits/limitRules';
import { useBankAction } from '@/banking/requests/useBankAction';
import type { DebitCard } from '@/core/store/cardRecords';
import { deepEqual } from '@/core/values';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';

/**
 * Blanks the hash, so that two cards that differ only in it count as having the same settings.
 */
const settingsOf = (card: DebitCard) => makeModificationRequest({ ...card, immutableHash: '' });

export const useDebitActivation = (initialCard: DebitCard, isWalletFlow: boolean) => {
  /** As the bank has it. */
  const [savedCard, setSavedCard] = useState(initialCard);
  // The user's draft. It starts equal to savedCard and drifts from it with each edit.
  const [card, setCard] = useState(initialCard);
  const { signCardContract } = useCardContractSigning();
  const addToWallet = useAddToWallet();
  const showSuccess = useShowActivationSuccess();

  const isChanged = !deepEqual(settingsOf(card), settingsOf(savedCard));

  const { run, isRunning } = useBankAction(async () => {
    // A signature is needed unless the card is signed and its settings are untouched: a signed
    // card with a new limit is signed again.
    const signing = card.isSigned && !isChanged ? undefined : await signCardContract(withParsedLimits(card));
    // A signing that ended in any other way stops here, before anything is sent to the bank.
    if (signing && signing.status !== 'signed') return;
    const containerId = signing?.containerId ?? '';

    const check = await checkModifyCard(card, containerId);
    if (!check.ok) return check;
    const modification = await modifyCard(card, containerId);
    if (!modification.ok) return modification;

    // Takes over the new hash and the signature in both states at once. If the activation below
    // fails, the next run finds a signed, unchanged card and skips the signing.
    const modified = { ...card, immutableHash: modification.data, isSigned: true };
    setCard(modified);
    setSavedCard(modified);
    // The wallet flow ends here without activateCard.
    if (isWalletFlow) return addToWallet(card.cardNumber);

    const activation = await activateCard(modified);
    if (!activation.ok) {
      // The list still holds the hash from before the modification.
      requestCardsRefresh();
      return activation;
    }
    returnToCard(card.cardNumber);
    return showSuccess(modified, activation.data);
  });

  // submit drops the promise, so callers follow the progress through isRunning.
  return { card, setCard, isChanged, submit: () => void run(), isRunning };
};
