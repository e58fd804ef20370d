// The "New card" sheet. It orders a debit card itself, hosts the credit application, and leaves for a loyalty card.
import { useState } from 'react';
import { BubbleAccountSelect } from '@/banking/accounts/BubbleAccountSelect';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { CardType } from '@/banking/cards/cardVocabulary';
import { CardClass, UserPermission } from '@/core/enumerations';
import { useAbortOnChange } from '@/core/graphql/useAbortOnChange';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { HolderStep } from '@/features/card_ordering/HolderStep';
import { useLoyaltyOrder } from '@/features/card_ordering/loyalty/useLoyaltyOrder';
import { useOrderer } from '@/features/card_ordering/orderer';
import type { CreditCardOrderState } from '@/features/lending/application/applicationState';
import { useTranslation } from '@/i18n/useTranslation';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { CardOrderConfirmation } from './CardOrderConfirmation';
import { CardTypeSelect, initialChoices, orderableCards } from './CardTypeSelect';
import { OrderCardSettings } from './OrderCardSettings';
import { previousStep, Steps } from './orderSteps';
import { ReceiverAndAccountSelect } from './ReceiverAndAccountSelect';
import { useDebitOrder } from './useDebitOrder';
import { useOrderOutcome } from './useOrderOutcome';

const CreditApplicationFlow = lazyScreen(
  async () => (await import('@/features/lending/application/CreditApplicationFlow')).CreditApplicationFlow,
);

interface CreditApplicationProps {
  isVirtual: boolean;
  draft: CreditCardOrderState | undefined;
  onBack: (draft?: CreditCardOrderState) => void;
}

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
  step?: Steps;
}

export const CardOrderModalContent = ({
  cardClass: firstClass = CardClass.DEBIT,
  step: firstStep = Steps.SELECT_TYPE,
}: Props) => {
  const { t } = useTranslation();
  const orderer = useOrderer();
  const orderLoyaltyCard = useLoyaltyOrder();
  const debit = useDebitOrder(orderer, firstStep);
  const { step, setStep, order, enter, check, checking, ordering } = debit;
  const [cardClass, setCardClass] = useState(firstClass);
  const [choices, setChoices] = useState(initialChoices);
  const [creditDraft, setCreditDraft] = useState<CreditCardOrderState>();
  const getSignal = useAbortOnChange(JSON.stringify([step, order.holder]));
  useSheetLock(ordering.isRunning);

  const items = orderableCards(orderer.profile);
  const item = items.find((type) => type.cardClass === cardClass) ?? items[0];

  const startOrder = {
    DEBIT: (signal?: AbortSignal) => debit.start(choices.DEBIT, signal),
    CREDIT: () => setStep(Steps.CREDIT_APPLICATION),
    OV: orderLoyaltyCard,
  };

  const goBack = () => setStep(previousStep(step, order.form, orderer));

  const leaveCreditApplication = (draft?: CreditCardOrderState) => {
    setCreditDraft(draft);
    goBack();
  };

  const confirmAddress = () => {
    registerMatomoEvent(
      'Order new card',
      'Address confirmation click',
      t('cardsView.ordering.address.continueButton'),
    );
    setStep(Steps.CONFIRMATION);
  };

  const confirmHolder = () => {
    if (orderer.eurAccounts.length > 1) setStep(Steps.SELECT_ACCOUNT);
    else void checking.run({}, getSignal());
  };

  if (debit.placed) return <OrderCardSettings placed={debit.placed} />;
  if (step === Steps.CREDIT_APPLICATION)
    return (
      <CreditApplication
        isVirtual={choices.CREDIT === CardType.VIRTUAL}
        draft={creditDraft}
        onBack={leaveCreditApplication}
      />
    );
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
          order={order}
          loading={checking.isRunning}
          onConfirm={checking.run}
        />
        <CardDeliveryAddressSelect
          currentAddress={order.address}
          canChangeAddress={orderer.profile.rights.clientData === UserPermission.FULL}
          onSelected={(address) => enter({ address })}
          onConfirm={confirmAddress}
        />
        {item && check ? (
          <CardOrderConfirmation
            item={item}
            orderer={orderer}
            order={order}
            check={check}
            loading={ordering.isRunning}
            onConfirmed={(confirmation) => ordering.run(check, confirmation)}
          />
        ) : null}
        <HolderStep
          holder={order.holder}
          setHolder={(holder) => enter({ holder })}
          onContinue={confirmHolder}
          loading={checking.isRunning}
          acceptsAnyName
        />
        <BubbleAccountSelect
          title={t('cardsView.ordering.accounts.title')}
          accounts={orderer.eurAccounts}
          onSelected={(account) => checking.run({ account }, getSignal())}
        />
      </AnimatedFlow>
    </>
  );
};
