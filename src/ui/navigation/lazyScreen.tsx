import { type ComponentType, lazy } from 'react';
import { loadWithRetry, reportIfOverdue } from '@/core/scripts';
import { retryLazyBoundaries } from './LazyBoundary';

/** A component whose code loads on its first render, inside a `LazyBoundary`. After `prefetch` it renders without suspending. */
export const lazyScreen = <Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  reportLoading = reportIfOverdue,
) => {
  let Loaded: ComponentType<Props> | undefined;
  const prefetch = async () => {
    Loaded ??= await loadWithRetry(load);
    return { default: Loaded };
  };
  const Suspending = lazy(() => {
    const loading = reportLoading(prefetch());
    void loading.then(retryLazyBoundaries);
    return loading;
  });

  /** Fixed by the first render: switching between the two would reset the component's state. */
  let Rendered: ComponentType<Props> | undefined;
  return Object.assign(
    (props: Props) => {
      Rendered ??= Loaded ?? Suspending;
      return <Rendered {...props} />;
    },
    { prefetch },
  );
};

/** A `lazyScreen` that nobody waits for, such as a part that only loads data: it may take its time unnoticed. */
export const lazyPart = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazyScreen(load, (loading) => loading);
