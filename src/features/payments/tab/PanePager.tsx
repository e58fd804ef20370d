// The chips and the panes that they choose. A pane loads when it is first chosen.

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Tab, TabRow } from '@/ui/buttons/Tab';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { useOnShown } from '@/ui/carousel/snapping';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { panes } from './panes';

/** Less than a chip's width, so that both neighbours of the chosen chip show. */
const CHIP_STEP = 70;

interface Props {
  activePane: number;
  onSelect: (pane: number) => void;
}

export const PanePager = ({ activePane, onSelect }: Props) => {
  const { t } = useTranslation();
  const chips = useRef<ScrollViewInstance>(null);
  const pager = useRef<CarouselHandle>(null);
  // Kept from the first render. Later changes reach the carousel through `snapToItem`, not through
  // a changed `firstItem`.
  const [firstPane] = useState(activePane);
  const [visited, setVisited] = useState([activePane]);
  // Set during the render, so React renders again at once with the new pane included; the check
  // keeps this from looping. Nothing is taken out of the list, so a pane once visited doesn't fall
  // back to its skeleton.
  if (!visited.includes(activePane)) setVisited([...visited, activePane]);

  // Pane 2 puts the row at x = 140. The last chip goes to the end of the row instead, whatever the
  // widths of the chips add up to.
  const showChip = (animated: boolean) => {
    if (activePane < panes.length - 1) chips.current?.scrollTo({ x: activePane * CHIP_STEP, animated });
    else chips.current?.scrollToEnd({ animated });
  };
  useOnShown(chips, () => showChip(false));

  /** Where the chips and the panes stand. */
  const settledPane = useRef(0);
  // The ref starts at 0, so mounting on pane 0 moves nothing, while mounting on pane 2 snaps the
  // carousel and scrolls the chips to 140.
  const follow = useEffectEvent(() => {
    if (activePane === settledPane.current) return;
    settledPane.current = activePane;
    pager.current?.snapToItem(activePane);
    showChip(true);
  });
  // Chip presses, swipes and moves made by the parent all arrive as a new `activePane`, so this
  // one effect serves them all.
  useEffect(() => follow(), [activePane]);

  const skeleton = <ListSkeleton style={styles.skeleton} />;
  return (
    <>
      <TabRow ref={chips} contentContainerStyle={styles.chips}>
        {panes.map(({ title, automationId }, index) => (
          <Tab
            key={title}
            title={t(title)}
            tab={index}
            activeTab={activePane}
            onPress={onSelect}
            automationId={automationId}
          />
        ))}
      </TabRow>
      <Carousel
        ref={pager}
        items={panes}
        keyOf={({ title }) => title}
        itemWidth={SCREEN_WIDTH}
        firstItem={firstPane}
        onSnapToItem={onSelect}
        label={t('paymentsView.title')}
        renderItem={({ Pane }, index) => (
          <View style={styles.pane}>
            <LazyBoundary fallback={skeleton}>{visited.includes(index) ? <Pane /> : skeleton}</LazyBoundary>
          </View>
        )}
      />
    </>
  );
};

const styles = StyleSheet.create({
  chips: { paddingLeft: Sizing.spacer.base, paddingRight: Sizing.spacer.small },
  pane: { flex: 1 },
  skeleton: { marginHorizontal: Sizing.spacer.base },
});
