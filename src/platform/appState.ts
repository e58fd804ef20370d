// Whether the application is in the foreground.
import { AppState } from 'react-native';

export type ApplicationState = 'active' | 'background' | 'inactive';

export const currentState = (): ApplicationState =>
  AppState.currentState === 'background' || AppState.currentState === 'inactive'
    ? AppState.currentState
    : 'active';

export const addListener = (listener: (state: ApplicationState) => void) =>
  AppState.addEventListener('change', () => listener(currentState()));

/** Whether what is rendered in the background can be seen there. On Android, it would flash at the return. */
export const showsInBackground = false;
