// The virtual list that features use: rows on white cards, one card per section, under sticky titles.
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { uniqueKeys } from '@/core/values';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { type Block, LongList } from './LongList';
import { RowGuard } from './RowGuard';

/**
 * The section's key is the prefix of the key of each block made from it, so two sections of one
 * list need different keys.
 */
export interface RowSection<Row> {
  key: string;
  title?: string;
  /** Rendered before the rows, outside their card: a skeleton, a failure, an empty state. */
  notice?: ReactNode;
  rows: readonly Row[];
}

interface Props<Row> {
  sections: readonly RowSection<Row>[];
  /**
   * Called as a `map` callback, so it also receives the index and the array; a function with an
   * optional second parameter would pick up the index.
   */
  keyOf: (row: Row) => string;
  renderRow: (row: Row) => ReactNode;
  /** An estimate: rows are measured once they render. */
  rowHeight?: number;
  /** Scrolls with the list, before the first section. */
  header?: ReactNode;
  /** Scrolls with the list, after the last section. */
  footer?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  titleAutomationId?: string;
  refreshControl?: ComponentProps<typeof LongList>['refreshControl'];
}

/**
 * The heights given to the list for blocks that this component sizes itself: one for a title, one
 * for a notice of unknown content.
 */
const TITLE_HEIGHT = 44;
const NOTICE_HEIGHT = 140;

export const RowList = <Row,>({
  sections,
  keyOf,
  renderRow,
  rowHeight = 64,
  header,
  footer,
  contentStyle,
  titleAutomationId,
  refreshControl,
}: Props<Row>) => {
  const { backgroundChampDefault, backgroundWhiteDefault } = useTheme().colorThemeTokens;
  // The white background common to the rows. The rounding and the outer padding are added to the
  // first and the last row only, which makes separate blocks look like one card.
  const card = [styles.card, { backgroundColor: backgroundWhiteDefault }];

  const renderTitle = (title: string) => (
    <Text
      role="heading"
      aria-level={2}
      variant="P16Bold"
      style={[styles.title, { backgroundColor: backgroundChampDefault }]}
      {...testID(titleAutomationId)}
    >
      {title}
    </Text>
  );

  // Flattens a section into blocks, in drawing order. A section `a` with a title, no notice and
  // two rows keyed 1 and 2 gives `a/title`, two blocks under `a/row/`, then `a/end`. A single row
  // gets both the top and the bottom rounding. With no rows there is no card, but the closing
  // spacer still comes, so an empty section keeps its gap.
  const toBlocks = ({ key, title, notice, rows }: RowSection<Row>): Block[] => {
    // Made for the whole section at once and then read by index, so this array has to stay in the
    // order of `rows`.
    const rowKeys = uniqueKeys(rows.map(keyOf));
    return [
      ...(title
        ? [{ key: `${key}/title`, height: TITLE_HEIGHT, content: renderTitle(title), isSticky: true }]
        : []),
      ...(notice
        ? [
            {
              key: `${key}/notice`,
              height: NOTICE_HEIGHT,
              content: <View style={rows.length > 0 && styles.aboveRows}>{notice}</View>,
            },
          ]
        : []),
      ...rows.map((row, index) => ({
        key: `${key}/row/${rowKeys[index]}`,
        height: rowHeight,
        style: [card, index === 0 && styles.top, index === rows.length - 1 && styles.bottom],
        content: <RowGuard>{renderRow(row)}</RowGuard>,
      })),
      { key: `${key}/end`, height: Sizing.spacer.base, content: null, style: styles.end },
    ];
  };

  // The sections are joined into one flat array, built anew on each render; the keys are what ties
  // a block to the one before it.
  return (
    <LongList
      blocks={sections.flatMap(toBlocks)}
      header={header}
      footer={footer}
      contentContainerStyle={[styles.list, contentStyle]}
      refreshControl={refreshControl}
    />
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: Sizing.spacer.base, paddingBottom: Sizing.spacer.base },
  title: { paddingVertical: 10, paddingHorizontal: Sizing.spacer.small },
  aboveRows: { paddingBottom: Sizing.spacer.small },
  card: { paddingHorizontal: Sizing.spacer.base },
  top: {
    paddingTop: Sizing.spacer.small,
    borderTopLeftRadius: Sizing.borderRadius.base,
    borderTopRightRadius: Sizing.borderRadius.base,
  },
  bottom: {
    paddingBottom: Sizing.spacer.small,
    borderBottomLeftRadius: Sizing.borderRadius.base,
    borderBottomRightRadius: Sizing.borderRadius.base,
  },
  end: { height: Sizing.spacer.base },
});
