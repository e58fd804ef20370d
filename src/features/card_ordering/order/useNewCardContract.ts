// After the order: checks, signs and saves the new card's settings, and activates a virtual card.
import { activateCard } from '@/banking/cards/activation/activateCard';
import { useDebitCardTerms } from '@/banking/cards/activation/ConditionsModalContent';
import { useShowActivationSuccess } from '@/banking/cards/activation/useShowActivationSuccess';
import { checkModifyCard, saveSettings } from '@/banking/cards/cardApi';
import { cardChangeName } from '@/banking/cards/cardTexts';
import { withParsedLimits } from '@/banking/cards/limits/limitRules';
import { toDebitCard } from '@/banking/cards/mergeCards';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import type { Failure, Outcome } from '@/core/graphql/request';
import type { DebitCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { GetDebitCardDocument } from './order.generated';
import { type OrderTexts, useOrderOutcome } from './useOrderOutcome';

/** Results in the card's present record with the edited settings, if the bank accepts them. */
const checkSettings = async (bank: Bank, edited: DebitCard): Promise<Outcome<DebitCard>> => {
  // The record is read again by card number, so the settings are laid over what the bank has now
  // and not over what the order returned.
  const current = await bank.query(GetDebitCardDocument, {
    variables: { cardIdAndNumber: { cardId: null, cardNumber: edited.cardNumber } },
    select: (data) => data.getDebitCard,
  });
  if (!current.ok) return current;
  const { isECommerceAllowed, isContactless, contractLimits } = withParsedLimits(edited);
  // Three settings come from the edited card; any other difference in it is discarded.
  const card = { ...toDebitCard(current.data), isECommerceAllowed, isContactless, contractLimits };
  const check = await checkModifyCard(bank, card);
  // Results in the very card that was checked, so the signing goes on with what the bank accepted.
  return check.ok ? { ok: true, data: card } : check;
};

/**
 * `sign` leads through check, terms and signature in that order. After the signature the settings
 * are saved, and a virtual card is activated as well.
 */
export const useNewCardContract = (texts: OrderTexts) => {
  const { t } = useTranslation();
  const askToAccept = useDebitCardTerms();
  const { signCardContract } = useCardContractSigning();
  const { showActivationSuccess, showCardReady } = useShowActivationSuccess();
  const { endAtCard } = useOrderOutcome();

  /** The card is ordered, and the cards tab offers what is left to do. */
  const endWithFailure = (card: DebitCard, outcome: Failure) => {
    // A dropped request leaves the sheet as it is. Other failures close it and reload the card,
    // and the outcome is returned in both cases.
    if (outcome.error.kind !== 'dropped') endAtCard(card);
    return outcome;
  };

  const activate = async (bank: Bank, card: DebitCard) => {
    const activation = await activateCard(bank, card);
    if (!activation.ok) return endWithFailure(card, activation);
    // Must come before the result is shown: `endAtCard` closes every open modal and would take the
    // result with it.
    endAtCard(card);
    return showActivationSuccess(card, activation.data);
  };

  const checking = useAction(checkSettings);

  const signing = useAction(
    async (bank, card: DebitCard) => {
      const signature = await signCardContract(bank, card);
      // Nothing has been saved yet when the user gives up signing, so the sheet stays open and
      // `sign` can be run again.
      if (signature.status !== 'signed') return undefined;
      // The container ties the settings to the signature. For a virtual card this isn't the last
      // step, since its activation follows.
      const modification = await saveSettings(bank, card, {
        containerId: signature.containerId,
        isLastStep: !card.isVirtual,
      });
      // The settings can be corrected, unless they may have been saved.
      if (!modification.ok)
        return modification.error.kind === 'refused' ? modification : endWithFailure(card, modification);
      // The hash from the saved settings replaces the old one, so the activation and the result
      // work with the card as it is after saving.
      const signed = { ...card, immutableHash: modification.data, isSigned: true };
      if (card.isVirtual) return activate(bank, signed);
      endAtCard(signed);
      // A plastic card is signed here only for the wallet.
      return showCardReady(signed, { ...texts, offersWallet: true });
    },
    { name: (card) => cardChangeName('activation', card, t) },
  );

  const sign = async (edited: DebitCard) => {
    const checked = await checking.run(edited);
    // A failed check or declined terms end here, before anything is signed.
    if (checked.ok && (await askToAccept())) await signing.run(checked.data);
  };

  // Covers both actions, but neither of them runs while the terms are being asked.
  return { sign, isRunning: checking.isRunning || signing.isRunning };
};
