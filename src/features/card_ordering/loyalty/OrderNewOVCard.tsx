// The sheet that orders one more loyalty card: a replacement for the customer, or an extra card for somebody else.
import { useEffect, useState } from 'react';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { initialExtraCardInfo } from '@/banking/cards/orderSteps';
import { useBankMutation } from '@/banking/requests/useBankMutation';
import { Events, emit } from '@/core/events';
import { toWholeAmount } from '@/core/money/typedAmount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { emptyAddress } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { HolderStep } from '@/features/card_ordering/HolderStep';
import { TermsDialog } from '@/features/card_ordering/TermsDialog';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { TextContent } from '@/ui/text/TextContent';
import { OrderAdditionalOvCardDocument } from './loyalty.generated';
import { type DailyLimits, OVCardOrderLimitSelect } from './OVCardOrderLimitSelect';
import { OVCardReceiver, type Receiver } from './OVCardReceiver';

const OVCardOrderStep = { RECEIVER: 0, FORM: 1, LIMITS: 2, ADDRESS: 3 } as const;
const { RECEIVER, FORM, LIMITS, ADDRESS } = OVCardOrderStep;

const CATEGORY = 'OV+ card ordering';

const initialLimits: DailyLimits = { dailyPayment: '200', dailyCashLimit: '200' };

const reportReceiver = (isExtraCard: boolean) =>
  registerMatomoEvent(CATEGORY, `Order new OV+ card to ${isExtraCard ? 'someone else' : 'yourself'} click`);

interface Props {
  onClose: () => void;
  /** The number of the customer's main loyalty card. */
  cardNumber: string;
  /** Called after a successful order. */
  refresh: () => void;
  /** Starts as if "For myself" had been chosen. */
  recieverSelected?: boolean;
}

export const OrderNewOVCard = ({ onClose, cardNumber, refresh, recieverSelected = false }: Props) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const profile = useProfileSelector();
  const contactAddress = profile.customerPostalAddress ?? emptyAddress;
  const [step, setStep] = useState<number>(recieverSelected ? LIMITS : RECEIVER);
  const [isExtraCard, setExtraCard] = useState(false);
  const [holder, setHolder] = useState(initialExtraCardInfo);
  const [limits, setLimits] = useState(initialLimits);
  const [address, setAddress] = useState(contactAddress);
  const [isConsentOpen, setConsentOpen] = useState(false);
  const ordering = useBankMutation(OrderAdditionalOvCardDocument, {
    select: (data) => data.orderAdditionalOVCard,
  });
  useSheetLock(ordering.isRunning);

  useEffect(() => {
    if (recieverSelected) reportReceiver(false);
  }, [recieverSelected]);

  const selectReceiver = (receiver: Receiver) => {
    const isOwn = receiver === 'yourself';
    reportReceiver(!isOwn);
    setExtraCard(!isOwn);
    setHolder(isOwn ? initialExtraCardInfo : receiver);
    setAddress(contactAddress);
    setStep(isOwn ? LIMITS : FORM);
  };

  const acceptConsent = () => {
    setConsentOpen(false);
    setStep(LIMITS);
  };

  const order = async () => {
    registerMatomoEvent(
      CATEGORY,
      'Order new OV+ confirmation click',
      t('cardsView.ordering.address.confirmOrderButton'),
    );
    const customerIdentityCode = profile.personalCode || profile.customerNumber;
    const outcome = await ordering.run({
      orderExtraCard: {
        customerIdentityCode,
        identityCode: holder.identityCode || customerIdentityCode,
        cardNumber,
        firstName: holder.firstName.trim(),
        lastName: holder.lastName.trim(),
        limitDailyCashAmount: toWholeAmount(limits.dailyCashLimit),
        limitDailyPaymentAmount: toWholeAmount(limits.dailyPayment),
        addressId: address.id ?? '',
      },
    });
    if (!outcome.ok) return;
    const message = isExtraCard
      ? t('ovCard.orderNew.success.extraCard')
      : `${t('ovCard.orderNew.success.title')}\n${t('ovCard.orderNew.success.details')}`;
    onClose();
    // A found address has become the contact address.
    if (address.id) emit(Events.RELOAD_PROFILE);
    void showToast(message, ToastStyle.SUCCESS);
    refresh();
  };

  const isAtLimitsOfOwnCard = step === LIMITS && !isExtraCard;
  const isFirst = step === RECEIVER || (isAtLimitsOfOwnCard && recieverSelected);
  const goBack = () => setStep(isAtLimitsOfOwnCard ? RECEIVER : step - 1);

  return (
    <>
      <SheetHeader
        title={t(
          isExtraCard && step !== RECEIVER ? 'ovCard.orderNew.extraCardTitle' : 'ovCard.orderNew.title',
        )}
        onBack={isFirst ? undefined : goBack}
        hasEntries={holder !== initialExtraCardInfo || limits !== initialLimits || address !== contactAddress}
      />
      <AnimatedFlow currentStep={step}>
        <OVCardReceiver onReceiverSelect={selectReceiver} />
        <HolderStep holder={holder} setHolder={setHolder} onContinue={() => setConsentOpen(true)} />
        <OVCardOrderLimitSelect
          limits={limits}
          updateLimits={setLimits}
          onLimitsContinue={() => setStep(ADDRESS)}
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
      <TermsDialog
        visible={isConsentOpen}
        confirmTitle={t('ovCard.orderNew.continueButton')}
        onConfirm={acceptConsent}
        onDecline={() => setConsentOpen(false)}
      >
        <TextContent text={t('ovCard.orderNew.form.consent.details')} />
      </TermsDialog>
    </>
  );
};
