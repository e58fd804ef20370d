// The state of the order sheet, and a debit order's requests up to the placed order.
import { useState } from 'react';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { toDebitCard } from '@/banking/cards/mergeCards';
import { CardType, initialExtraCardInfo, Steps } from '@/banking/cards/orderSteps';
import { useBankAction } from '@/banking/requests/useBankAction';
import { CardClass } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { type Failure, failure, mutateBank, queryBank } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { DebitCard } from '@/core/store/cardRecords';
import { emptyAddress } from '@/core/store/profileRecords';
import { noop } from '@/core/values';
import { canUseWallet, type Orderer, resolveHolder } from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import {
  createAddDebitCard,
  createCheckAddDebitCard,
  type DebitOrder,
  feeOf,
  getDoneDetails,
  getDoneTitle,
  hasAddressStep,
  type OrderCheck,
  type OrderReason,
  splitRefusal,
} from './debitOrderRules';
import { AddDebitCardV2Document, CheckAddDebitCardDocument } from './order.generated';

/** Ends the order; the caller closes the sheet. A card is given whenever one has been ordered. */
export type OnDone = (success: boolean, card?: DebitCard, title?: string, details?: string) => void;

/** An ordered card whose contract is signed at once, and the order's result texts. */
export type PlacedOrder = { card: DebitCard; title: string; details: string };

const CATEGORY = 'Order new card';

export const useDebitOrder = (orderer: Orderer, firstStep: Steps, onDone: OnDone) => {
  const { t } = useTranslation();
  const [step, setStep] = useState(firstStep);
  const [order, setOrder] = useState<DebitOrder>({
    form: CardType.VIRTUAL,
    account: orderer.eurAccounts[0],
    holder: initialExtraCardInfo,
    address: orderer.profile.customerPostalAddress ?? emptyAddress,
  });
  const [check, setCheck] = useState<OrderCheck>();
  const [walletOffer, setWalletOffer] = useState<'open' | 'accepted' | 'declined'>('declined');
  const [placed, setPlaced] = useState<PlacedOrder>();

  const updateOrder = (changes: Partial<DebitOrder>) => setOrder((last) => ({ ...last, ...changes }));

  const goToConfirmation = ({ form, holder }: DebitOrder) => {
    setWalletOffer(form === CardType.PLASTIC && canUseWallet(holder, orderer) ? 'open' : 'declined');
    setStep(Steps.CONFIRMATION);
  };

  /** A refusal with a reason closes the sheet. Any other failure is returned, and shown as a technical error. */
  const endOnRefusal = ({ error }: Failure) => {
    if (error.kind === 'dropped') return undefined;
    registerMatomoEvent(CATEGORY, 'Order unsuccessful', 'Failed');
    if (!error.message || error.message === 'null') return failure(error.kind);
    const { title, details } = splitRefusal(error.message);
    return onDone(false, undefined, title, details);
  };

  const checking = useBankAction(async (changes: Partial<DebitOrder>, signal?: AbortSignal) => {
    const draft = { ...order, ...changes };
    const checked = { ...draft, holder: resolveHolder(draft.holder, orderer) };
    const outcome = await queryBank(CheckAddDebitCardDocument, {
      variables: { addDebitCard: createCheckAddDebitCard(checked) },
      select: (data) => data.checkAddDebitCard,
      signal,
    });
    if (!outcome.ok) return endOnRefusal(outcome);
    setOrder(checked);
    setCheck(outcome.data);
    return hasAddressStep(checked.form, orderer) ? setStep(Steps.SELECT_ADDRESS) : goToConfirmation(checked);
  });

  const ordering = useBankAction(
    async (verdict: OrderCheck, reason: OrderReason | undefined) => {
      const outcome = await mutateBank(AddDebitCardV2Document, {
        variables: { addDebitCard: createAddDebitCard(order, verdict, reason) },
        // No record and no error: the bank has taken the order as a message.
        select: (data) => ({ card: data.addDebitCardV2?.card }),
      });
      if (!outcome.ok) return outcome.error.isOutcomeUnknown ? outcome : endOnRefusal(outcome);

      const card = outcome.data.card && toDebitCard(outcome.data.card);
      const status = card ? verdict.status : 'MESSAGE';
      const [title, details] = [t(getDoneTitle(status, orderer)), t(getDoneDetails(status, reason?.code))];
      registerMatomoEvent(CATEGORY, 'Order successful', card ? 'Automatically' : 'Message');
      if (card)
        registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CARDS, CardClass.DEBIT).catch(noop);
      // The order may have changed the contact address or the balance.
      if (hasAddressStep(order.form, orderer) || feeOf(reason)) emit(Events.RELOAD_PROFILE);

      const isSignedNow =
        status !== 'MESSAGE' && (order.form === CardType.VIRTUAL || walletOffer === 'accepted');
      if (!card) return onDone(true, undefined, title, details);
      // The result would hand the card straight to the wallet, which the bank refuses until its contract is signed.
      const canAddToWallet = card.canAddToWallet && card.isSigned;
      if (!isSignedNow) return onDone(true, { ...card, canAddToWallet }, title, details);
      emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, card.cardNumber);
      setPlaced({ card, title, details });
      return setStep(Steps.CARD_SETTINGS);
    },
    { reload: requestCardsRefresh },
  );

  return {
    step,
    setStep,
    order,
    updateOrder,
    check,
    placed,
    checking,
    ordering,
    goToConfirmation,
    isWalletOfferOpen: walletOffer === 'open',
    answerWalletOffer: (isAccepted: boolean) => setWalletOffer(isAccepted ? 'accepted' : 'declined'),
  };
};
