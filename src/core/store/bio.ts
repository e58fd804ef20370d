// The phone's kind of biometric hardware. It belongs to the device, so signing out keeps it.
import { BiometricsType } from '@/core/enumerations';
import { createSlice, type SetAction } from './slice';
import type { Action } from './store';

type BioState = { bioType: BiometricsType };

const initialState: BioState = { bioType: BiometricsType.none };
const setters = { SET_BIO_TYPE: 'bioType' } as const;
const { reducer, setter } = createSlice(initialState, setters);

export type BioAction = SetAction<BioState, typeof setters>;

export const setBioType = setter('SET_BIO_TYPE');

export const bioReducer = (state = initialState, action: Action) =>
  action.type === 'LOGOUT' ? state : reducer(state, action);
