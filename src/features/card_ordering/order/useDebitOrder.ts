// A debit order: the sheet's step, what has been entered, and the requests up to the ordered card.
import { useState } from 'react';
import { toPostalAddress } from '@/banking/address/addressRules';
import { CardType } from '@/banking/cards/cardVocabulary';
import { toDebitCard } from '@/banking/cards/mergeCards';
import { useAction } from '@/banking/requests/useAction';
import { CardClass } from '@/core/enumerations';
import { Events, emit, emitAndWait } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { type Failure, failure } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { DebitCard } from '@/core/store/cardRecords';
import { generateAddressForProfile } from '@/core/store/profile';
import { emptyAddress, type Profile, type ProfileAddress } from '@/core/store/profileRecords';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import { currentSession } from '@/core/store/session';
import { deepEqual, noop } from '@/core/values';
import { canUseWallet, type Orderer } from '@/features/card_ordering/orderer';
import { useChoiceFor } from '@/features/card_ordering/useChoiceFor';
import { getProfile } from '@/features/profiles/profileQueries';
import { useTranslation } from '@/i18n/useTranslation';
import {
  type CardData,
  createAddDebitCard,
  createCheckAddDebitCard,
  type DebitOrder,
  getDoneDetails,
  getDoneTitle,
  holderOf,
  initialCardData,
  type OrderCheck,
  type OrderReason,
  reasonOf,
} from './debitOrderRules';
import { addDebitCard } from './order.changes';
import { CheckAddDebitCardDocument } from './order.generated';
import { hasAddressStep, Steps } from './orderSteps';
import { type OrderTexts, useOrderOutcome } from './useOrderOutcome';

/**
 * Used for the first check and again after a refused order. The second use passes no signal.
 */
const checkOrder = (bank: Bank, order: DebitOrder, signal?: AbortSignal) =>
  bank.query(CheckAddDebitCardDocument, {
    variables: { addDebitCard: createCheckAddDebitCard(order) },
    select: (data) => data.checkAddDebitCard,
    signal,
  });

/** A card that is sent to the contact address as it was before would make it the customer's again. */
const hasMoved = (shown: ProfileAddress, { customerPostalAddress, customerAddress }: Profile) => {
  // The address is derived from the fresh profile and then compared by value, in the form in which
  // the requests send it.
  const current = generateAddressForProfile(customerPostalAddress, customerAddress);
  return !deepEqual(toPostalAddress(current), toPostalAddress(shown));
};

/** Without a card in the response, the bank has taken the order as a message. */
const placeOrder = (bank: Bank, order: DebitOrder, check: OrderCheck, reason: OrderReason | undefined) =>
  bank.change(addDebitCard, {
    variables: { addDebitCard: createAddDebitCard(order, check, reason) },
    // Whether there is a card decides the effect below, the reported event and, in `finish`, how
    // the order ends.
    select: ({ addDebitCardV2: placed }) => ({ card: placed?.card ? toDebitCard(placed.card) : undefined }),
    effectOf: ({ card }) => (card ? 'made' : 'accepted'),
  });

/** The bank may write "null" where it gives no reason. */
const reportRefusal = (outcome: Failure) => {
  // Just a refusal by the bank is counted as unsuccessful; failures of another kind pass through
  // unreported. For the text "null" a new failure keeps the kind and drops the message.
  const { kind, message } = outcome.error;
  if (kind === 'refused') registerMatomoEvent('Order new card', 'Order unsuccessful', 'Failed');
  return message === 'null' ? failure(kind) : outcome;
};

const reportSuccess = (card: DebitCard | undefined) => {
  registerMatomoEvent('Order new card', 'Order successful', card ? 'Automatically' : 'Message');
  // The order already stands at this point, so a failure to register these events is swallowed.
  if (card) registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CARDS, CardClass.DEBIT).catch(noop);
};

/** An ordered card whose contract is signed at once, and the order's result texts. */
export type PlacedOrder = { card: DebitCard; texts: Required<OrderTexts> };

/**
 * `checking` asks the bank for its terms and moves the sheet on, and `ordering` then places the
 * order with those terms. An order ends either through `endWithSuccess`, which closes the sheet,
 * or in `placed`, which leaves it open for the contract.
 */
export const useDebitOrder = (orderer: Orderer, form: CardType) => {
  const { t } = useTranslation();
  const { endWithSuccess } = useOrderOutcome();
  const [step, setStep] = useState<Steps>(Steps.SELECT_TYPE);
  const currentAccount = useCurrentAccountsSelector();
  // Computed once, on the first render. It stays the baseline for `hasEntries` even if the current
  // account changes later.
  const [initial] = useState(() => initialCardData(orderer, currentAccount?.accountNumber));
  const [cardData, setCardData] = useState(initial);
  const { account } = cardData;
  const holder = holderOf(cardData, orderer);
  const [newAddress, setNewAddress] = useChoiceFor<ProfileAddress>(holder.identityCode);
  const [wantsWallet, setWantsWallet] = useChoiceFor<boolean>(holder.identityCode);
  // The key joins the form, the holder and the account, because the reasons on offer come from a
  // check of exactly such a combination.
  const [reasonCode, setReasonCode] = useChoiceFor<string>(
    [form, holder.identityCode, account?.accountNumber].join(),
  );
  // The terms from the last successful check. A failed check leaves them as they were.
  const [check, setCheck] = useState<OrderCheck>();
  const [placed, setPlaced] = useState<PlacedOrder>();
  const hasAddress = hasAddressStep(form, orderer);
  // An address entered earlier is ignored when the form no longer has an address step, as after a
  // change from plastic to virtual.
  const deliveryAddress = hasAddress ? newAddress : undefined;
  const order: DebitOrder = {
    form,
    account,
    holder,
    // The contact address may change meanwhile.
    address: deliveryAddress ?? orderer.profile.customerPostalAddress ?? emptyAddress,
  };
  const reason = check && reasonOf(check, reasonCode);

  // Merges into the latest state, so two changes made before the next render don't overwrite each
  // other.
  const enter = (changes: Partial<CardData>) => setCardData((last) => ({ ...last, ...changes }));

  const checking = useAction(async (bank, signal: AbortSignal | undefined) => {
    const outcome = await checkOrder(bank, order, signal);
    if (!outcome.ok) return reportRefusal(outcome);
    setCheck(outcome.data);
    // Reached just after a successful check, so a refusal leaves the user on the same step. A
    // private plastic card goes on to the address, a virtual or a company's card straight to the
    // confirmation.
    return setStep(hasAddress ? Steps.SELECT_ADDRESS : Steps.CONFIRMATION);
  });

  const finish = (card: DebitCard | undefined, status: OrderCheck['status']) => {
    const texts = {
      title: t(getDoneTitle(status, orderer)),
      details: t(getDoneDetails(status, reason?.code)),
    };
    if (!card) return endWithSuccess(undefined, texts);
    // A virtual card, or a plastic one wanted in the wallet, needs its contract signed now.
    // `placed` is set instead of ending the order, and the result texts are kept with it for
    // later.
    if (status !== 'MESSAGE' && (form === CardType.VIRTUAL || wantsWallet)) {
      emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, card.cardNumber);
      return setPlaced({ card, texts });
    }
    // The bank refuses the wallet a card whose contract hasn't been signed.
    return endWithSuccess({ ...card, canAddToWallet: card.canAddToWallet && card.isSigned }, texts);
  };

  const ordering = useAction(
    async (bank, verdict: OrderCheck) => {
      // Matters just for a plastic card that goes to the contact address. A newly entered address
      // or a virtual card needs no such comparison.
      if (form === CardType.PLASTIC && !deliveryAddress) {
        const latest = await getProfile(bank, orderer.profile.customerNumber, {
          signal: currentSession(),
        });
        // Without the current profile the address can't be compared, so no order is placed.
        if (!latest.ok) return latest;
        if (hasMoved(order.address, latest.data)) {
          // Waits for the reload before failing, so the user can compare the message with the new
          // address. This refusal comes from here and not from the bank, and it isn't reported as
          // an unsuccessful order.
          await emitAndWait(Events.RELOAD_PROFILE);
          return failure('refused', t('cardsView.ordering.address.hasChanged'));
        }
      }
      const outcome = await placeOrder(bank, order, verdict, reason);
      if (!outcome.ok) {
        // The terms may have changed since the check: the bank would refuse every repeat with the old ones.
        const latest = outcome.error.kind === 'refused' ? await checkOrder(bank, order) : outcome;
        if (latest.ok) setCheck(latest.data);
        return reportRefusal(outcome);
      }
      const { card } = outcome.data;
      reportSuccess(card);
      // Without a card the result texts are those of a message, even if the check had said
      // `REPLACEMENT`.
      return finish(card, card ? verdict.status : 'MESSAGE');
    },
    { name: t('cardsView.changeNames.order') },
  );

  // `hasEntries` compares by value, so data typed and then restored no longer counts. The wallet
  // is offered until the question is answered, and a "no" ends the offer just as a "yes" does.
  return {
    step,
    setStep,
    cardData,
    enter,
    order,
    setNewAddress,
    reason,
    setReasonCode,
    hasEntries: newAddress !== undefined || reasonCode !== undefined || !deepEqual(cardData, initial),
    check,
    /** A plastic card can be used from the phone's wallet before it arrives. */
    isWalletOffered:
      step === Steps.CONFIRMATION &&
      form === CardType.PLASTIC &&
      wantsWallet === undefined &&
      canUseWallet(holder, orderer),
    setWantsWallet,
    placed,
    checking,
    ordering,
  };
};
