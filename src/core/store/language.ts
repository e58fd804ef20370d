// The language of the interface. It belongs to the device, so signing out keeps it.
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

type LanguageState = { lang: string };

const initialState: LanguageState = { lang: 'et' };
const setters = { CHANGE_LANGUAGE: 'lang' } as const;
const { reducer, setter } = createSlice(initialState, setters);

export type LanguageAction = SetAction<LanguageState, typeof setters>;

export const changeLanguage = setter('CHANGE_LANGUAGE');

export const languageReducer = (state = initialState, action: Action) =>
  action.type === 'LOGOUT' ? state : reducer(state, action);
