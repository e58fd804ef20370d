// Screens whose code is fetched apart from the rest.
import { type ComponentType, lazy } from 'react';
import { log } from '@/core/values';

const RETRY_DELAY = 2000;

/** A browser that has lost its connection fetches the screen as soon as it can. */
const loadWithRetry = async <Screen,>(load: () => Promise<Screen>): Promise<Screen> => {
  try {
    return await load();
  } catch (error) {
    log(error);
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    return loadWithRetry(load);
  }
};

/** A screen that is fetched when it is first opened, or by its `prefetch` before that: then it is there at once. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  let Fetched: ComponentType<Props> | undefined;
  const prefetch = async () => {
    Fetched ??= await loadWithRetry(load);
    return { default: Fetched };
  };
  const Awaited = lazy(prefetch);

  /** The first of the two to be drawn. The other one would lose what the user has done on it. */
  let Drawn: ComponentType<Props> | undefined;
  return Object.assign(
    (props: Props) => {
      Drawn ??= Fetched ?? Awaited;
      return <Drawn {...props} />;
    },
    { prefetch },
  );
};
