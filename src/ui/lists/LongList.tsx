// A virtual list: renders only the blocks near the viewport. Features use it through `RowList`.
// Not `FlatList` (or `SectionList`, on the same engine): it renders in batches, and in the browser a fast scroll
// through a statement had 26 late frames of 200 with it, against 1 with this list, which adds a few rows a frame.
import { type ReactElement, type ReactNode, useDeferredValue, useState } from 'react';
import {
  Keyboard,
  type RefreshControlProps,
  ScrollView,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { WINDOW_HEIGHT } from '@/ui/theme/sizing';

export type Block = {
  key: string;
  /** The estimated height. */
  height: number;
  content: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Stays at the top while the blocks after it pass underneath. */
  isSticky?: boolean;
};

/** The measured heights that differ from their estimates. */
type Heights = Readonly<Record<string, number>>;

const heightOf = ({ key, height }: Block, heights: Heights) => heights[key] ?? height;

/** The scroll distance between updates of the rendered range: small, so that each frame renders only a few blocks. */
const STEP = 64;
/** Overscan above and below the viewport, for fast scrolling. */
const OVERSCAN = 1.5 * WINDOW_HEIGHT;

/** The blocks to render at a scroll position, and the space that the others take. */
export const getWindow = (
  blocks: readonly Block[],
  heights: Heights,
  position: number,
  overscanBelow = OVERSCAN,
) => {
  const start = position - OVERSCAN;
  const end = position + WINDOW_HEIGHT + overscanBelow;
  const rendered: Block[] = [];
  let title: Block | undefined;
  let [before, after, top] = [0, 0, 0];
  for (const block of blocks) {
    const height = heightOf(block, heights);
    if (top + height <= start) {
      before += height;
      if (block.isSticky) title = block;
    } else if (top < end) rendered.push(block);
    else after += height;
    top += height;
  }
  if (!title) return { rendered, before, after };
  // The first visible rows' title stays sticky, however far above them it is.
  return { rendered: [title, ...rendered], before: before - heightOf(title, heights), after };
};

interface Props {
  blocks: readonly Block[];
  header?: ReactNode;
  footer?: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** See `usePullToRefresh`. */
  refreshControl?: ReactElement<RefreshControlProps>;
}

export const LongList = ({ blocks, header, footer, ...scrolling }: Props) => {
  const [steps, setSteps] = useState(0);
  const [heights, setHeights] = useState<Heights>({});
  // Scrolling adds a few blocks at a time. When many come at once, those below the screen wait for the next paint.
  const hasGrown = useDeferredValue(blocks.length, 0) < blocks.length;
  const { rendered, before, after } = getWindow(blocks, heights, steps * STEP, hasGrown ? STEP : OVERSCAN);

  const noteHeight = (block: Block, height: number) => {
    // Layout reports zero heights while another screen covers the list.
    if (height === 0) return;
    setHeights((known) => (heightOf(block, known) === height ? known : { ...known, [block.key]: height }));
  };

  return (
    <ScrollView
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      // Not `keyboardDismissMode`: in a browser a list that merely becomes taller would take the focus from its search.
      onScrollBeginDrag={Keyboard.dismiss}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => setSteps(Math.floor(Math.max(nativeEvent.contentOffset.y, 0) / STEP))}
      stickyHeaderIndices={rendered.flatMap(({ isSticky }, index) => (isSticky ? index + 1 : []))}
      {...scrolling}
    >
      <View style={{ paddingBottom: before }}>{header}</View>
      {rendered.map((block) => (
        <View
          key={block.key}
          style={block.style}
          onLayout={({ nativeEvent }) => noteHeight(block, nativeEvent.layout.height)}
        >
          {block.content}
        </View>
      ))}
      <View style={{ height: after }} />
      {footer}
    </ScrollView>
  );
};
