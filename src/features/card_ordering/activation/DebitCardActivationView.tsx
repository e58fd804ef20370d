import { useState } from 'react';
import { CardActivationLimits } from '@/banking/cards/activation/CardActivationLimits';
import { CardActivationVerification } from '@/banking/cards/activation/CardActivationVerification';
import { useConditionsDialog } from '@/banking/cards/activation/ConditionsModalContent';
import { useCardActivation } from '@/banking/cards/activation/useCardActivation';
import { useCard } from '@/banking/cards/useCard';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import type { DebitCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { Screen } from '@/ui/layout/Screen';

const Step = { LIMITS: 0, CODE: 1 } as const;

const ActivationFlow = ({ initialCard, isWalletFlow }: { initialCard: DebitCard; isWalletFlow: boolean }) => {
  const { t } = useTranslation();
  const [step, setStep] = useState<number>(Step.LIMITS);
  const { signCardContract: sign } = useCardContractSigning();
  const { card, setCard, isChanged, submit, isRunning } = useCardActivation({
    initialCard,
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
  const { t } = useTranslation();
  const card = useCard(params?.cardNumber);
  if (!card) return <Screen title={t('cardsView.debitActivation.title')} />;
  if (card.cardClass !== CardClass.DEBIT) return <Redirect to="cardsTab" />;
  return (
    <ActivationFlow key={card.cardNumber} initialCard={card} isWalletFlow={params.isWalletFlow ?? false} />
  );
};
