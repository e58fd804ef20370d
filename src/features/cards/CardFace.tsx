/*
 * Draws a card's picture from its stored record. The record decides the design, the digits and the
 * blocked or ended look, while the caller only sets the size and the display flags, which pass
 * through unchanged to the layout. The modal variant centres the same picture.
 */
import { StyleSheet, View } from 'react-native';
import { getLastFourCardNumbers, shouldShowCardNumbers } from '@/banking/cards/cardRules';
import { CardItemBaseLayout } from '@/banking/cards/face/CardItemBaseLayout';
import { CardStatus } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import { stageOf } from './cardStage';

interface Props {
  card: Card;
  width?: number;
  isFocused?: boolean;
  hasKilvaruActive?: boolean;
}

export const CardFace = ({ card, ...face }: Props) => (
  <CardItemBaseLayout
    layoutId={card.cardLayoutType}
    cardDesign={card.cardDesign}
    lastDigits={shouldShowCardNumbers(card) ? getLastFourCardNumbers(card.cardNumber) : undefined}
    blocked={card.cardState === CardStatus.CARD_BLOCKED}
    isEnded={stageOf(card) === 'ended'}
    {...face}
  />
);

/**
 * A tiny screen gets half the width: 108 instead of 216.
 */
export const ModalCardFace = ({ card }: { card: Card }) => (
  <View style={styles.inModal}>
    <CardFace card={card} width={IS_TINY ? 108 : 216} />
  </View>
);

const styles = StyleSheet.create({ inModal: { alignItems: 'center', paddingBottom: Sizing.spacer.medium } });
