// The buttons of the next step with a card or an offer.
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { findState } from '@/banking/cards/cardApi';
import { getLastFourCardNumbers, shouldShowCardActivationButton } from '@/banking/cards/cardRules';
import { cardChangeName } from '@/banking/cards/cardTexts';
import { explainCardRefusal } from '@/banking/cards/findStateChange';
import { useAction } from '@/banking/requests/useAction';
import { CardClass, CardStatus } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Card, PaymentCard } from '@/core/store/cardRecords';
import { usePersonalCodeSelector } from '@/core/store/selectors';
import { BlockedCardButtons } from '@/features/cards/blocking/BlockedCardButtons';
import { activateOvCard } from '@/features/cards/cardActions.changes';
import { isBeforeActivation, isWalletAddable, stageOf } from '@/features/cards/cardStage';
import { WalletButtons } from '@/features/cards/wallet/WalletButtons';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { FooterFade } from '@/ui/layout/FooterFade';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';

/** Stands between the scrolling content and the tab bar. */
const Footer = ({ children }: { children: ReactNode }) => (
  <View style={styles.footer}>
    <FooterFade height={Sizing.spacer.base} />
    {children}
  </View>
);

/**
 * Returns a function, so that the hook runs during render and the navigation only on a press.
 * Spreading undefined `options` adds nothing: a plain activation sends `{ cardNumber }`, and the
 * wallet flow sends `{ cardNumber, isWalletFlow: true }`.
 */
const useOpenActivation = () => {
  const navigation = useNavigation();
  return ({ cardClass, cardNumber }: PaymentCard, options?: { isWalletFlow: true }) => {
    const params = { cardNumber, ...options };
    if (cardClass === CardClass.DEBIT) navigation.navigate('DebitCardActivation', params);
    else navigation.navigate('CreditCardActivation', params);
  };
};

/** A loyalty card is activated in place; the others have a screen for it. */
const ActivateCardButtons = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const openActivation = useOpenActivation();
  // Only the loyalty card's activation runs through this action, so `isRunning` shows the button
  // as loading for that class alone.
  const { run, isRunning } = useAction(
    async (bank) => {
      const outcome = await bank.change(activateOvCard, {
        variables: { cardNumber: card.cardNumber },
        select: (data) => data.activateOVCard,
        // The activation counts as made once the card is found in the active state.
        findMade: async (reader) => (await findState(reader, card, CardStatus.CARD_ACTIVE)) !== undefined,
      });
      // The outcome passes through here so that a refusal can be explained in terms of this card.
      return explainCardRefusal(card, outcome);
    },
    { name: cardChangeName('activation', card, t) },
  );

  const activate = async () => {
    registerMatomoEvent('Cards', 'Activate card button click');
    // Debit and credit cards leave here for their own screen, and the request below is never sent
    // for them.
    if (card.cardClass !== CardClass.OV) return openActivation(card);
    const outcome = await run();
    // The success toast is only for a completed activation; a failed one ends here without it.
    if (!outcome.ok) return;
    void showToast(
      `${t('cardsView.ovActivation.title')}\n${t('cardsView.ovActivation.details')}`,
      ToastStyle.SUCCESS,
    );
  };

  return (
    <PrimaryButton
      title={t('cardsView.activate.activateButton')}
      loading={isRunning}
      handleClick={activate}
    />
  );
};

/**
 * The whole text serves as the name of the analytics event and as the dependency of the effect
 * that sends it.
 */
const walletStatusOf = ({ cardNumber, isAddedToWallet, canAddToWallet }: PaymentCard) =>
  `*${getLastFourCardNumbers(cardNumber)} - ${isAddedToWallet ? 'Is added to Google Pay' : 'Is not added to Goole Pay'}. Card ${canAddToWallet ? 'can' : 'can not'} be added to Google Pay`;

/** Renders nothing for a card without a next step. */
export const MainButtons = ({ card }: { card: Card }) => {
  const personalCode = usePersonalCodeSelector();
  const openActivation = useOpenActivation();
  const paymentCard = card.cardClass === CardClass.OV ? undefined : card;

  // Undefined for a loyalty card, which is then not reported.
  const walletStatus = paymentCard && walletStatusOf(paymentCard);
  // Depends on the text and not on the card object, so a refreshed record with the same wallet
  // flags isn't reported again, while a changed flag or another card is. The effect must stay
  // above the early returns, because hooks have to run on every render.
  useEffect(() => {
    if (walletStatus) registerMatomoEvent('Cards', walletStatus);
  }, [walletStatus]);

  // A blocked card gets only its own buttons, whatever the activation and wallet rules would say.
  if (stageOf(card) === 'blocked')
    return (
      <Footer>
        <BlockedCardButtons card={card} />
      </Footer>
    );

  // Both must agree: the card's stage, and the rule that also looks at who is logged in.
  const canActivate = isBeforeActivation(card) && shouldShowCardActivationButton(card, personalCode);
  // Undefined for a loyalty card even if the rule accepts it. When the wallet buttons report an
  // unsigned contract, the card's activation screen opens in its wallet flow.
  const walletCard = isWalletAddable(card) ? paymentCard : undefined;
  // Returning here keeps an empty footer with its fade and padding off the screen. If both
  // conditions hold, the activation button stands above the wallet buttons.
  if (!canActivate && !walletCard) return null;
  return (
    <Footer>
      {canActivate ? <ActivateCardButtons card={card} /> : null}
      {walletCard ? (
        <WalletButtons
          card={walletCard}
          onUnsigned={() => openActivation(walletCard, { isWalletFlow: true })}
        />
      ) : null}
    </Footer>
  );
};

/**
 * Belongs to an offer, so it needs no card, but it shares the footer and thus stands in the same
 * place as the buttons of a card.
 */
export const SeeOfferButton = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <Footer>
      <PrimaryButton
        title={t('creditCardOffer.overview.seeOffer')}
        handleClick={() => navigation.navigate('CCOfferView')}
      />
    </Footer>
  );
};

const styles = StyleSheet.create({
  footer: {
    gap: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.base,
    paddingTop: Sizing.spacer.small,
    paddingBottom: Sizing.spacer.base,
  },
});
