// The "New card" sheet. It orders a debit card itself, hosts the credit application, and leaves for a loyalty card.
import { useState } from 'react';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { CardType } from '@/banking/cards/cardVocabulary';
import { CardClass, UserPermission } from '@/core/enumerations';
import { useAbortOnChange } from '@/core/graphql/useAbortOnChange';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useLoyaltyOrder } from '@/features/card_ordering/loyalty/useLoyaltyOrder';
import { needsCardData, useOrderer } from '@/features/card_ordering/orderer';
import type { CreditCardOrderState } from '@/features/lending/application/applicationState';
import { useTranslation } from '@/i18n/useTranslation';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { leaveFor } from '@/ui/flow/backSteps';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { CardOrderConfirmation } from './CardOrderConfirmation';
import { CardTypeSelect, initialChoices, orderableCards } from './CardTypeSelect';
import { DebitWalletPopup } from './DebitWalletPopup';
import { OrderCardSettings } from './OrderCardSettings';
import { previousStep, Steps } from './orderSteps';
import { ReceiverAndAccountSelect } from './ReceiverAndAccountSelect';
import { useDebitOrder } from './useDebitOrder';
import { useOrderOutcome } from './useOrderOutcome';

/**
 * The import sits inside the function, so the lending code is requested only when the screen is
 * needed, not together with this sheet. The boundary below shows a loader meanwhile.
 */
const CreditApplicationFlow = lazyScreen(
  async () => (await import('@/features/lending/application/CreditApplicationFlow')).CreditApplicationFlow,
);

interface CreditApplicationProps {
  isVirtual: boolean;
  draft: CreditCardOrderState | undefined;
  /**
   * Hands back what was filled in, so that it can be passed in again as the draft. A call without
   * a draft leaves nothing to resume.
   */
  onBack: (draft?: CreditCardOrderState) => void;
}

/**
 * A component of its own, so that useOrderOutcome runs only while the application is on screen.
 * Its end callback becomes the application's onClose, separate from onBack, which returns to the
 * sheet.
 */
const CreditApplication = (props: CreditApplicationProps) => {
  const { end } = useOrderOutcome();
  return (
    <LazyBoundary fallback={<FullScreenLoader />}>
      <CreditApplicationFlow {...props} onClose={end} />
    </LazyBoundary>
  );
};

interface Props {
  /** The card that the carousel starts on. */
  cardClass?: CardClass;
}

export const CardOrderModalContent = ({ cardClass: firstClass = CardClass.DEBIT }: Props) => {
  const { t } = useTranslation();
  const orderer = useOrderer();
  const orderLoyaltyCard = useLoyaltyOrder();
  // The prop only sets the start. Later changes come from the carousel, and a new prop value does
  // not move it.
  const [cardClass, setCardClass] = useState(firstClass);
  // Kept here rather than in the first step, because the debit order and the credit application
  // read the choices too.
  const [choices, setChoices] = useState(initialChoices);
  const debit = useDebitOrder(orderer, choices.DEBIT);
  // The current step belongs to the debit order's hook, yet the credit application is opened and
  // left through the same setStep.
  const { step, setStep, cardData, enter, order, check, checking, ordering } = debit;
  // Lives above the application, which is unmounted on going back, so reopening it can start from
  // the draft.
  const [creditDraft, setCreditDraft] = useState<CreditCardOrderState>();
  // The key is a string, so new objects with equal content count as no change, while another card,
  // form, holder or account does. The address is not part of it.
  const getSignal = useAbortOnChange(JSON.stringify([cardClass, order.form, order.holder, order.account]));
  useSheetLock(ordering.isRunning);

  const items = orderableCards(orderer.profile);
  // A class that the profile does not offer falls back to the first orderable card. With no
  // orderable cards this is undefined, and neither the type step nor the confirmation is rendered.
  const item = items.find((type) => type.cardClass === cardClass) ?? items[0];

  const checkOrder = () => void checking.run(getSignal());

  // What the first step's button starts for each class. A debit order goes to the card data step
  // only if the orderer needs it, and otherwise straight to the check that the card data step
  // would end with.
  const startOrder = {
    DEBIT: () => (needsCardData(orderer) ? setStep(Steps.CARD_DATA) : checkOrder()),
    CREDIT: () => setStep(Steps.CREDIT_APPLICATION),
    OV: () => leaveFor(orderLoyaltyCard, { inModals: true }),
  };

  // Steps can be skipped on the way forward, so the way back is worked out from the form and the
  // orderer, not by counting down.
  const goBack = () => setStep(previousStep(step, order.form, orderer));

  const leaveCreditApplication = (draft?: CreditCardOrderState) => {
    setCreditDraft(draft);
    goBack();
  };

  // Only moves on: the address itself has already been stored through setNewAddress when it was
  // selected.
  const confirmAddress = () => {
    registerMatomoEvent(
      'Order new card',
      'Address confirmation click',
      t('cardsView.ordering.address.continueButton'),
    );
    setStep(Steps.CONFIRMATION);
  };

  // Comes before every step, so once an order is placed the settings replace the whole flow,
  // whatever the step still says.
  if (debit.placed) return <OrderCardSettings placed={debit.placed} />;
  // Returned in place of the sheet's header and flow, not as one of the flow's steps.
  if (step === Steps.CREDIT_APPLICATION)
    return (
      <CreditApplication
        isVirtual={choices.CREDIT === CardType.VIRTUAL}
        draft={creditDraft}
        onBack={leaveCreditApplication}
      />
    );
  // The first step has no back action. The confirmation needs a finished check, and the order is
  // run with that same check. A saved credit draft counts as an entry even while a debit card is
  // in view.
  return (
    <>
      <SheetHeader
        title={t('cardsView.ordering.title')}
        onBack={step === Steps.SELECT_TYPE ? undefined : goBack}
        hasEntries={debit.hasEntries || creditDraft !== undefined}
      />
      <AnimatedFlow currentStep={step}>
        {item ? (
          <CardTypeSelect
            orderer={orderer}
            item={item}
            onItemChange={(shown) => setCardClass(shown.cardClass)}
            choices={choices}
            setChoices={setChoices}
            loading={checking.isRunning}
            onSelected={startOrder[item.cardClass]}
          />
        ) : null}
        <ReceiverAndAccountSelect
          orderer={orderer}
          cardData={cardData}
          enter={enter}
          loading={checking.isRunning}
          onConfirm={checkOrder}
        />
        <CardDeliveryAddressSelect
          currentAddress={order.address}
          canChangeAddress={orderer.profile.rights.clientData === UserPermission.FULL}
          onSelected={debit.setNewAddress}
          onConfirm={confirmAddress}
        />
        {item && check ? (
          <CardOrderConfirmation
            item={item}
            orderer={orderer}
            order={order}
            check={check}
            reason={debit.reason}
            onReasonSelect={debit.setReasonCode}
            loading={ordering.isRunning}
            onConfirmed={() => ordering.run(check)}
          />
        ) : null}
      </AnimatedFlow>
      <DebitWalletPopup visible={debit.isWalletOffered} onAnswer={debit.setWantsWallet} />
    </>
  );
};
