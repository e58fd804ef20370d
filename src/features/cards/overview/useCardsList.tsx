// The list of all cards, for getting to one without swiping.
import { StyleSheet, View } from 'react-native';
import { CardRow } from '@/banking/cards/CardRow';
import { orderNewCard } from '@/banking/cards/cardEvents';
import { trackCardSelection } from '@/banking/cards/cardTexts';
import type { Card } from '@/core/store/cardRecords';
import { useCardsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  currentCard: Card | undefined;
  onSelect: (card: Card) => void;
}

/**
 * Puts the current card first and marks it as selected. With 2 cards and the second in focus, the
 * rows are second, first.
 */
const CardsListModalContent = ({ currentCard, onSelect }: Props) => {
  const { t } = useTranslation();
  // Compares numbers, not objects, because the store may hold a newer object for the same card,
  // which would then appear twice under one key. Without a current card nothing is filtered out
  // and no row is selected.
  const others = useCardsSelector().filter(({ cardNumber }) => cardNumber !== currentCard?.cardNumber);
  return (
    <View role="radiogroup" aria-label={t('cardsView.title')}>
      {(currentCard ? [currentCard, ...others] : others).map((card) => (
        <SelectableListItem
          key={card.cardNumber}
          id={card}
          title={<CardRow card={card} />}
          isSelected={card === currentCard}
          onSelected={onSelect}
        />
      ))}
    </View>
  );
};

/** Returns the function that opens the list. */
export const useCardsList = (onSelected: (cardNumber: string) => void) => {
  const { t } = useTranslation();
  const { showDialog, closeAllOpenModals } = useModalProvider();

  // Closes the list before it moves the focus. The card's number is also its key in the carousel,
  // so focusOn can take it as it is.
  const select = (card: Card) => {
    trackCardSelection(card);
    closeAllOpenModals();
    onSelected(card.cardNumber);
  };

  // The current card is fixed when the list opens, while the other rows follow the store. The
  // footer hands closeAllOpenModals to orderNewCard, so that ordering can close the list.
  return (currentCard: Card | undefined) =>
    void showDialog(() => <CardsListModalContent currentCard={currentCard} onSelect={select} />, {
      title: t('cardsView.title'),
      footer: (
        <SecondaryButton
          title={t('cardsView.actions.orderExtra')}
          handleClick={() => orderNewCard(closeAllOpenModals)}
          style={styles.button}
        />
      ),
    });
};

const styles = StyleSheet.create({
  button: { marginTop: Sizing.spacer.medium },
});
