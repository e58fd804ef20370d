// The "New card" sheet. It orders a debit card itself, hosts the credit application, and hands the loyalty card
// back to its caller.

import { useState } from 'react';
import { BubbleAccountSelect } from '@/banking/accounts/BubbleAccountSelect';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { CardType, initialChoices, initialExtraCardInfo, Steps } from '@/banking/cards/orderSteps';
import { CardClass, UserPermission } from '@/core/enumerations';
import { useAbortOnChange } from '@/core/graphql/useAbortOnChange';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { HolderStep } from '@/features/card_ordering/HolderStep';
import { needsCardData, useOrderer } from '@/features/card_ordering/orderer';
import type { CreditCardOrderState } from '@/features/lending/application/applicationState';
import { useTranslation } from '@/i18n/useTranslation';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { CardOrderConfirmation } from './CardOrderConfirmation';
import { CardTypeSelect, orderableCards } from './CardTypeSelect';
import { DebitWalletPopup } from './DebitWalletPopup';
import { previousStep } from './debitOrderRules';
import { OrderCardSettings } from './OrderCardSettings';
import { ReceiverAndAccountSelect } from './ReceiverAndAccountSelect';
import { type OnDone, useDebitOrder } from './useDebitOrder';

const CreditApplicationFlow = lazyScreen(
  async () => (await import('@/features/lending/application/CreditApplicationFlow')).CreditApplicationFlow,
);

interface Props {
  onDone: OnDone;
  /** A credit card offer or application is in progress. */
  isCredOffer: boolean;
  /** The loyalty card contract is in force, so a loyalty card is an additional one. */
  hasOvContract: boolean;
  orderAdditionalOvCard: () => void;
  openWebView: (cardClass: typeof CardClass.OV) => void;
  /** The card that the carousel starts on. */
  orderSpecific?: CardClass;
  orderCreditCard?: boolean;
  step?: Steps;
}

/** The steps that `AnimatedFlow` renders, in the order of its children. */
const flow: readonly Steps[] = [
  Steps.SELECT_TYPE,
  Steps.CARD_DATA,
  Steps.SELECT_ADDRESS,
  Steps.CONFIRMATION,
  Steps.CONTACT_INFORMATION,
  Steps.SELECT_ACCOUNT,
];

export const CardOrderModalContent = (props: Props) => {
  const { onDone, step: requestedStep = Steps.SELECT_TYPE } = props;
  const { t } = useTranslation();
  const orderer = useOrderer();
  const debit = useDebitOrder(
    orderer,
    flow.includes(requestedStep) ? requestedStep : Steps.SELECT_TYPE,
    onDone,
  );
  const [cardClass, setCardClass] = useState(
    props.orderCreditCard ? CardClass.CREDIT : (props.orderSpecific ?? CardClass.DEBIT),
  );
  const [choices, setChoices] = useState(initialChoices);
  const [creditDraft, setCreditDraft] = useState<CreditCardOrderState>();
  const [hasTyped, setTyped] = useState(false);
  const { step, setStep, order, check, checking, ordering } = debit;
  const hasEntries = hasTyped || creditDraft !== undefined;
  const getSignal = useAbortOnChange(JSON.stringify([step, order.holder]));
  useSheetLock(ordering.isRunning);

  const items = orderableCards(orderer.profile);
  const item = items.find((type) => type.cardClass === cardClass) ?? items[0];

  const selectDebit = (signal?: AbortSignal) => {
    const entries = { form: choices.DEBIT, account: orderer.eurAccounts[0], holder: initialExtraCardInfo };
    if (!needsCardData(orderer)) return void checking.run(entries, signal);
    debit.updateOrder(entries);
    setStep(Steps.CARD_DATA);
  };

  const selectCardType = (signal?: AbortSignal) => {
    if (item?.cardClass === CardClass.DEBIT) selectDebit(signal);
    else if (item?.cardClass === CardClass.CREDIT) setStep(Steps.CREDIT_LIMITS);
    else if (props.hasOvContract) props.orderAdditionalOvCard();
    else props.openWebView(CardClass.OV);
  };

  const enter = (changes: Parameters<typeof debit.updateOrder>[0]) => {
    setTyped(true);
    debit.updateOrder(changes);
  };

  const confirmHolder = () => {
    if (orderer.eurAccounts.length > 1) setStep(Steps.SELECT_ACCOUNT);
    else void checking.run({}, getSignal());
  };

  const confirmAddress = (address: ProfileAddress) => {
    registerMatomoEvent(
      'Order new card',
      'Address confirmation click',
      t('cardsView.ordering.address.continueButton'),
    );
    debit.goToConfirmation({ ...order, address });
  };

  const goBack = () => setStep(previousStep(step, order.form, orderer));

  const leaveCreditApplication = (draft?: CreditCardOrderState) => {
    setCreditDraft(draft);
    goBack();
  };

  if (debit.placed) return <OrderCardSettings placed={debit.placed} onDone={onDone} />;

  if (step === Steps.CREDIT_LIMITS) {
    return (
      <LazyBoundary fallback={<FullScreenLoader />}>
        <CreditApplicationFlow
          isVirtual={choices.CREDIT === CardType.VIRTUAL}
          draft={creditDraft}
          onBack={leaveCreditApplication}
          onClose={() => onDone(false)}
        />
      </LazyBoundary>
    );
  }

  return (
    <>
      <SheetHeader
        title={t('cardsView.ordering.title')}
        onBack={step === Steps.SELECT_TYPE ? undefined : goBack}
        hasEntries={hasEntries}
      />
      <AnimatedFlow currentStep={flow.indexOf(step)}>
        {item ? (
          <CardTypeSelect
            orderer={orderer}
            item={item}
            onItemChange={(shown) => setCardClass(shown.cardClass)}
            choices={choices}
            setChoices={setChoices}
            isCredOffer={props.isCredOffer}
            loading={checking.isRunning}
            onSelected={selectCardType}
          />
        ) : null}
        <ReceiverAndAccountSelect orderer={orderer} loading={checking.isRunning} onConfirm={checking.run} />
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
            onConfirmed={(reason) => ordering.run(check, reason)}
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
      <DebitWalletPopup visible={debit.isWalletOfferOpen} onAnswer={debit.answerWalletOffer} />
    </>
  );
};
