// The activation screen of a debit or credit card: its limits, then the code on its back.

import { type ComponentProps, useState } from 'react';
import type { PaymentCard } from '@/core/store/cardRecords';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { Screen } from '@/ui/layout/Screen';
import { CardActivationLimits } from './CardActivationLimits';
import { CardActivationVerification } from './CardActivationVerification';
import { useFollowingMonthlyLimit } from './useFollowingMonthlyLimit';

const Step = { LIMITS: 0, CODE: 1 } as const;

type VerificationProps = Pick<
  ComponentProps<typeof CardActivationVerification>,
  'doNotShowConditions' | 'buttonTitleKey' | 'onConfirm'
>;

interface Props<Edited> extends VerificationProps {
  title: string;
  card: Edited;
  setCard: (card: Edited) => void;
  isWalletFlow: boolean;
  isChanged: boolean;
  isRunning: boolean;
  /** Called after the limits when there is no plastic in hand to read a code from. */
  onConfirmWithoutCode: () => void;
}

export const CardActivationSteps = <Edited extends PaymentCard>({
  title,
  card,
  setCard,
  isWalletFlow,
  isChanged,
  isRunning,
  onConfirmWithoutCode,
  ...verification
}: Props<Edited>) => {
  const [step, setStep] = useState<number>(Step.LIMITS);
  // Here, so that a look at the next step leaves it as it is.
  const limits = useFollowingMonthlyLimit(card, setCard);

  const confirmLimits = () => {
    // On Android, a press on the button leaves the focus in the field.
    limits.onLeave();
    if (card.isVirtual || isWalletFlow) onConfirmWithoutCode();
    else setStep(Step.CODE);
  };

  return (
    <Screen
      title={title}
      scroll={false}
      backDisabled={isRunning}
      locked={isRunning}
      hasEntries={isChanged}
      onBack={step === Step.CODE ? () => setStep(Step.LIMITS) : undefined}
    >
      <AnimatedFlow currentStep={step}>
        <CardActivationLimits
          card={card}
          setCard={setCard}
          limits={limits}
          onConfirm={confirmLimits}
          loading={isRunning}
        />
        <CardActivationVerification {...verification} card={card} activationLoading={isRunning} />
      </AnimatedFlow>
    </Screen>
  );
};
