/*
 * Shows a card's face with a panel under it that names the card's type or account, its holder and
 * whether it is virtual. The face is picked from the item's own layout, or worked out from the
 * card's class and the kind of customer when the card is virtual. The same component serves inside
 * a carousel and alone, and `isFocused` tells the two apart.
 */
import { StyleSheet, View } from 'react-native';
import { CardClass } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { ColorfulLabel } from '@/ui/text/ColorfulLabel';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { layoutOf } from './artwork';
import { CARD_WIDTH, CardItemBaseLayout } from './CardItemBaseLayout';

interface Props {
  item: Pick<Card, 'cardClass' | 'cardLayoutType' | 'cardDesign'>;
  isVirtual: boolean;
  /**
   * An empty name leaves its line out.
   */
  ownerName?: string;
  /**
   * When given, the heading speaks of the related account instead of the card type. The account's
   * name is shown, or its number if the name is empty or null.
   */
  account?: { accountName?: string | null; accountNumber: string };
  /** Set only in a carousel, whose items are all as tall. */
  isFocused?: boolean;
}

/** The preview of a card that is being ordered. Fits a carousel item of `CARD_CONTAINER_WIDTH`. */
export const CardCarouselItem = ({ item, isVirtual, ownerName, account, isFocused }: Props) => {
  const { t } = useTranslation();
  const isCompany = useIsCompany();
  // Animates the change of scale as an item gains or loses focus.
  const growing = useTransition(['transform'], 300);
  const isCredit = item.cardClass === CardClass.CREDIT;
  // The item's layout id is ignored for a virtual card. A private customer's virtual credit card
  // gets layout 40 this way, whatever `item.cardLayoutType` says.
  const layoutId = isVirtual ? layoutOf({ isCredit, isCompany, isVirtual }) : item.cardLayoutType;

  // `isFocused` has three meanings here. Undefined is a preview on its own: full scale, no
  // stretching. False shrinks the face to 0.94, and true keeps it at 1; both let the item grow to
  // the height of its row.
  return (
    <View style={[styles.preview, isFocused !== undefined && styles.item]}>
      <MotionView style={[growing, isFocused === false ? styles.neighbour : styles.focused]}>
        <CardItemBaseLayout layoutId={layoutId} cardDesign={item.cardDesign} />
      </MotionView>
      <Paper style={styles.info}>
        <View style={styles.texts}>
          <Text variant="L13Bold">
            {account
              ? t('cardsView.ordering.confirmation.relatedAccount')
              : t(`cardsView.ordering.types.${item.cardClass}.name`)}
          </Text>
          {ownerName ? <Text variant="L13">{ownerName}</Text> : null}
          {account ? <Text variant="L13">{account.accountName || account.accountNumber}</Text> : null}
        </View>
        {isVirtual ? (
          <View>
            <ColorfulLabel title={t('mainHeader.virtualCard')} />
          </View>
        ) : null}
      </Paper>
    </View>
  );
};

const styles = StyleSheet.create({
  preview: {
    width: CARD_WIDTH,
    alignSelf: 'center',
    gap: Sizing.spacer.base,
    paddingTop: Sizing.spacer.small,
  },
  item: { flexGrow: 1 },
  focused: { transform: [{ scale: 1 }] },
  neighbour: { transform: [{ scale: 0.94 }] },
  info: {
    flexGrow: 1,
    alignContent: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    padding: Sizing.spacer.base,
  },
  texts: { flexGrow: 1, flexShrink: 1 },
});
