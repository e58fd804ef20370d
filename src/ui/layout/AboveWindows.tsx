// On Android each modal is a window of its own, which covers everything outside it. A notice is therefore rendered
// by the topmost window's outlet, or in place while no window is open.

import { Fragment, type ReactNode, useId, useLayoutEffect, useSyncExternalStore } from 'react';
import { createListeners } from '@/core/listeners';

type Layers = { windows: string[]; notices: ReadonlyMap<string, ReactNode> };

let layers: Layers = { windows: [], notices: new Map() };
const { subscribe, notify } = createListeners();

const update = (changes: Partial<Layers>) => {
  layers = { ...layers, ...changes };
  notify();
};

const hasWindow = () => layers.windows.length > 0;

/** Keeps a notice visible while a modal window is open. */
export const AboveWindows = ({ children }: { children: ReactNode }) => {
  const id = useId();
  const isCovered = useSyncExternalStore(subscribe, hasWindow);

  useLayoutEffect(() => update({ notices: new Map(layers.notices).set(id, children) }), [id, children]);
  useLayoutEffect(
    () => () => update({ notices: new Map([...layers.notices].filter(([other]) => other !== id)) }),
    [id],
  );

  return isCovered ? null : children;
};

/** The last child of every modal window. */
export const AboveWindowsOutlet = () => {
  const id = useId();
  const { windows, notices } = useSyncExternalStore(subscribe, () => layers);

  useLayoutEffect(() => {
    update({ windows: [...layers.windows, id] });
    return () => update({ windows: layers.windows.filter((other) => other !== id) });
  }, [id]);

  if (windows.at(-1) !== id) return null;
  return [...notices].map(([key, notice]) => <Fragment key={key}>{notice}</Fragment>);
};
