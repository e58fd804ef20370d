// The sheet that orders one more loyalty card: a replacement for the customer, or an extra card for somebody else.
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { useEffect, useState } from 'react';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { emptyHolder } from '@/banking/cards/cardHolder';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { emptyAddress, type ProfileAddress } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { HolderStep } from '@/features/card_ordering/HolderStep';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useDialogs } from '@/ui/modal/useDialogs';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { type DailyLimits, OVCardOrderLimitSelect } from './OVCardOrderLimitSelect';
import { OVCardReceiver, type Receiver } from './OVCardReceiver';
import { usePlaceLoyaltyOrder } from './usePlaceLoyaltyOrder';

const Step = { RECEIVER: 0, FORM: 1, LIMITS: 2, ADDRESS: 3 } as const;

const initialLimits: DailyLimits = { dailyPayment: '200', dailyCashLimit: '200' };

const reportReceiver = (receiver: Receiver) =>
  registerMatomoEvent(
    'OV+ card ordering',
    `Order new OV+ card to ${receiver === 'yourself' ? 'yourself' : 'someone else'} click`,
  );

interface Props {
  /** The number of the customer's main loyalty card. */
  cardNumber: string;
  /** Starts as if "For myself" had been chosen. */
  recieverSelected?: boolean;
}

export const OrderNewOVCard = ({ cardNumber, recieverSelected = false }: Props) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const { customerPostalAddress, personalCode } = useProfileSelector();
  const firstStep = recieverSelected ? Step.LIMITS : Step.RECEIVER;
  const [step, setStep] = useState<number>(firstStep);
  const [receiver, setReceiver] = useState<Receiver>('yourself');
  const [limits, setLimits] = useState(initialLimits);
  const [newAddress, setNewAddress] = useState<ProfileAddress>();
  const address = newAddress ?? customerPostalAddress ?? emptyAddress;
  const { placeOrder, isRunning } = usePlaceLoyaltyOrder();
  useSheetLock(isRunning);

  const isExtraCard = receiver !== 'yourself';

  useEffect(() => {
    if (recieverSelected) reportReceiver('yourself');
  }, [recieverSelected]);

  const selectReceiver = (selected: Receiver) => {
    reportReceiver(selected);
    // Whoever has only looked back finds what they have typed.
    setReceiver(selected === emptyHolder && isExtraCard ? receiver : selected);
    setNewAddress(undefined);
    setStep(selected === 'yourself' ? Step.LIMITS : Step.FORM);
  };

  const askForConsent = async () => {
    const isGiven = await confirm({
      icon: FileTextIcon,
      title: t('ovCard.orderNew.form.consent.title'),
      details: t('ovCard.orderNew.form.consent.details'),
      buttons: 'stacked',
      confirmTitle: t('ovCard.orderNew.continueButton'),
      declineTitle: t('cardsView.ordering.confirm.no'),
    });
    if (isGiven) setStep(Step.LIMITS);
  };

  const goBack = () => setStep(step === Step.LIMITS && !isExtraCard ? Step.RECEIVER : step - 1);

  return (
    <>
      <SheetHeader
        title={t(
          isExtraCard && step !== Step.RECEIVER ? 'ovCard.orderNew.extraCardTitle' : 'ovCard.orderNew.title',
        )}
        onBack={step === firstStep ? undefined : goBack}
        hasEntries={
          (isExtraCard && receiver !== emptyHolder) || limits !== initialLimits || newAddress !== undefined
        }
      />
      <AnimatedFlow currentStep={step}>
        <OVCardReceiver onReceiverSelect={selectReceiver} />
        {isExtraCard ? (
          <HolderStep
            holder={receiver}
            setHolder={setReceiver}
            onContinue={askForConsent}
            ordererCode={personalCode}
          />
        ) : null}
        <OVCardOrderLimitSelect
          limits={limits}
          updateLimits={setLimits}
          onLimitsContinue={() => setStep(Step.ADDRESS)}
          isReplacement={!isExtraCard}
        />
        <CardDeliveryAddressSelect
          currentAddress={address}
          onSelected={setNewAddress}
          onConfirm={() => placeOrder({ cardNumber, receiver, limits, address })}
          loading={isRunning}
          isOv
        />
      </AnimatedFlow>
    </>
  );
};
