import { useRef } from 'react';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { Events, emit } from '@/core/events';
import { restoreFocus } from '@/platform/focus';

/** Android may open the window anew before the old one has ended, which must not take the new one's navigation along. */
const register = (container: typeof rootNavigation.current) => {
  rootNavigation.current = container;
  return () => {
    if (rootNavigation.current === container) rootNavigation.current = null;
  };
};

/** Reports screen changes to the rest of the application. Returns props for the navigation container. */
export const useScreenChanges = () => {
  const shownScreen = useRef<string>(undefined);

  const onChange = () => {
    const screen = rootNavigation.getCurrentRoute()?.key;
    if (screen === shownScreen.current) return;
    shownScreen.current = screen;
    emit(Events.SCREEN_CHANGED);
    restoreFocus();
  };

  return { ref: register, onReady: onChange, onStateChange: onChange };
};
