// Options shared by all stack navigators.

import type { NavigationAction, ParamListBase, Router, StackNavigationState } from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { TabParams } from '@/banking/navigation/routes';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { LoadingScreen } from './LoadingScreen';

/**
 * A record instead of a list, so that the compiler demands an entry for each tab in TabParams and
 * refuses other names.
 */
const tabs: Record<keyof TabParams, true> = {
  overviewTab: true,
  paymentsTab: true,
  cardsTab: true,
  loans: true,
  moreTab: true,
};

const isNavigation = (payload: object | undefined): payload is { name: string; params?: object } =>
  payload !== undefined && 'name' in payload;

/** Navigating to an open screen goes back to it. A tab can be navigated to from anywhere. */
const toOpenScreen = (routeNames: readonly string[], payload: { name: string; params?: object }) => {
  // Only a stack that holds Overview can wrap a tab. There, paymentsTab becomes Overview with
  // paymentsTab as its nested screen; in other stacks the payload keeps its name.
  const isTabElsewhere = Object.hasOwn(tabs, payload.name) && routeNames.includes('Overview');
  const screen = isTabElsewhere
    ? { name: 'Overview', params: { screen: payload.name, params: payload.params } }
    : payload;
  // The name and params of screen win, other fields of the payload survive. Without pop,
  // navigating would push a second copy of an open screen.
  return { ...payload, ...screen, pop: true };
};

const goingBackToOpenScreens = <
  State extends StackNavigationState<ParamListBase>,
  Action extends NavigationAction,
>(
  original: Router<State, Action>,
): Partial<Router<State, Action>> => ({
  // Rewrites the action and leaves the new state to the original router. Actions other than a
  // NAVIGATE with a name pass unchanged.
  getStateForAction: (state, action, options) => {
    const { type, payload } = action;
    const isOpening = type === 'NAVIGATE' && isNavigation(payload);
    const opening = isOpening ? { ...action, payload: toOpenScreen(state.routeNames, payload) } : action;
    return original.getStateForAction(state, opening, options);
  },
});

/**
 * Wraps screens one by one, so a screen that is still loading doesn't replace its neighbours.
 */
const screenLayout = ({ children }: { children: ReactNode }) => (
  <LazyBoundary fallback={<LoadingScreen />}>{children}</LazyBoundary>
);

export const stackDefaults = { UNSTABLE_router: goingBackToOpenScreens, screenLayout } as const;
