import { useRef } from 'react';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { Events, emit } from '@/core/events';
import { restoreFocus } from '@/platform/focus';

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

  return { ref: rootNavigation, onReady: onChange, onStateChange: onChange };
};
