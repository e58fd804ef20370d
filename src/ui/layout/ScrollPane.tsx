// A tab's scrolling pane of cards, with pull to refresh.
import { type ReactNode, useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet } from 'react-native';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { testID } from '@/core/testID';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  query: Pick<BankQuery<unknown>, 'loading' | 'refetch'>;
  automationId?: string;
  children: ReactNode;
}

export const ScrollPane = ({ query, automationId, children }: Props) => {
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !query.loading) setPulled(false);

  const refresh = () => {
    query.refetch();
    setPulled(true);
  };

  return (
    <ScrollView
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      refreshControl={<RefreshControl refreshing={isPulled} onRefresh={refresh} />}
      contentContainerStyle={styles.content}
      {...testID(automationId)}
    >
      {children}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: {
    gap: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.base,
    paddingBottom: Sizing.spacer.base,
  },
});
