// A tab's scrolling pane of cards, with pull to refresh.
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { testID } from '@/core/testID';
import { Sizing } from '@/ui/theme/sizing';
import { type Reloadable, usePullToRefresh } from './usePullToRefresh';

interface Props {
  /**
   * Pulling calls its `refetch`, and the spinner goes once its `loading` is false.
   */
  query: Reloadable;
  automationId?: string;
  children: ReactNode;
}

/**
 * `usePullToRefresh` is a hook, though it is called within the JSX: it must run in each render, so
 * it can't move behind a condition.
 */
export const ScrollPane = ({ query, automationId, children }: Props) => (
  <ScrollView
    nestedScrollEnabled
    showsVerticalScrollIndicator={false}
    refreshControl={usePullToRefresh(query)}
    contentContainerStyle={styles.content}
    {...testID(automationId)}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: {
    gap: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.base,
    paddingBottom: Sizing.spacer.base,
  },
});
