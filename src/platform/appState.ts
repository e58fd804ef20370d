// Whether the application is in front of the user.
import { AppState } from 'react-native';

export type ApplicationState = 'active' | 'background' | 'inactive';

export const currentState = (): ApplicationState =>
  AppState.currentState === 'background' || AppState.currentState === 'inactive'
    ? AppState.currentState
    : 'active';

/** Returns the subscription, whose `remove` ends it. */
export const addListener = (listener: (state: ApplicationState) => void) =>
  AppState.addEventListener('change', () => listener(currentState()));
