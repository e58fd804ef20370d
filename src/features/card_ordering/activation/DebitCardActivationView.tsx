import { useState } from 'react';
import { CardActivationLimits } from '@/banking/cards/activation/CardActivationLimits';
import { CardActivationVerification } from '@/banking/cards/activation/CardActivationVerification';
import { useConditionsDialog } from '@/banking/cards/activation/ConditionsModalContent';
import { useCardActivation } from '@/banking/cards/activation/useCardActivation';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import type { DebitCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { Screen } from '@/ui/layout/Screen';

const Step = { LIMITS: 0, CODE: 1 } as const;

const ActivationFlow = ({ listedCard, isWalletFlow }: { listedCard: DebitCard; isWalletFlow: boolean }) => {
  const { t } = useTranslation();
  const [step, setStep] = useState<number>(Step.LIMITS);
  const { signCardContract: sign } = useCardContractSigning();
  const { card, setCard, isChanged, submit, isRunning } = useCardActivation({
    listedCard,
    isWalletFlow,
    sign,
  });
  const showConditions = useConditionsDialog();

  const confirmLimits = () => {
    // There is no plastic in hand to read a code from.
    if (card.isVirtual || isWalletFlow) showConditions(submit);
    else setStep(Step.CODE);
  };

  return (
    <Screen
      title={t('cardsView.debitActivation.title')}
      scroll={false}
      backDisabled={isRunning}
      locked={isRunning}
      onBack={step === Step.CODE ? () => setStep(Step.LIMITS) : undefined}
    >
      <AnimatedFlow currentStep={step}>
        <CardActivationLimits card={card} setCard={setCard} onConfirm={confirmLimits} loading={isRunning} />
        <CardActivationVerification
          card={card}
          activationLoading={isRunning}
          doNotShowConditions={!isChanged}
          onConfirm={submit}
        />
      </AnimatedFlow>
    </Screen>
  );
};

export const DebitCardActivationView = ({ route: { params } }: ScreenProps<'DebitCardActivation'>) => {
  const title = useTranslation().t('cardsView.debitActivation.title');
  return (
    <WithCard cardClass={CardClass.DEBIT} cardNumber={params?.cardNumber} title={title}>
      {(card) => (
        <ActivationFlow key={card.cardNumber} listedCard={card} isWalletFlow={params.isWalletFlow ?? false} />
      )}
    </WithCard>
  );
};
