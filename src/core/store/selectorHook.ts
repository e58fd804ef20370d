import { createContext } from 'react';
import { createSelectorHook, type ReactReduxContextValue, type Subscription } from 'react-redux';
import type { Action, Store } from 'redux';

/**
 * React Redux's `useSelector`, bound to the store through its context's default value. The store is a singleton
 * that code outside React also uses, so no tree needs a `Provider`.
 */
export const createStoreSelectorHook = <State, StoreAction extends Action>(
  store: Store<State, StoreAction>,
) => {
  // The hook only subscribes; the rest of a subscription serves `Provider` and `connect`.
  const subscription = { addNestedSub: store.subscribe } as Subscription;
  const context = createContext<ReactReduxContextValue<State, StoreAction> | null>({
    store,
    subscription,
    stabilityCheck: 'once',
    identityFunctionCheck: 'once',
  });
  return createSelectorHook(context).withTypes<State>();
};
