// The new PIN is typed twice. It lives only in this screen's state.
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { cardChangeName } from '@/banking/cards/cardTexts';
import { explainCardRefusal } from '@/banking/cards/findStateChange';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useAction } from '@/banking/requests/useAction';
import { CardClass } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Orvandi } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Announcement } from '@/ui/accessibility/Announcement';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { MaskedSecretsInput } from '@/ui/form/MaskedSecretsInput';
import { Screen } from '@/ui/layout/Screen';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { changeCardPin } from './loyalty.changes';

/**
 * The numbers follow the order of the two PinStep children inside AnimatedFlow; reorder them
 * together.
 */
const Step = { ENTRY: 0, CONFIRMATION: 1 } as const;

interface PinStepProps {
  title: string;
  buttonTitle: string;
  /** The first entry, which this one has to equal. */
  expected?: string;
  loading?: boolean;
  onSubmit: (pin: string) => void;
}

/**
 * Serves both entries, told apart by `expected`: undefined means the first, where any non-empty
 * PIN will do, and a string means the second, which has to match. The length isn't checked here.
 */
const PinStep = ({ title, buttonTitle, expected, loading, onSubmit }: PinStepProps) => {
  const { t } = useTranslation();
  const [pin, setPin] = useState('');
  // Counts wrong second entries and serves as the key of the input. Going from 0 to 1 makes React
  // discard the field and mount an empty one.
  const [mismatches, setMismatches] = useState(0);
  // With '1234' expected, typing '1235' gives isMismatch true and isValid false. An empty `pin` is
  // neither a mismatch nor valid, so no warning shows before something is typed.
  const isMismatch = pin !== '' && expected !== undefined && pin !== expected;
  const isValid = pin !== '' && !isMismatch;
  // Back from the second entry starts over.
  useBackStep({ hasEntries: expected !== undefined });

  // The PIN has to be typed again, into an empty field.
  const take = (typed: string) => {
    // The wrong PIN stays in `pin` although the field is emptied, because the warning is worked
    // out from it. It goes once the field is cleared or reports another value.
    setPin(typed);
    if (expected !== undefined && typed !== expected) setMismatches(mismatches + 1);
  };

  // The input can submit without the button, so the button's disabled and loading states are not
  // enough; the same conditions are checked again here.
  const submit = () => isValid && !loading && onSubmit(pin);

  return (
    <StepLayout
      title={title}
      footer={
        <PrimaryButton
          title={buttonTitle}
          leadsOn={expected === undefined}
          disabled={!isValid}
          loading={loading}
          handleClick={submit}
        />
      }
    >
      <MaskedSecretsInput
        key={mismatches}
        isSecret
        label={title}
        onChange={take}
        onClear={() => setPin('')}
        onSubmit={submit}
        initialRequestEnded={mismatches > 0}
      />
      {isMismatch ? (
        <Announcement>
          <Text variant="P14" tone="error" align="center">
            {t('OVCardChangePin.pinMismatchWarning')}
          </Text>
        </Announcement>
      ) : null}
    </StepLayout>
  );
};

/**
 * `firstEntry` steers the flow: unset shows the first step, set shows the confirmation and is what
 * the second PIN is compared with.
 */
const ChangePinFlow = ({ card, title }: { card: Orvandi; title: string }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const [firstEntry, setFirstEntry] = useState<string>();
  // Keeps the confirm button loading between the end of the request and leaving the screen, when
  // isRunning is already false. Without it the same PIN could be sent twice.
  const [isSaved, setSaved] = useState(false);
  const { run, isRunning } = useAction(
    async (bank, newPin: string) => {
      // The request carries the PIN once; the comparison of the two entries has been made in
      // PinStep by then.
      const outcome = await bank.change(changeCardPin, {
        variables: { cardNumber: card.cardNumber, newPin },
        select: (data) => data.changeCardPin,
      });
      // The card goes along with the outcome, and what comes back is the action's result, whose
      // `ok` onConfirm reads.
      return explainCardRefusal(card, outcome);
    },
    { name: cardChangeName('pin', card, t), fallbackMessage: 'OVCardChangePin.failureLabel' },
  );
  const continueTitle = t('OVCardChangePin.continueButton');
  const confirmTitle = t('OVCardChangePin.confirmButton');

  // Nothing is sent yet. Storing the PIN is what moves the flow to the confirmation.
  const onContinue = (pin: string) => {
    registerMatomoEvent('OV+ change pin', 'Continue button click', continueTitle);
    setFirstEntry(pin);
  };

  const onConfirm = async (newPin: string) => {
    registerMatomoEvent('OV+ change pin', 'Confirm button click', confirmTitle);
    // After a failure firstEntry is kept, so the customer stays on the confirmation step and can
    // try again.
    if (!(await run(newPin)).ok) return;
    setSaved(true);
    leaveFinished(navigation.goBack, { keepsOrigin: true });
    void showToast(t('OVCardChangePin.successLabel'), ToastStyle.SUCCESS);
  };

  // Back is blocked while the request runs. On the confirmation step it clears firstEntry and
  // returns to the first entry; on the first step onBack is undefined, which leaves the screen's
  // own back behaviour.
  return (
    <Screen
      title={title}
      scroll={false}
      backDisabled={isRunning}
      onBack={firstEntry ? () => setFirstEntry(undefined) : undefined}
    >
      <AnimatedFlow currentStep={firstEntry ? Step.CONFIRMATION : Step.ENTRY}>
        <PinStep
          title={t('OVCardChangePin.enterPinLabel')}
          buttonTitle={continueTitle}
          onSubmit={onContinue}
        />
        <PinStep
          title={t('OVCardChangePin.confirmPinLabel')}
          buttonTitle={confirmTitle}
          expected={firstEntry}
          loading={isRunning || isSaved}
          onSubmit={onConfirm}
        />
      </AnimatedFlow>
    </Screen>
  );
};

/**
 * The flow is mounted only with a card from WithCard, so ChangePinFlow needn't handle a missing
 * one. Route params may be absent, in which case the card number is passed on as undefined.
 */
export const OVCardChangePinView = ({ route }: ScreenProps<'OvCardChangePin'>) => {
  const title = useTranslation().t('OVCardChangePin.title');
  return (
    <WithCard cardClass={CardClass.OV} cardNumber={route.params?.cardNumber} title={title}>
      {(card) => <ChangePinFlow card={card} title={title} />}
    </WithCard>
  );
};
