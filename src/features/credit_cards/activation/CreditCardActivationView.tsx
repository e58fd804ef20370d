import { useState } from 'react';
import { CardActivationLimits } from '@/banking/cards/activation/CardActivationLimits';
import { CardActivationVerification } from '@/banking/cards/activation/CardActivationVerification';
import { useCardActivation } from '@/banking/cards/activation/useCardActivation';
import { repaymentOf, useCreditCardDetails } from '@/banking/cards/cardApi';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import type { CreditCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { Screen } from '@/ui/layout/Screen';

const Step = { LIMITS: 0, CODE: 1 } as const;

interface Props {
  title: string;
  listedCard: CreditCard;
  isWalletFlow: boolean;
}

const ActivationFlow = ({ title, listedCard, isWalletFlow }: Props) => {
  const [step, setStep] = useState<number>(Step.LIMITS);
  // The contract repeats the repayment terms. If they fail to load, it is signed without them.
  const details = useCreditCardDetails(listedCard.cardNumber);
  const { signCardContract } = useCardContractSigning();
  const { card, setCard, needsSignature, submit, isRunning } = useCardActivation({
    listedCard,
    isWalletFlow,
    sign: (edited) => signCardContract({ ...edited, ...repaymentOf(details.data) }),
  });

  // There is no plastic in hand to read a code from.
  const confirmLimits = () => (card.isVirtual || isWalletFlow ? submit() : setStep(Step.CODE));

  if (details.loading && !details.data)
    return (
      <Screen title={title}>
        <ListSkeleton />
      </Screen>
    );
  return (
    <Screen
      title={title}
      scroll={false}
      backDisabled={isRunning}
      locked={isRunning}
      onBack={step === Step.CODE ? () => setStep(Step.LIMITS) : undefined}
    >
      <AnimatedFlow currentStep={step}>
        <CardActivationLimits card={card} setCard={setCard} onConfirm={confirmLimits} loading={isRunning} />
        <CardActivationVerification
          card={card}
          doNotShowConditions
          buttonTitleKey={`cardsView.activation.verification.${needsSignature ? 'signButton' : 'confirmButton'}`}
          activationLoading={isRunning}
          onConfirm={submit}
        />
      </AnimatedFlow>
    </Screen>
  );
};

export const CreditCardActivationView = ({ route: { params } }: ScreenProps<'CreditCardActivation'>) => {
  const title = useTranslation().t('cardsView.creditActivation.title');
  return (
    <WithCard cardClass={CardClass.CREDIT} cardNumber={params?.cardNumber} title={title}>
      {(card) => (
        <ActivationFlow
          key={card.cardNumber}
          title={title}
          listedCard={card}
          isWalletFlow={params.isWalletFlow ?? false}
        />
      )}
    </WithCard>
  );
};
