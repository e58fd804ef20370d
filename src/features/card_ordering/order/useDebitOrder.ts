// A debit order: the sheet's step, what has been entered, and the requests up to the ordered card.
import { useState } from 'react';
import { toPostalAddress } from '@/banking/address/addressRules';
import { emptyHolder } from '@/banking/cards/cardHolder';
import { CardType } from '@/banking/cards/cardVocabulary';
import { toDebitCard } from '@/banking/cards/mergeCards';
import { useAction } from '@/banking/requests/useAction';
import { CardClass } from '@/core/enumerations';
import { Events, emit, emitAndWait } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { DebitCard } from '@/core/store/cardRecords';
import { generateAddressForProfile } from '@/core/store/profile';
import { emptyAddress, type Profile, type ProfileAddress } from '@/core/store/profileRecords';
import { currentSession } from '@/core/store/session';
import { deepEqual, noop } from '@/core/values';
import { accountHolder, needsCardData, type Orderer, resolveHolder } from '@/features/card_ordering/orderer';
import { getProfile } from '@/features/profiles/profileQueries';
import { useTranslation } from '@/i18n/useTranslation';
import {
  createAddDebitCard,
  createCheckAddDebitCard,
  type DebitOrder,
  getDoneDetails,
  getDoneTitle,
  type OrderCheck,
  type OrderReason,
} from './debitOrderRules';
import { addDebitCard } from './order.changes';
import { CheckAddDebitCardDocument } from './order.generated';
import { hasAddressStep, Steps } from './orderSteps';
import { type OrderTexts, useOrderOutcome } from './useOrderOutcome';

const checkOrder = (bank: Bank, order: DebitOrder, signal: AbortSignal | undefined) =>
  bank.query(CheckAddDebitCardDocument, {
    variables: { addDebitCard: createCheckAddDebitCard(order) },
    select: (data) => data.checkAddDebitCard,
    signal,
  });

/** A card that is sent to the contact address as it was before would make it the customer's again. */
const hasMoved = (shown: ProfileAddress, { customerPostalAddress, customerAddress }: Profile) => {
  const current = generateAddressForProfile(customerPostalAddress, customerAddress);
  return !deepEqual(toPostalAddress(current), toPostalAddress(shown));
};

/** Without a card in the response, the bank has taken the order as a message. */
const placeOrder = (bank: Bank, order: DebitOrder, check: OrderCheck, reason: OrderReason | undefined) =>
  bank.change(addDebitCard, {
    variables: { addDebitCard: createAddDebitCard(order, check, reason) },
    select: ({ addDebitCardV2: placed }) => ({ card: placed?.card ? toDebitCard(placed.card) : undefined }),
    effectOf: ({ card }) => (card ? 'made' : 'accepted'),
  });

const reportSuccess = (card: DebitCard | undefined) => {
  registerMatomoEvent('Order new card', 'Order successful', card ? 'Automatically' : 'Message');
  if (card) registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CARDS, CardClass.DEBIT).catch(noop);
};

/** What the user has decided on the order's summary. */
export type Confirmation = { reason: OrderReason | undefined; wantsWallet: boolean };

/** An ordered card whose contract is signed at once, and the order's result texts. */
export type PlacedOrder = { card: DebitCard; texts: Required<OrderTexts> };

export const useDebitOrder = (orderer: Orderer, firstStep: Steps) => {
  const { t } = useTranslation();
  const { endWithSuccess, endIfRefused } = useOrderOutcome();
  const [step, setStep] = useState(firstStep);
  const [entries, setEntries] = useState<Omit<DebitOrder, 'address'> & Partial<DebitOrder>>({
    form: CardType.VIRTUAL,
    account: orderer.eurAccounts[0],
    holder: emptyHolder,
  });
  /** A card goes to the contact address, which may change meanwhile, unless the address step has another. */
  const complete = (entered: typeof entries): DebitOrder => ({
    ...entered,
    address:
      (hasAddressStep(entered.form, orderer) && entered.address) ||
      (orderer.profile.customerPostalAddress ?? emptyAddress),
  });
  const order = complete(entries);
  const [check, setCheck] = useState<OrderCheck>();
  const [placed, setPlaced] = useState<PlacedOrder>();
  const [hasEntries, setHasEntries] = useState(false);
  const known = [emptyHolder, orderer.user, accountHolder(orderer)];
  const isHolderTyped = known.every(({ identityCode }) => identityCode !== order.holder.identityCode);

  const enter = (changes: Partial<DebitOrder>) => {
    setHasEntries(true);
    setEntries((last) => ({ ...last, ...changes }));
  };

  const checking = useAction(async (bank, changes: Partial<DebitOrder>, signal?: AbortSignal) => {
    const draft = { ...entries, ...changes };
    const checked = { ...draft, holder: resolveHolder(draft.holder, orderer) };
    const outcome = await checkOrder(bank, complete(checked), signal);
    if (!outcome.ok) return endIfRefused(outcome);
    setEntries(checked);
    setCheck(outcome.data);
    return setStep(hasAddressStep(checked.form, orderer) ? Steps.SELECT_ADDRESS : Steps.CONFIRMATION);
  });

  const start = (form: CardType, signal?: AbortSignal) => {
    const chosen = { form, account: orderer.eurAccounts[0], holder: emptyHolder };
    if (!needsCardData(orderer)) return void checking.run(chosen, signal);
    setEntries((last) => ({ ...last, ...chosen }));
    setStep(Steps.CARD_DATA);
  };

  const finish = (card: DebitCard | undefined, status: OrderCheck['status'], confirmation: Confirmation) => {
    const { reason, wantsWallet } = confirmation;
    const texts = {
      title: t(getDoneTitle(status, orderer)),
      details: t(getDoneDetails(status, reason?.code)),
    };
    if (!card) return endWithSuccess(undefined, texts);
    if (status !== 'MESSAGE' && (order.form === CardType.VIRTUAL || wantsWallet)) {
      emit(Events.ASSIGN_ACTIVATED_CARD_NUMBER, card.cardNumber);
      return setPlaced({ card, texts });
    }
    // The bank refuses the wallet a card whose contract hasn't been signed.
    return endWithSuccess({ ...card, canAddToWallet: card.canAddToWallet && card.isSigned }, texts);
  };

  const ordering = useAction(
    async (bank, verdict: OrderCheck, confirmation: Confirmation) => {
      if (order.form === CardType.PLASTIC && !entries.address) {
        const latest = await getProfile(bank, orderer.profile.customerNumber, {
          signal: currentSession(),
        });
        if (!latest.ok) return latest;
        if (hasMoved(order.address, latest.data)) {
          await emitAndWait(Events.RELOAD_PROFILE);
          return failure('refused', t('cardsView.ordering.address.hasChanged'));
        }
      }
      const outcome = await placeOrder(bank, order, verdict, confirmation.reason);
      if (!outcome.ok) return endIfRefused(outcome);
      const { card } = outcome.data;
      reportSuccess(card);
      return finish(card, card ? verdict.status : 'MESSAGE', confirmation);
    },
    { name: t('cardsView.changeNames.order') },
  );

  return {
    step,
    setStep,
    order,
    enter,
    // The step that asks for the holder says itself what would be lost.
    hasEntries: hasEntries || (step > Steps.CARD_DATA && isHolderTyped),
    check,
    placed,
    start,
    checking,
    ordering,
  };
};
