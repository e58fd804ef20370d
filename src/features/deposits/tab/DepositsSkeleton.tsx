import { StyleSheet, View } from 'react-native';
import { usePlacedCards } from '@/banking/marketing/ContentCardsBlock';
import { ContentCardPlacings } from '@/banking/marketing/contentCardRules';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { fw, Sizing } from '@/ui/theme/sizing';
import type { Page } from './tabRules';

interface Props {
  pages: Page[];
  /** The tab will advertise additional interest. */
  hasCampaign: boolean;
}

/** Leaves room for the chips and the advertisement, so that they don't push the list down. */
export const DepositsSkeleton = ({ pages, hasCampaign }: Props) => {
  const isAdvertising = usePlacedCards(ContentCardPlacings.DEPOSITS).length > 0 || hasCampaign;
  return (
    <View style={styles.tab}>
      {pages.length > 1 ? (
        <View style={styles.chips}>
          {pages.map((page) => (
            <Paper key={page} style={styles.chip} />
          ))}
        </View>
      ) : null}
      {isAdvertising ? <Paper style={styles.advertisement} /> : null}
      <ListSkeleton style={styles.list} />
    </View>
  );
};

const styles = StyleSheet.create({
  tab: { overflow: 'hidden', paddingTop: Sizing.spacer.macro, paddingHorizontal: Sizing.spacer.base },
  chips: { flexDirection: 'row', gap: Sizing.spacer.small, height: 54, paddingTop: 6 },
  chip: { width: fw(116), height: 34, borderRadius: Sizing.borderRadius.small },
  advertisement: { height: 176, marginBottom: 20 },
  list: { paddingTop: 56 },
});
