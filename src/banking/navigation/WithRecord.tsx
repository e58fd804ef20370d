import { useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { Redirect } from './Redirect';
import type { Routes } from './routes';

interface Props<Value> {
  query: BankQuery<Value>;
  /** The screen's title while the record loads. */
  title: string;
  /** Where the screen's flow begins. It opens when the bank doesn't have the record (any more). */
  start: keyof Routes;
  children: (record: Value) => ReactNode;
}

/** Provides the record that a screen's route names, across reloads. */
export const WithRecord = <Value,>({ query, title, start, children }: Props<Value>) => {
  const { params } = useRoute();
  const [last, setLast] = useState({ params, data: query.data });
  // While the bank can't read the record again, the last one stays, and with it what the user has typed.
  const isUnread = query.isPartial && last.params === params;
  const data = query.data ?? (isUnread ? last.data : undefined);
  if (last.data !== data || last.params !== params) setLast({ params, data });
  if (data !== undefined) return children(data);
  const unread = query.isPartial && !query.loading ? { kind: 'refused' as const } : undefined;
  const error = query.error ?? unread;
  const isMissing = !query.loading && !error;
  return (
    <Screen title={title}>
      {isMissing ? <Redirect to={start} /> : <QueryView query={{ ...query, error }}>{() => null}</QueryView>}
    </Screen>
  );
};
