// After the order: checks, signs and saves the new card's settings, and activates a virtual card.
import { useState } from 'react';
import { activateCard } from '@/banking/cards/activation/activateCard';
import { useShowActivationSuccess } from '@/banking/cards/activation/useShowActivationSuccess';
import { checkModifyCard, modifyCard } from '@/banking/cards/cardApi';
import { withParsedLimits } from '@/banking/cards/limits/limitRules';
import { toDebitCard } from '@/banking/cards/mergeCards';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { useBankAction } from '@/banking/requests/useBankAction';
import { type Failure, queryBank } from '@/core/graphql/request';
import type { DebitCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { GetDebitCardDocument } from './order.generated';
import type { OnDone, PlacedOrder } from './useDebitOrder';

export const useNewCardContract = ({ title, details }: PlacedOrder, onDone: OnDone) => {
  const { signCardContract } = useCardContractSigning();
  const { showErrorMessage } = useErrorMessages();
  const { showActivationSuccess, showCardReady } = useShowActivationSuccess();
  /** The card as the bank has checked it, while the user is asked to accept the terms. */
  const [checkedCard, setCheckedCard] = useState<DebitCard>();

  const checking = useBankAction(async (edited: DebitCard) => {
    const current = await queryBank(GetDebitCardDocument, {
      variables: { cardIdAndNumber: { cardId: null, cardNumber: edited.cardNumber } },
      select: (data) => data.getDebitCard,
    });
    if (!current.ok) return current;
    const { isECommerceAllowed, isContactless, contractLimits } = withParsedLimits(edited);
    const card = { ...toDebitCard(current.data), isECommerceAllowed, isContactless, contractLimits };
    const check = await checkModifyCard(card);
    if (check.ok) setCheckedCard(card);
    return check;
  });

  const finish = (card: DebitCard, showResult: () => void) => {
    onDone(false, card);
    showResult();
  };

  const finishWithError = (card: DebitCard, { error }: Failure) => {
    if (error.kind !== 'dropped') finish(card, () => showErrorMessage(unlessUnknown(error, error.message)));
  };

  /** A plastic card is signed here only for the wallet. */
  const offerWallet = (card: DebitCard) => showCardReady(card, { title, details, offersWallet: true });

  const signing = useBankAction(async (card: DebitCard) => {
    setCheckedCard(undefined);
    const signature = await signCardContract(card);
    if (signature.status !== 'signed') return;
    const modification = await modifyCard(card, signature.containerId);
    if (!modification.ok) return finishWithError(card, modification);

    const signed = { ...card, immutableHash: modification.data, isSigned: true };
    if (!card.isVirtual) return finish(signed, () => offerWallet(signed));
    const activation = await activateCard(signed);
    if (!activation.ok) return finishWithError(signed, activation);
    finish(signed, () => showActivationSuccess(signed, activation.data));
  });

  return {
    confirmSettings: checking.run,
    isConsentOpen: checkedCard !== undefined,
    acceptTerms: () => checkedCard && void signing.run(checkedCard),
    declineTerms: () => setCheckedCard(undefined),
    isRunning: checking.isRunning || signing.isRunning,
  };
};
