// Whether the screens of the digital saver are being scrolled.
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

type DigitalSaverState = { isScrollActive: boolean };

const initialState: DigitalSaverState = { isScrollActive: false };
const setters = { SET_SCROLL_STATE: 'isScrollActive' } as const;
const { reducer } = createSlice(initialState, setters);

export type DigitalSaverAction = SetAction<DigitalSaverState, typeof setters>;

/**
 * LOGOUT is answered here with the same state object and doesn't reach the slice's reducer, so
 * signing out leaves the flag as it was. Other actions pass through.
 */
export const digitalSaverReducer = (state = initialState, action: Action) =>
  action.type === 'LOGOUT' ? state : reducer(state, action);
