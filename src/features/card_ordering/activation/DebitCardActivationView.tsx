/*
 * Connects the activation steps with the state and the signing of one debit card. WithCard
 * resolves the number from the route, ActivationFlow gives the card to useCardActivation, and the
 * hook's state and submit drive CardActivationSteps.
 */
import { CardActivationSteps } from '@/banking/cards/activation/CardActivationSteps';
import { useConditionsDialog } from '@/banking/cards/activation/ConditionsModalContent';
import { useCardActivation } from '@/banking/cards/activation/useCardActivation';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import type { DebitCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';

const ActivationFlow = ({ listedCard, isWalletFlow }: { listedCard: DebitCard; isWalletFlow: boolean }) => {
  const { t } = useTranslation();
  // Signing is passed in as a function, so useCardActivation itself needn't know how a debit
  // contract is signed.
  const { signCardContract: sign } = useCardContractSigning();
  const { card, setCard, isChanged, needsSignature, submit, isRunning } = useCardActivation({
    listedCard,
    isWalletFlow,
    sign,
  });
  // Without a code step the conditions come up first and run submit; with a code, the steps call
  // submit directly.
  const showConditions = useConditionsDialog();

  return (
    <CardActivationSteps
      title={t('cardsView.debitActivation.title')}
      card={card}
      setCard={setCard}
      isWalletFlow={isWalletFlow}
      isChanged={isChanged}
      isRunning={isRunning}
      onConfirm={submit}
      onConfirmWithoutCode={() => showConditions(submit)}
      doNotShowConditions={!needsSignature}
    />
  );
};

/**
 * The key ties the flow's state to the card number, so another card starts afresh instead of
 * inheriting edited limits. A route without isWalletFlow means ordinary activation.
 */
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
