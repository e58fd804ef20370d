import { useState } from 'react';
import { RefreshControl } from 'react-native';
import type { BankQuery } from '@/core/graphql/useBankQuery';

export type Reloadable = Pick<BankQuery<unknown>, 'loading' | 'refetch'>;

/** A scroll view's `refreshControl`. It turns for as long as the reload that the pull has begun. */
export const usePullToRefresh = ({ loading, refetch }: Reloadable) => {
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !loading) setPulled(false);

  const refresh = () => {
    refetch();
    setPulled(true);
  };
  return <RefreshControl refreshing={isPulled} onRefresh={refresh} />;
};
