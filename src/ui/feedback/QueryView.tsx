// Renders a query's loading, empty, failed and offline states, and its content once there is any.
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { useIsOverdue } from '@/core/graphql/useIsOverdue';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import type { IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Sizing } from '@/ui/theme/sizing';
import { BulletListLoader } from './BulletListLoader';
import { LoadingFailed } from './LoadingFailed';
import { NoDataBlock } from './NoDataBlock';

interface Props<Value> {
  /** The result of `useBankQuery`, or the same four fields from the store. */
  query: BankQuery<Value>;
  /** Defaults to a card of three rows. `null` renders nothing while loading. */
  skeleton?: ReactNode;
  /** Without it, `children` also renders an empty result. */
  empty?: { icon: IconSource; title: string };
  /** Defaults to "is an empty array". */
  isEmpty?: (data: Value) => boolean;
  /** Applies to the default skeleton and the empty and failed states. The content is not wrapped. */
  style?: StyleProp<ViewStyle>;
  children: (data: Value) => ReactNode;
}

const isEmptyArray = (data: unknown) => Array.isArray(data) && data.length === 0;

export const ListSkeleton = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <Paper style={[styles.skeleton, style]}>
    <BulletListLoader />
    <BulletListLoader />
    <BulletListLoader />
  </Paper>
);

export const QueryView = <Value,>({
  query: { data, error, loading, refetch, isPartial },
  skeleton,
  empty,
  isEmpty = isEmptyArray,
  style,
  children,
}: Props<Value>) => {
  const { t } = useTranslation();
  const isOffline = useNetworkState().isConnected === false;
  const [retries, setRetries] = useState(0);
  // Covers loaders in the store, which have no deadline of their own.
  const isOverdue = useIsOverdue(loading, retries);
  const hasFailed = error !== undefined || isPartial || isOverdue || (loading && isOffline);

  const retry = () => {
    setRetries(retries + 1);
    refetch();
  };
  const failure = {
    onRetry: retry,
    message: isPartial && !error ? t('requestError.notAll') : error?.message,
  };

  if (data === undefined || (empty && isEmpty(data))) {
    if (hasFailed) return <LoadingFailed {...failure} style={style} />;
    if (data !== undefined && empty)
      return <NoDataBlock icon={empty.icon} title={empty.title} style={style} />;
    if (!loading) return null;
    return skeleton === undefined ? <ListSkeleton style={style} /> : skeleton;
  }
  return (
    <>
      {hasFailed ? <LoadingFailed {...failure} compact style={[styles.notice, style]} /> : null}
      {children(data)}
    </>
  );
};

const styles = StyleSheet.create({
  skeleton: { padding: Sizing.spacer.base },
  notice: { marginBottom: Sizing.spacer.small },
});
