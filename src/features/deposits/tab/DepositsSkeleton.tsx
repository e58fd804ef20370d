/*
 * Draws the placeholder of the saving tab while its list loads. It takes the same pages as the
 * loaded tab, and likewise draws chips only for more than one page. The real advertisements are
 * rendered too, but unseen, so that their actual height sets the room, with a blank sheet laid
 * behind them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { outOfReach } from '@/ui/accessibility/outOfReach';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { fw, Sizing } from '@/ui/theme/sizing';
import type { Page } from './tabRules';

interface Props {
  pages: Page[];
  /** What the tab will advertise. */
  advertisements: ReactNode;
}

/** Leaves room for the chips and the advertisements, so that they don't move the list. */
export const DepositsSkeleton = ({ pages, advertisements }: Props) => {
  return (
    <View style={styles.tab}>
      {pages.length > 1 ? (
        <View style={styles.chips}>
          {pages.map((page) => (
            <Paper key={page} style={styles.chip} />
          ))}
        </View>
      ) : null}
      <View {...outOfReach}>
        <Paper style={styles.advertisement} />
        <View style={styles.unseen}>{advertisements}</View>
      </View>
      <ListSkeleton style={styles.list} />
    </View>
  );
};

/**
 * The sheet is positioned absolutely and so adds no height of its own: it stretches to the size
 * that the unseen advertisements give the box, less a small gap at the bottom. Opacity hides them
 * while keeping their layout.
 */
const styles = StyleSheet.create({
  tab: { overflow: 'hidden', paddingTop: Sizing.spacer.macro, paddingHorizontal: Sizing.spacer.base },
  chips: { flexDirection: 'row', gap: Sizing.spacer.small, height: 54, paddingTop: 6 },
  chip: { width: fw(116), height: 34, borderRadius: Sizing.borderRadius.small },
  advertisement: { position: 'absolute', inset: 0, bottom: Sizing.spacer.small },
  /** They take the room that they will take. */
  unseen: { opacity: 0, pointerEvents: 'none' },
  list: { paddingTop: 56 },
});
