// The sheet that orders one more loyalty card: a replacement for the customer, or an extra card for somebody else.
import FileTextIcon from 'lucide-react-native/icons/file-text';
import { useEffect, useState } from 'react';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { emptyHolder } from '@/banking/cards/cardHolder';
import { useBankMutation } from '@/banking/requests/useBankMutation';
import { Events, emit } from '@/core/events';
import { toWholeAmount } from '@/core/money/typedAmount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { emptyAddress, type Profile, type ProfileAddress } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { HolderStep } from '@/features/card_ordering/HolderStep';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { OrderAdditionalOvCardDocument } from './loyalty.generated';
import { type DailyLimits, OVCardOrderLimitSelect } from './OVCardOrderLimitSelect';
import { OVCardReceiver, type Receiver } from './OVCardReceiver';

const Step = { RECEIVER: 0, FORM: 1, LIMITS: 2, ADDRESS: 3 } as const;

const CATEGORY = 'OV+ card ordering';

const initialLimits: DailyLimits = { dailyPayment: '200', dailyCashLimit: '200' };

const reportReceiver = (receiver: Receiver) =>
  registerMatomoEvent(
    CATEGORY,
    `Order new OV+ card to ${receiver === 'yourself' ? 'yourself' : 'someone else'} click`,
  );

interface Order {
  receiver: Receiver;
  limits: DailyLimits;
  address: ProfileAddress;
}

const createOrder = (profile: Profile, cardNumber: string, { receiver, limits, address }: Order) => {
  const customerIdentityCode = profile.personalCode || profile.customerNumber;
  const holder = receiver === 'yourself' ? emptyHolder : receiver;
  return {
    customerIdentityCode,
    identityCode: holder.identityCode || customerIdentityCode,
    cardNumber,
    firstName: holder.firstName.trim(),
    lastName: holder.lastName.trim(),
    limitDailyCashAmount: toWholeAmount(limits.dailyCashLimit),
    limitDailyPaymentAmount: toWholeAmount(limits.dailyPayment),
    addressId: address.id ?? '',
  };
};

interface Props {
  onClose: () => void;
  /** The number of the customer's main loyalty card. */
  cardNumber: string;
  /** Starts as if "For myself" had been chosen. */
  recieverSelected?: boolean;
}

export const OrderNewOVCard = ({ onClose, cardNumber, recieverSelected = false }: Props) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const { confirm } = useDialogs();
  const profile = useProfileSelector();
  const contactAddress = profile.customerPostalAddress ?? emptyAddress;
  const firstStep = recieverSelected ? Step.LIMITS : Step.RECEIVER;
  const [step, setStep] = useState<number>(firstStep);
  const [receiver, setReceiver] = useState<Receiver>('yourself');
  const [limits, setLimits] = useState(initialLimits);
  const [address, setAddress] = useState(contactAddress);
  const ordering = useBankMutation(OrderAdditionalOvCardDocument, {
    select: (data) => data.orderAdditionalOVCard,
    reload: requestCardsRefresh,
  });
  useSheetLock(ordering.isRunning);

  const isExtraCard = receiver !== 'yourself';

  useEffect(() => {
    if (recieverSelected) reportReceiver('yourself');
  }, [recieverSelected]);

  const selectReceiver = (selected: Receiver) => {
    reportReceiver(selected);
    setReceiver(selected);
    setAddress(contactAddress);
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

  const order = async () => {
    registerMatomoEvent(
      CATEGORY,
      'Order new OV+ confirmation click',
      t('cardsView.ordering.address.confirmOrderButton'),
    );
    const outcome = await ordering.run({
      orderExtraCard: createOrder(profile, cardNumber, { receiver, limits, address }),
    });
    if (!outcome.ok) return;
    onClose();
    // A found address has become the contact address.
    if (address.id) emit(Events.RELOAD_PROFILE);
    const message = isExtraCard
      ? t('ovCard.orderNew.success.extraCard')
      : `${t('ovCard.orderNew.success.title')}\n${t('ovCard.orderNew.success.details')}`;
    void showToast(message, ToastStyle.SUCCESS);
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
          (isExtraCard && receiver !== emptyHolder) || limits !== initialLimits || address !== contactAddress
        }
      />
      <AnimatedFlow currentStep={step}>
        <OVCardReceiver onReceiverSelect={selectReceiver} />
        {isExtraCard ? (
          <HolderStep holder={receiver} setHolder={setReceiver} onContinue={askForConsent} />
        ) : null}
        <OVCardOrderLimitSelect
          limits={limits}
          updateLimits={setLimits}
          onLimitsContinue={() => setStep(Step.ADDRESS)}
          isReplacement={!isExtraCard}
        />
        <CardDeliveryAddressSelect
          currentAddress={address}
          onSelected={setAddress}
          onConfirm={order}
          loading={ordering.isRunning}
          confirmOrderButtonText
          isOv
        />
      </AnimatedFlow>
    </>
  );
};
