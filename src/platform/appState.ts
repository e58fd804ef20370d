// Whether the application is in the foreground.
import { AppState } from 'react-native';

export type ApplicationState = 'active' | 'background' | 'inactive';

export const currentState = (): ApplicationState =>
  AppState.currentState === 'background' || AppState.currentState === 'inactive'
    ? AppState.currentState
    : 'active';

export const addListener = (listener: (state: ApplicationState) => void) =>
  AppState.addEventListener('change', () => listener(currentState()));

/** Android shows what is rendered in the background for a moment at the return, and never before. */
export const showsInBackground = false;
