import { addLifeListener, isInFront } from './browserPhone/life';

export type ApplicationState = 'active' | 'background' | 'inactive';

export const currentState = (): ApplicationState => (isInFront() ? 'active' : 'background');

export const addListener = (listener: (state: ApplicationState) => void) =>
  addLifeListener(() => listener(currentState()));
