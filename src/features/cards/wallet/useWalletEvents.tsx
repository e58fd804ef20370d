// Reacts to what the phone's wallet reports.

import { useRef } from 'react';
import { reloadCard, requestCardsRefresh } from '@/banking/cards/cardEvents';
import { getLastFourCardNumbers } from '@/banking/cards/cardRules';
import { walletPlatform } from '@/banking/cards/wallet';
import { Events, useEventListener } from '@/core/events';
import { useCardsSelector } from '@/core/store/selectors';
import { ModalCardFace } from '@/features/cards/CardFace';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { WalletMark } from './WalletMark';

/**
 * Two listeners work together through isOwnChange. A successful addition sets the flag and reloads
 * just that card; the next data change is then swallowed instead of refreshing the cards a second
 * time.
 */
export const useWalletEvents = () => {
  const { t } = useTranslation();
  const { showResult } = useDialogs();
  const cards = useCardsSelector();
  // A ref, because the flag has to outlast renders and changing it need not cause one.
  const isOwnChange = useRef(false);

  useEventListener(Events.GOOGLE_WALLET_ACTION, ({ success, cardNumber }) => {
    if (!success) return;
    isOwnChange.current = true;
    reloadCard(cardNumber);
    // Looked up after the reload has been asked for: a card missing from the list costs the user
    // only the success message, not the update.
    const card = cards.find((other) => other.cardNumber === cardNumber);
    if (!card) return;
    void showResult({
      status: 'success',
      title: t('cardsView.wallet.addedSuccessfully.title', walletPlatform),
      picture: (
        <>
          <ModalCardFace card={card} />
          <WalletMark width={32} />
        </>
      ),
      details: t('cardsView.wallet.addedSuccessfully.details', {
        cardNumber: `****${getLastFourCardNumbers(card.cardNumber)}`,
      }),
    });
  });

  useEventListener(Events.GOOGLE_WALLET_DATA_CHANGE, () => {
    // The flag is cleared as it is used, so it covers a single data change and the one after that
    // refreshes the cards again.
    if (isOwnChange.current) {
      isOwnChange.current = false;
      return;
    }
    requestCardsRefresh();
  });
};
