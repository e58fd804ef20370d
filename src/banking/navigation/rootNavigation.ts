import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { Destination } from './routes';

/** Navigation for code outside the screens: sheets, modals, and results that arrive after their screen has closed. */
export const rootNavigation = createNavigationContainerRef();

/**
 * Ends a flow: closes every screen above the tabs, so that going back can't reach a finished form, and opens the
 * given tabs and screens in order.
 */
export const finishFlow = (...destinations: Destination[]) => {
  if (!rootNavigation.isReady()) return;
  if (rootNavigation.getRootState()?.index) rootNavigation.dispatch(StackActions.popToTop());
  for (const { name, params } of destinations) rootNavigation.dispatch(CommonActions.navigate(name, params));
};
