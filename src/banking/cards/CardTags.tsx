// The tags that say that a card is virtual, or why it can't be used.
import { StyleSheet, View } from 'react-native';
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { ColorfulLabel, LabelSize } from '@/ui/text/ColorfulLabel';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { isVirtualCard } from './cardRules';
import { cardStateLabel } from './cardTexts';

/**
 * A virtual card that also has a state label gets both tags, the virtual one first.
 */
export const CardTags = ({ card }: { card: Card }) => {
  const { t } = useTranslation();
  const { textIconPrimary } = useTheme().colorThemeTokens;
  // Falsy when there is nothing to say about the card's state.
  const state = cardStateLabel(card, t);
  // Without this, a card with no tags would leave an empty view in the row, which still takes part
  // in the parent's layout and its column gap.
  if (!state && !isVirtualCard(card)) return null;
  return (
    <View style={styles.tags}>
      {isVirtualCard(card) ? (
        <ColorfulLabel title={t('mainHeader.virtualCard')} size={LabelSize.SMALL} />
      ) : null}
      {state ? <ColorfulLabel title={state} size={LabelSize.SMALL} color={textIconPrimary} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({ tags: { flexDirection: 'row', gap: Sizing.spacer.macro } });
