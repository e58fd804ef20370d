/*
 * Takes a credit card through the activation steps, in the wallet flow as well as the ordinary
 * one. WithCard finds the card by the route's number, ActivationFlow loads its repayment terms,
 * and useCardActivation holds the edited card that the steps show and change. The terms matter
 * when a contract has to be signed.
 */
import { CardActivationSteps } from '@/banking/cards/activation/CardActivationSteps';
import { useCardActivation } from '@/banking/cards/activation/useCardActivation';
import { repaymentOf, useCreditCardDetails } from '@/banking/cards/cardApi';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import type { CreditCard } from '@/core/store/cardRecords';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';

interface Props {
  title: string;
  listedCard: CreditCard;
  isWalletFlow: boolean;
}

const ActivationFlow = ({ title, listedCard, isWalletFlow }: Props) => {
  // The contract repeats the repayment terms. If they fail to load, it is signed without them.
  const details = useCreditCardDetails(listedCard.cardNumber);
  const { signCardContract } = useCardContractSigning();
  const { card, setCard, isChanged, needsSignature, submit, isRunning } = useCardActivation({
    listedCard,
    isWalletFlow,
    // The terms are spread last, so they win over fields of the same name in the edited card.
    sign: (bank, edited) => signCardContract(bank, { ...edited, ...repaymentOf(details.data) }),
  });

  // Waits for the first load alone: with data at hand, a reload leaves the steps mounted.
  if (details.loading && !details.data)
    return (
      <Screen title={title}>
        <ListSkeleton />
      </Screen>
    );
  // One submit serves confirmation with and without a code, as a virtual card asks for none.
  return (
    <CardActivationSteps
      title={title}
      card={card}
      setCard={setCard}
      isWalletFlow={isWalletFlow}
      isChanged={isChanged}
      isRunning={isRunning}
      onConfirm={submit}
      onConfirmWithoutCode={submit}
      doNotShowConditions
      buttonTitleKey={`cardsView.activation.verification.${needsSignature ? 'signButton' : 'confirmButton'}`}
    />
  );
};

/**
 * The flow is keyed by card number, so another card doesn't inherit the previous one's edits.
 */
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
