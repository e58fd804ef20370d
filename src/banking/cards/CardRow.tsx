/*
 * Lays out one card as a row: a thumbnail, then the title with its tags above the holder's name,
 * then whatever the caller passes as children. The texts come from shared helpers, and the row
 * handles no presses itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { CardTags } from './CardTags';
import { cardTitle, holderNameOf } from './cardTexts';
import { CardBaseImage } from './face/CardBaseImage';

/** A card in a list: thumbnail, title and holder. `children` are rendered on the right. */
export const CardRow = ({ card, children }: { card: Card; children?: ReactNode }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <CardBaseImage id={card.cardLayoutType} cardDesign={card.cardDesign} width={48} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text variant="L14" testID="selectable-option-title">
            {cardTitle(card, t)}
          </Text>
          <CardTags card={card} />
        </View>
        <Text variant="L12" tone="secondary">
          {holderNameOf(card)}
        </Text>
      </View>
      {children}
    </View>
  );
};

/**
 * The texts ask for a width of 90 beside the thumbnail of 48 and grow into what is left. When the
 * thumbnail, the gap and those 90 don't fit on one line, `flexWrap` moves the texts down. Without
 * the basis, the width of the text itself would decide when to wrap.
 */
const styles = StyleSheet.create({
  // In a zoomed page the texts go below the thumbnail.
  row: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 90 },
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: Sizing.spacer.small },
});
