// Signs, checks and saves a new card's settings, then activates the card or hands it to the wallet.
import { useState } from 'react';
import { checkModifyCard, saveSettings, settingsOf, withLatestCard } from '@/banking/cards/cardApi';
import { cardChangeName } from '@/banking/cards/cardTexts';
import { explainCardRefusal, stateChangeOf } from '@/banking/cards/findStateChange';
import { withParsedLimits } from '@/banking/cards/limits/limitRules';
import { useEditedCard } from '@/banking/cards/useEditedCard';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useAction } from '@/banking/requests/useAction';
import { CardClass } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import type { PaymentCard } from '@/core/store/cardRecords';
import { deepEqual } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { activateCard } from './activateCard';
import { useAddToWallet, useReturnToCard } from './useAddToWallet';
import { useShowActivationSuccess } from './useShowActivationSuccess';

type Signing = { status: 'signed'; containerId: string } | { status: 'cancelled' | 'failed' };

interface Options<Edited> {
  /** The store's record, across reloads. */
  listedCard: Edited;
  isWalletFlow: boolean;
  /** Signs the card's contract, and shows its own failures. */
  sign: (bank: Bank, card: Edited) => Promise<Signing>;
}

const isEdited = (card: PaymentCard, listed: PaymentCard) => !deepEqual(settingsOf(card), settingsOf(listed));

/** Results in the card's `immutableHash`. Without a signature, a credit card has nothing new to save. */
const checkAndSave = async (bank: Bank, card: PaymentCard, containerId = ''): Promise<Outcome<string>> => {
  const check = await checkModifyCard(bank, card, containerId);
  if (!check.ok) return check;
  const isSaved = card.cardClass === CardClass.CREDIT && containerId === '';
  return isSaved
    ? { ok: true, data: card.immutableHash }
    : saveSettings(bank, card, { containerId, isLastStep: false });
};

const useActivate = () => {
  const { showActivationSuccess } = useShowActivationSuccess();
  const returnToCard = useReturnToCard();
  return async (bank: Bank, card: PaymentCard) => {
    const activation = await activateCard(bank, card);
    // Also when the answer got lost: the reloaded card shows whether it is active.
    if (activation.ok || activation.error.kind === 'unknown') returnToCard(card.cardNumber);
    if (activation.ok) showActivationSuccess(card, activation.data);
    return activation;
  };
};

export const useCardActivation = <Edited extends PaymentCard>({
  listedCard,
  isWalletFlow,
  sign,
}: Options<Edited>) => {
  const { t } = useTranslation();
  const [card, setCard, applyTo] = useEditedCard(listedCard);
  // As the screen was opened with it: a refusal is explained by how the card has changed since.
  const [opened] = useState(listedCard);
  const addToWallet = useAddToWallet();
  const activate = useActivate();
  const leaveFinished = useLeaveFinished();

  /** Somebody may have activated or blocked the card elsewhere. Then its activation ends. */
  const explainActivationRefusal = async (outcome: Outcome<unknown>) => {
    const explained = await explainCardRefusal(opened, outcome);
    if (explained !== outcome) leaveFinished(() => finishFlow({ name: 'cardsTab' }));
    return explained;
  };

  const isCreditForWallet = isWalletFlow && card.cardClass === CardClass.CREDIT;
  const needsSignature = (edited: Edited, listed: Edited) =>
    isEdited(edited, listed) || !listed.isSigned || isCreditForWallet;

  const conclude = async (bank: Bank, latest: Edited) => {
    // Limits that the bank couldn't read would be missing in the contract. The refusal reloads the cards.
    if (latest.lacksLimits) return failure('refused', 'errors.noResponse');
    const edited = applyTo(latest);
    const signing: Signing = needsSignature(edited, latest)
      ? await sign(bank, withParsedLimits(edited))
      : { status: 'signed', containerId: '' };
    if (signing.status !== 'signed') return undefined;
    const saving = await checkAndSave(bank, edited, signing.containerId);
    if (!saving.ok) return explainActivationRefusal(saving);
    if (isWalletFlow) return addToWallet(edited.cardNumber);
    return explainActivationRefusal(await activate(bank, { ...edited, immutableHash: saving.data }));
  };

  const { run, isRunning } = useAction(
    async (bank) => {
      if (stateChangeOf(opened)) return explainActivationRefusal(failure('refused'));
      return withLatestCard(bank, listedCard, (latest) => conclude(bank, latest));
    },
    { name: cardChangeName('activation', card, t) },
  );

  return {
    card,
    setCard,
    isChanged: isEdited(card, listedCard),
    needsSignature: needsSignature(card, listedCard),
    submit: () => void run(),
    isRunning,
  };
};
