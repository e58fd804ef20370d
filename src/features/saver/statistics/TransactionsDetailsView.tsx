// A saver's statistics: a page for its balance, for each source of its money, and for what was paid out.
import { useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { formatMoney } from '@/core/money/amount';
import { track } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { Tab, TabRow } from '@/ui/buttons/Tab';
import { Carousel, type CarouselHandle } from '@/ui/carousel/Carousel';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { StatementPane } from './StatementPane';
import {
  type StatementRanges,
  useGetDigitalSaverAggregatedTrnxAmounts,
  useGetStatementRanges,
} from './statisticsQueries';
import { getTabs, type StatisticsTab } from './statisticsRules';

/**
 * All sources share one kind, so they are told apart by their contextCode; the other tabs need
 * only their kind.
 */
const keyOf = (tab: StatisticsTab) => (tab.kind === 'source' ? tab.contextCode : tab.kind);

/**
 * Only a source has a share to show: one with a percentage of 25 gets '25% ' in front of its
 * amount.
 */
const detailsOf = (tab: StatisticsTab) =>
  `${tab.kind === 'source' ? `${tab.percentage}% ` : ''}${formatMoney(tab.amount)}`;

/**
 * Keeps the tab strip and the carousel in step through one selected index, which also decides
 * which page renders its statement.
 */
const Pages = ({ tabs, statement }: { tabs: StatisticsTab[]; statement: StatementRanges }) => {
  const [selected, setSelected] = useState(0);
  // The strip offsets that centre each tab.
  const [offsets, setOffsets] = useState<Record<number, number>>({});
  const strip = useRef<ScrollViewInstance>(null);
  const carousel = useRef<CarouselHandle>(null);
  const { t } = useTranslation();

  // The common end of a press and a swipe. A tab that has not been measured yet has no offset, and
  // the strip then goes back to its start.
  const select = (index: number) => {
    setSelected(index);
    strip.current?.scrollTo({ x: offsets[index] ?? 0 });
  };

  // Only a press is tracked; a swipe goes straight to select. The carousel is moved here and not
  // in select, which is also called when the carousel itself has settled.
  const pressTab = (index: number) => {
    const subject = tabs[index]?.analytics;
    if (subject) track(`${subject} tab clicked`);
    carousel.current?.snapToItem(index);
    select(index);
  };

  // Each tab reports its layout separately, so the new offset is merged into the known ones
  // through the updater, or reports arriving together would overwrite each other. On a screen 400
  // wide, a tab 100 wide at 300 gets 300 - 150 = 150; one at 20 would get -130 and is held at 0.
  return (
    <>
      <TabRow ref={strip} contentContainerStyle={styles.strip}>
        {tabs.map((tab, index) => (
          <View
            key={keyOf(tab)}
            onLayout={({ nativeEvent: { layout } }) =>
              setOffsets((known) => ({
                ...known,
                [index]: Math.max(layout.x - (SCREEN_WIDTH - layout.width) / 2, 0),
              }))
            }
          >
            <Tab
              title={t(tab.title)}
              details={detailsOf(tab)}
              tab={index}
              activeTab={selected}
              onPress={pressTab}
            />
          </View>
        ))}
      </TabRow>
      <Carousel
        ref={carousel}
        items={tabs}
        keyOf={keyOf}
        itemWidth={SCREEN_WIDTH}
        label={t('digitalSaver.transactionsDetails.title')}
        onSnapToItem={select}
        renderItem={(tab, index) => (
          <StatementPane tabs={tabs} tab={tab} isSelected={index === selected} statement={statement} />
        )}
      />
    </>
  );
};

/**
 * The statement is fetched here, above the pages, so they share it and switching tabs keeps the
 * months already loaded. The pages wait for the totals, as the tabs are built from them.
 */
const Statistics = ({ id }: { id: string }) => {
  const totals = useGetDigitalSaverAggregatedTrnxAmounts(id);
  const statement = useGetStatementRanges(id);
  const { t } = useTranslation();
  return (
    <Screen title={t('digitalSaver.transactionsDetails.title')} scroll={false}>
      <QueryView query={totals} style={styles.notice}>
        {(data) => <Pages tabs={getTabs(data)} statement={statement} />}
      </QueryView>
    </Screen>
  );
};

/**
 * The key remounts everything when the id changes, so the selected tab and the measured offsets of
 * one saver are not carried over to another. A missing or empty id leads to moreTab.
 */
export const TransactionsDetailsView = ({
  route: { params },
}: ScreenProps<'DigitalSaverTransactionsDetails'>) =>
  params?.id ? <Statistics key={params.id} id={params.id} /> : <Redirect to="moreTab" />;

const styles = StyleSheet.create({
  strip: { paddingLeft: Sizing.spacer.base, paddingRight: Sizing.spacer.small },
  notice: { marginHorizontal: Sizing.spacer.base, marginTop: Sizing.spacer.small },
});
