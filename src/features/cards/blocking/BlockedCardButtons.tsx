/*
 * Offers the two ways on from a blocked card: opening it again, or closing it for good. Each path
 * asks first, reports the answer to analytics, and starts its change only after a confirmation.
 * Opening runs through a state change held here, closing through useCloseCard, and their running
 * flags are merged so that either change shows on both buttons.
 */
import { useCardQuestion } from '@/banking/cards/useCardQuestion';
import { useCardStateChange } from '@/banking/cards/useCardStateChange';
import { CardStatus } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useCloseCard } from './useCloseCard';

export const BlockedCardButtons = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  const ask = useCardQuestion();
  const { showToast } = useModalProvider();
  const { confirmClosing, closeCard, isClosing } = useCloseCard();

  const stateChange = useCardStateChange();
  const isBusy = stateChange.isRunning || isClosing;

  // Goes through the same state change as other card changes, with the active state as its target.
  // The toast waits for onChanged, so it isn't shown when the request merely starts.
  const unblock = () =>
    stateChange.run({
      card,
      cardState: CardStatus.CARD_ACTIVE,
      onChanged: () => void showToast(t('cardsView.unblock.success'), ToastStyle.SUCCESS),
    });

  const onUnblockCard = async () => {
    registerMatomoEvent('Cards', 'Open blocked card button click', t('cardsView.blocked.openCard'));
    const isConfirmed = await ask(card, {
      title: t('cardsView.blockCard.unblockModal.title'),
      status: 'warning',
    });
    // Reported before the answer is acted on, so that a refusal is counted too: false gives "Open
    // blocked card decline".
    registerMatomoEvent('Cards', `Open blocked card ${isConfirmed ? 'confirmation' : 'decline'}`);
    if (isConfirmed) void unblock();
  };

  const onCloseCardPermanently = async () => {
    registerMatomoEvent(
      'Cards',
      'Block card permanently button click',
      t('cardsView.blocked.closePermanently'),
    );
    const isConfirmed = await confirmClosing(card);
    registerMatomoEvent('Cards', `Block card permanently ${isConfirmed ? 'confirmation' : 'decline'}`);
    // The card is gone after this, so the result offers to order another one.
    if (isConfirmed) void closeCard(card, { offersNewCard: true });
  };

  return (
    <>
      <PrimaryButton
        title={t('cardsView.blocked.openCard')}
        disabled={!card.permissions.canUnblock}
        loading={isBusy}
        handleClick={onUnblockCard}
        automationId="card-open-btn"
      />
      {card.permissions.canClosePermanently ? (
        <SecondaryButton
          title={t('cardsView.blocked.closePermanently')}
          disabled={isBusy}
          handleClick={onCloseCardPermanently}
          automationId="permanently-lock-btn"
        />
      ) : null}
    </>
  );
};
