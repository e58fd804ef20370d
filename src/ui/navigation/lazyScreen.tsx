import { type ComponentType, lazy, use } from 'react';
import { loadWithRetry } from '@/core/scripts';
import { IsAwaited, retryLazyBoundaries } from './LazyBoundary';

const createLazy = <Props extends object>(load: () => Promise<ComponentType<Props>>, isAwaited: boolean) => {
  let Loaded: ComponentType<Props> | undefined;
  const prefetch = async () => {
    Loaded ??= await loadWithRetry(load);
    return { default: Loaded };
  };
  const Suspending = lazy(() => {
    const loading = prefetch();
    void loading.then(retryLazyBoundaries);
    return loading;
  });

  /** Fixed by the first render: switching between the two would reset the component's state. */
  let Rendered: ComponentType<Props> | undefined;
  return Object.assign(
    (props: Props) => {
      const boundary = use(IsAwaited);
      if (!Loaded && isAwaited) boundary.current = true;
      Rendered ??= Loaded ?? Suspending;
      return <Rendered {...props} />;
    },
    { prefetch },
  );
};

/** A component whose code loads by `prefetch`, or else on its first render, inside a `LazyBoundary`. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  createLazy(load, true);

/** A `lazyScreen` that nobody waits for, such as a part that only loads data: a slow load isn't reported. */
export const lazyPart = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  createLazy(load, false);
