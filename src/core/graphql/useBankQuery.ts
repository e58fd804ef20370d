// Reads from the bank for as long as a component is mounted.
import { useEffect, useEffectEvent, useState } from 'react';
import { addEventListener, Events } from '@/core/events';
import { useSelector } from '@/core/store/store';
import { useLanguage } from '@/core/translator';
import { deepEqual } from '@/core/values';
import { backgroundBank } from './bank';
import type { BankDocument } from './document';
import {
  type BankError,
  type OwnVariables,
  type ResponseOptions,
  selectCustomerNumber,
  selectUsername,
  withIdentity,
} from './request';
import { readResult, writeResult } from './resultCache';
import { useIsOverdue } from './useIsOverdue';
import { useWhenLoaded } from './useWhenLoaded';

export interface BankQuery<Value> {
  /** The last good result for these variables: the same object until it changes, also after a reload or a failure. */
  data: Value | undefined;
  /** Also set after 15 seconds without a response that somebody waits for, while the retries continue. */
  error: BankError | undefined;
  /** True during reloads too, unless what is shown is only refreshed. Never true together with `error`. */
  loading: boolean;
  /** Reloads. Resolves once the reload has succeeded or failed, or has taken too long. */
  refetch: () => Promise<unknown>;
  /** The bank couldn't read all of it, so what `data` lacks may still exist. */
  isPartial?: boolean;
}

interface Options<Data, Variables, Value> extends Omit<ResponseOptions<Data, Value>, 'keepOnProfileSwitch'> {
  select: NonNullable<ResponseOptions<Data, Value>['select']>;
  variables?: NoInfer<OwnVariables<Variables>>;
  skip?: boolean;
  reloadOn?: readonly Events[];
  /** For what can't change or the bank counts as a try: it isn't reloaded when the user returns after a while. */
  once?: boolean;
  /** Starts from the result of an earlier mount while loading. A profile switch or a sign-out clears it. */
  cache?: boolean;
  /** Called with every result that is kept, for example to copy it into the store. */
  onData?: (data: NonNullable<Value>, isPartial: boolean) => void;
}

interface State<Value> {
  /** Identifies the operation, its variables and the customer. */
  key: string;
  skip: boolean;
  attempt: number;
  settled: boolean;
  /** The user has only returned. What is shown, errors too, stays until the answer has come. */
  isRefresh?: boolean;
  data?: Value;
  error?: BankError;
  isPartial?: boolean;
}

const OVERDUE: BankError = { kind: 'network' };

export const useBankQuery = <Data, Variables, Value>(
  document: BankDocument<Data, Variables>,
  options: Options<Data, Variables, Value>,
): BankQuery<NonNullable<Value>> => {
  type Result = NonNullable<Value>;
  const { skip = false, once = false, cache = false } = options;
  const reloadOn = [...(options.reloadOn ?? []), ...(once ? [] : [Events.RETURNED])];
  // The bank's texts come in this language, so a change of it reloads.
  const language = useLanguage();
  const username = useSelector(selectUsername);
  const currentNumber = useSelector(selectCustomerNumber);

  const profileCustomerNumber = options.customerNumber ?? currentNumber;
  const variables = withIdentity(document, options.variables, { username, profileCustomerNumber });
  const key = JSON.stringify([document.__meta__.name, variables, username, currentNumber]);
  const isWaitingForProfile = variables.profileCustomerNumber === '';

  const initialState = (): State<Result> => {
    const cached = cache ? readResult(document, key) : undefined;
    const data = cached === undefined ? undefined : options.select(cached);
    return { key, skip, attempt: 0, settled: false, data: data ?? undefined };
  };
  const [stored, setState] = useState(initialState);
  // Reset during the render, so that no frame shows data for other variables.
  let state = stored;
  if (stored.key !== key) state = initialState();
  else if (stored.skip !== skip)
    state = { ...stored, skip, settled: false, isRefresh: false, error: undefined };
  if (state !== stored) setState(state);

  const { attempt } = state;
  const isEmpty = state.data === undefined;

  const onData = useEffectEvent((data: Result, isPartial: boolean) => options.onData?.(data, isPartial));
  const load = useEffectEvent(async (signal: AbortSignal) => {
    // A tab renders before it is opened. Meanwhile another screen may have loaded the same.
    const cached = isEmpty ? initialState().data : undefined;
    if (cached !== undefined)
      setState((last) => (last.key === key && last.data === undefined ? { ...last, data: cached } : last));

    let whole: Data | undefined;
    const select: typeof options.select = (data, errors) => {
      // Only a whole answer is cached: from a partial one, what is missing would later pass for empty.
      if (!errors) whole = data;
      return options.select(data, errors);
    };
    const outcome = await backgroundBank.query(document, { allowPartial: true, ...options, select, signal });
    if (!outcome.ok && outcome.error.kind === 'dropped') return;
    setState((last) => {
      if (last.key !== key || last.attempt !== attempt) return last;
      if (!outcome.ok) return { ...last, error: outcome.error, settled: true };
      const data = deepEqual(last.data, outcome.data) ? last.data : outcome.data;
      return { ...last, data, error: undefined, settled: true, isPartial: !whole };
    });
    if (!outcome.ok) return;
    if (cache && whole) writeResult(document, key, whole);
    onData(outcome.data, !whole);
  });

  useEffect(() => {
    if (skip || isWaitingForProfile) return;
    const request = new AbortController();
    void load(request.signal);
    return () => request.abort();
  }, [language, key, attempt, skip, isWaitingForProfile]);

  const isPending = !skip && !state.settled;
  const isOverdue = useIsOverdue(isPending, `${attempt} ${key}`);
  const isAwaited = isPending && !isOverdue;
  const whenLoaded = useWhenLoaded(isAwaited, attempt);
  const reload = (event?: Events) => {
    setState((last) => {
      const isShown = last.data !== undefined && (last.settled || last.isRefresh);
      const isRefresh = event === Events.RETURNED && isShown;
      const error = isRefresh ? last.error : undefined;
      return { ...last, attempt: last.attempt + 1, settled: false, isRefresh, error };
    });
    return whenLoaded();
  };

  const eventNames = reloadOn.join();
  const subscribe = useEffectEvent(() =>
    reloadOn.map((event) => addEventListener(event, () => reload(event))),
  );
  useEffect(() => {
    const subscriptions = subscribe();
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [eventNames]);

  const error = isOverdue && !state.isRefresh ? OVERDUE : state.error;
  return {
    data: state.data,
    error,
    loading: isAwaited && !state.isRefresh,
    refetch: () => reload(),
    isPartial: state.isPartial,
  };
};
