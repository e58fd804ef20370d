// Tells the application that its user has come to another screen.
import { useNavigationContainerRef } from '@react-navigation/native';
import { useRef } from 'react';
import { Events, emit } from '@/core/events';
import { restoreFocus } from '@/platform/focus';

/** Gives what the navigation container needs for it. */
export const useScreenChanges = () => {
  const ref = useNavigationContainerRef();
  const shownScreen = useRef<string>(undefined);

  const onChange = () => {
    const screen = ref.getCurrentRoute()?.key;
    if (screen === shownScreen.current) return;
    shownScreen.current = screen;
    emit(Events.SCREEN_CHANGED);
    restoreFocus();
  };

  return { ref, onReady: onChange, onStateChange: onChange };
};
