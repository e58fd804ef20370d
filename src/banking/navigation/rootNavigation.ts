import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { Destination } from './routes';

/** Navigation for code outside the screens: sheets, modals, and results that arrive after their screen has closed. */
export const rootNavigation = createNavigationContainerRef();

/** The tabs and the screens over them. Undefined while the application has no window. */
const getStack = () => (rootNavigation.isReady() ? rootNavigation.getRootState() : undefined);

/**
 * Closes the screen with this key under the one that has opened over it meanwhile, together with the screens that led
 * to it, so that what it has finished can't be done again. Nothing happens when the user has left it.
 */
export const closeCovered = (key: string, { keepsOrigin = false } = {}) => {
  const state = getStack();
  const place = state?.routes.findIndex((route) => route.key === key) ?? -1;
  if (!state || place < 1) return;
  const routes = [...state.routes.slice(0, keepsOrigin ? place : 1), ...state.routes.slice(place + 1)];
  rootNavigation.dispatch(CommonActions.reset({ ...state, routes, index: routes.length - 1 }));
};

/**
 * Whether the screen with this key has closed or, if it is a tab, isn't the one in front. What opens over another screen
 * only covers it.
 */
export const isElsewhere = (key: string | undefined) => {
  const state = getStack();
  const tabs = state?.routes[0]?.state;
  if (tabs?.routes.some((tab) => tab.key === key))
    return state?.index !== 0 || tabs.routes[tabs.index ?? 0]?.key !== key;
  return state !== undefined && !state.routes.some((route) => route.key === key);
};

/**
 * What a form around this place consists of: its modal, or its screen and the one that Back leads to. Nothing in a tab,
 * which never closes.
 */
export const findForm = (place: string | undefined): string[] => {
  const routes = getStack()?.routes ?? [];
  const index = routes.findIndex(({ key }) => key === place);
  if (index >= 0) return routes.slice(Math.max(index - 1, 1), index + 1).map(({ key }) => key);
  return place === undefined || routes[0]?.state?.routes.some(({ key }) => key === place) ? [] : [place];
};

/** Forgets what a link has asked of a tab that couldn't do it yet: it would be done for the next customer. */
export const forgetTabParams = () => {
  const state = getStack();
  const [home, ...others] = state?.routes ?? [];
  if (!state || !home?.state?.routes.some(({ params }) => params)) return;
  const routes = home.state.routes.map((tab) => ({ ...tab, params: undefined }));
  // Resets the whole stack: while a screen covers the tabs, they take no action of their own.
  const forgetful = { ...home, state: { ...home.state, routes } };
  rootNavigation.dispatch(CommonActions.reset({ ...state, routes: [forgetful, ...others] }));
};

/**
 * Ends a flow: closes every screen above the tabs, so that going back can't reach a finished form, and opens the
 * given tabs and screens in order.
 */
export const finishFlow = (...destinations: Destination[]) => {
  if (!rootNavigation.isReady()) return;
  if (rootNavigation.getRootState()?.index) rootNavigation.dispatch(StackActions.popToTop());
  for (const { name, params } of destinations) rootNavigation.dispatch(CommonActions.navigate(name, params));
};
