// The sheet that orders one more loyalty card: a replacement for the customer, or an extra card for somebody else.
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { useEffect, useState } from 'react';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { emptyHolder, holderName } from '@/banking/cards/cardHolder';
import { formatDecimal } from '@/core/money/amount';
import { toWholeAmount } from '@/core/money/typedAmount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { emptyAddress, type ProfileAddress } from '@/core/store/profileRecords';
import { accountHolder, useOrderer } from '@/features/card_ordering/orderer';
import { useChoiceFor } from '@/features/card_ordering/useChoiceFor';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { Facts } from '@/ui/lists/Facts';
import { useDialogs } from '@/ui/modal/useDialogs';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { Text } from '@/ui/text/Text';
import { HolderStep } from './HolderStep';
import { type DailyLimits, OVCardOrderLimitSelect } from './OVCardOrderLimitSelect';
import { OVCardReceiver, type Receiver } from './OVCardReceiver';
import { usePlaceLoyaltyOrder } from './usePlaceLoyaltyOrder';

/**
 * The numbers follow the order of the children of `AnimatedFlow`, and `goBack` counts down through
 * them. The form's place is held by null for an own card, so that the limits stay at 2.
 */
const Step = { RECEIVER: 0, FORM: 1, LIMITS: 2, ADDRESS: 3 } as const;

/**
 * One shared object, as `hasEntries` compares by identity: an equal copy would count as something
 * entered.
 */
const initialLimits: DailyLimits = { dailyPayment: '200', dailyCashLimit: '200' };

/**
 * Reads the text in the same way as the limits step does, so the summary shows the amount that was
 * checked.
 */
const shownLimit = (typed: string) => formatDecimal(toWholeAmount(typed), 0);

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
  const orderer = useOrderer();
  const { customerPostalAddress, personalCode } = orderer.profile;
  // A profile without a postal address starts from the shared `emptyAddress`, which keeps the
  // identity comparison in `hasEntries` stable between renders.
  const contactAddress = customerPostalAddress ?? emptyAddress;
  // The flow that starts at the limits has no way back to the choice of receiver, since the first
  // step gets no back button.
  const firstStep = recieverSelected ? Step.LIMITS : Step.RECEIVER;
  const [step, setStep] = useState<number>(firstStep);
  // Kept apart from `holder`, so that a switch to an own card doesn't throw away the person
  // already typed in.
  const [isExtraCard, setExtraCard] = useState(false);
  const [holder, setHolder] = useState(emptyHolder);
  const receiver = isExtraCard ? holder : 'yourself';
  // The key for the three choices below. It changes with every edit of the holder's code, and an
  // own card uses the orderer's code.
  const receiverCode = isExtraCard ? holder.identityCode : personalCode;
  // A choice counts only for the code under which it was made; for another it is undefined and the
  // default steps in. A cash limit of 120 chosen for somebody else thus leaves the customer's own
  // card at 200.
  const [limits = initialLimits, setLimits] = useChoiceFor<DailyLimits>(receiverCode);
  const [address = contactAddress, setAddress] = useChoiceFor<ProfileAddress>(receiverCode);
  // Consent concerns one person, so a changed code asks for it again.
  const [hasConsent, setConsent] = useChoiceFor<boolean>(receiverCode);
  const { placeOrder, isRunning } = usePlaceLoyaltyOrder();
  useSheetLock(isRunning);

  // This start skips `selectReceiver`, which otherwise reports the choice.
  useEffect(() => {
    if (recieverSelected) reportReceiver('yourself');
  }, [recieverSelected]);

  // Stores the choice and moves on. Even a holder who is already filled in passes through the
  // form, because consent is asked for there.
  const selectReceiver = (selected: Receiver) => {
    reportReceiver(selected);
    setExtraCard(selected !== 'yourself');
    // Whoever has only looked back finds what they have typed.
    if (selected !== 'yourself' && selected.identityCode) setHolder(selected);
    setStep(selected === 'yourself' ? Step.LIMITS : Step.FORM);
  };

  const askForConsent = () =>
    confirm({
      icon: FileTextIcon,
      title: t('ovCard.orderNew.form.consent.title'),
      details: t('ovCard.orderNew.form.consent.details'),
      buttons: 'stacked',
      confirmTitle: t('ovCard.orderNew.continueButton'),
      declineTitle: t('cardsView.ordering.confirm.no'),
    });

  // Runs after the holder's fields have passed their checks. A declined dialog leaves the form as
  // it is, and consent once given for this code isn't asked for again.
  const confirmHolder = async () => {
    if (!hasConsent && !(await askForConsent())) return;
    setConsent(true);
    setStep(Step.LIMITS);
  };

  // An own card has no form step, so it goes from the limits (2) straight to the receiver (0). An
  // extra card goes from 2 to 1, and the address (3) leads to the limits in both cases.
  const goBack = () => setStep(step === Step.LIMITS && !isExtraCard ? Step.RECEIVER : step - 1);

  return (
    <>
      <SheetHeader
        title={t(
          isExtraCard && step !== Step.RECEIVER ? 'ovCard.orderNew.extraCardTitle' : 'ovCard.orderNew.title',
        )}
        onBack={step === firstStep ? undefined : goBack}
        hasEntries={holder !== emptyHolder || limits !== initialLimits || address !== contactAddress}
      />
      <AnimatedFlow currentStep={step}>
        <OVCardReceiver onReceiverSelect={selectReceiver} />
        {isExtraCard ? (
          <HolderStep
            holder={holder}
            setHolder={setHolder}
            onContinue={confirmHolder}
            ordererCode={personalCode}
          />
        ) : null}
        <OVCardOrderLimitSelect
          limits={limits}
          updateLimits={setLimits}
          onLimitsContinue={() => setStep(Step.ADDRESS)}
        />
        <CardDeliveryAddressSelect
          currentAddress={address}
          onSelected={setAddress}
          onConfirm={() => placeOrder({ cardNumber, receiver, limits, address })}
          loading={isRunning}
          isOv
        >
          {isExtraCard ? null : (
            <Text variant="L12" tone="secondary" align="center">
              {t('ovCard.orderNew.finePrint')}
            </Text>
          )}
          <Facts
            rows={[
              [t('mainHeader.card'), t('cardsView.ordering.types.OV.name')],
              [
                t('cardsView.ordering.confirmation.cardOwner'),
                holderName(isExtraCard ? holder : accountHolder(orderer)),
              ],
              [t('ovCard.orderNew.dailyPayment'), shownLimit(limits.dailyPayment)],
              [t('ovCard.orderNew.dailyCashLimit'), shownLimit(limits.dailyCashLimit)],
            ]}
          />
        </CardDeliveryAddressSelect>
      </AnimatedFlow>
    </>
  );
};
