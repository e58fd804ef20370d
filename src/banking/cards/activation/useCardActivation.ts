// Signs, checks and saves a new card's settings, then activates the card or hands it to the wallet.
import { useState } from 'react';
import { checkModifyCard, makeModificationRequest, modifyCard } from '@/banking/cards/cardApi';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { cardChangeName } from '@/banking/cards/cardTexts';
import { explainCardRefusal, stateChangeOf } from '@/banking/cards/findStateChange';
import { withParsedLimits } from '@/banking/cards/limits/limitRules';
import { useEditedCard } from '@/banking/cards/useEditedCard';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useBankAction } from '@/banking/requests/useBankAction';
import { CardClass } from '@/core/enumerations';
import { failure, type Outcome } from '@/core/graphql/request';
import type { PaymentCard } from '@/core/store/cardRecords';
import { deepEqual } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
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

/** Results in the card's `immutableHash`. Without a signature, a credit card has nothing new to save. */
const saveSettings = async (card: PaymentCard, containerId = ''): Promise<Outcome<string>> => {
  const check = await checkModifyCard(card, containerId);
  if (!check.ok) return check;
  const isSaved = card.cardClass === CardClass.CREDIT && containerId === '';
  return isSaved
    ? { ok: true, data: card.immutableHash }
    : modifyCard(card, containerId, { isLastStep: false });
};

const useActivate = () => {
  const { showActivationSuccess } = useShowActivationSuccess();
  return async (card: PaymentCard) => {
    const activation = await activateCard(card);
    // Without a response too: the reloaded card shows whether it is active.
    if (activation.ok || activation.error.isOutcomeUnknown) returnToCard(card.cardNumber);
    if (activation.ok) showActivationSuccess(card, activation.data);
    return activation;
  };
};

/** Somebody may have activated or blocked the card elsewhere. Then its activation ends. */
const explainRefusal = async (card: PaymentCard, outcome: Outcome<unknown>) => {
  const explained = await explainCardRefusal(card, outcome);
  if (explained !== outcome) finishFlow({ name: 'cardsTab' });
  return explained;
};

export const useCardActivation = <Edited extends PaymentCard>({
  listedCard,
  isWalletFlow,
  sign,
}: Options<Edited>) => {
  const { t } = useTranslation();
  const [card, setCard] = useEditedCard(listedCard);
  // A return reloads the card, which may have changed its state meanwhile.
  const [opened] = useState(listedCard);
  const addToWallet = useAddToWallet();
  const activate = useActivate();

  const isChanged = !deepEqual(settingsOf(card), settingsOf(listedCard));
  const isCreditForWallet = isWalletFlow && card.cardClass === CardClass.CREDIT;
  const needsSignature = isChanged || !card.isSigned || isCreditForWallet;

  const { run, isRunning } = useBankAction(
    async () => {
      if (stateChangeOf(opened)) return explainRefusal(opened, failure('refused'));
      const signing: Signing = needsSignature
        ? await sign(withParsedLimits(card))
        : { status: 'signed', containerId: '' };
      if (signing.status !== 'signed') return undefined;
      const saving = await saveSettings(card, signing.containerId);
      if (!saving.ok) return explainRefusal(opened, saving);
      if (isWalletFlow) return addToWallet(card.cardNumber);
      return explainRefusal(opened, await activate({ ...card, immutableHash: saving.data }));
    },
    { name: cardChangeName('activation', card, t), reload: requestCardsRefresh },
  );

  return { card, setCard, isChanged, needsSignature, submit: () => void run(), isRunning };
};
