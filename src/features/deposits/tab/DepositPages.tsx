// The tab's pages side by side, under a strip of chips.
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Tab, TabRow } from '@/ui/buttons/Tab';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { SCREEN_HEIGHT, SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import type { Page } from './tabRules';

/**
 * One entry for each Page, looked up by the page's name. The action texts go to track as they
 * stand, so editing one changes what is reported.
 */
const chips = {
  list: {
    title: 'deposits.mySaving',
    automationId: AutomationIds.deposits.mySavingTab,
    action: 'My saving tab clicked',
  },
  pension: {
    title: 'deposits.pension',
    automationId: AutomationIds.deposits.pillarsTab,
    action: ' II and III pillar tab clicked',
  },
  comparison: {
    title: 'deposits.depositsCompare',
    automationId: AutomationIds.deposits.comparisonTab,
    action: 'Comparsion of deposits tab clicked',
  },
} as const;

interface Props {
  pages: Page[];
  /** Scrolls with the pages, above them. */
  header: ReactNode;
  /**
   * Called for each page that the carousel renders, not just the active one, so it must not count
   * on its page being in view.
   */
  renderPage: (page: Page) => ReactNode;
}

/**
 * Keeps the chips, the carousel and the vertical scroll in step. The active index is the one piece
 * of state; the three refs serve only to move the views.
 */
export const DepositPages = ({ pages, header, renderPage }: Props) => {
  const [activeIndex, setActiveIndex] = useState(0);
  const strip = useRef<ScrollViewInstance>(null);
  const scroller = useRef<ScrollViewInstance>(null);
  const carousel = useRef<CarouselHandle>(null);
  const { t } = useTranslation();

  // Handles both a press on a chip and a swipe of the carousel, so the two have the same effects
  // and are tracked alike.
  const select = (index: number) => {
    const page = pages[index];
    // Snapping the carousel below can report the same index back through onSnapToItem. The
    // comparison ends that round trip and keeps the change from being tracked twice. An index
    // without a page is ignored.
    if (!page || index === activeIndex) return;
    track(chips[page].action);
    setActiveIndex(index);
    carousel.current?.snapToItem(index);
    // The pages share one vertical scroll, so a position far down a long page could lie beyond the
    // end of a short one. The jump isn't animated, as the carousel is already moving.
    scroller.current?.scrollTo({ y: 0, animated: false });
    // Brings the chosen chip into view on a narrow screen. Of three chips, the last scrolls the
    // strip to its end, and the first two scroll it back to the start.
    if (index === pages.length - 1) strip.current?.scrollToEnd();
    else strip.current?.scrollTo({ x: 0 });
  };

  // A single page needs no chips. The header sits inside the vertical scroll but outside the
  // carousel, so it stays put when the pages are swiped.
  return (
    <>
      {pages.length > 1 ? (
        <TabRow ref={strip} contentContainerStyle={styles.strip}>
          {pages.map((page, index) => (
            <Tab
              key={page}
              title={t(chips[page].title)}
              tab={index}
              activeTab={activeIndex}
              onPress={select}
              automationId={chips[page].automationId}
              hasBgColorAnimation
            />
          ))}
        </TabRow>
      ) : null}
      <ScrollView ref={scroller} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {header}
        <Carousel
          ref={carousel}
          items={pages}
          keyOf={(page) => page}
          itemWidth={SCREEN_WIDTH}
          label={t('deposits.title')}
          onSnapToItem={select}
          renderItem={(page, index) => (
            <View style={[styles.page, index !== activeIndex && styles.beside]}>{renderPage(page)}</View>
          )}
        />
      </ScrollView>
    </>
  );
};

const styles = StyleSheet.create({
  strip: { paddingLeft: Sizing.spacer.base, paddingRight: Sizing.spacer.small },
  content: { paddingTop: Sizing.spacer.macro, paddingBottom: Sizing.spacer.base },
  page: { gap: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
  // Keeps a long page from leaving empty space under a short one.
  beside: { maxHeight: SCREEN_HEIGHT * 0.65, overflow: 'hidden' },
});
