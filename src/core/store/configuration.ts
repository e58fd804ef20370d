// The store's copy of the configuration, for selectors.
import { type Configuration, DEFAULT_CONFIG } from '@/core/configuration/configuration';
import { createSlice, type SetAction } from './slice';

/**
 * Holds the configuration under one key, and UPDATE_CONFIGURATION replaces the whole object.
 */
type ConfigurationState = { configuration: Configuration };

/**
 * DEFAULT_CONFIG fills the field from the start, so a selector finds a configuration even before
 * the first update.
 */
const initialState: ConfigurationState = { configuration: DEFAULT_CONFIG };
const setters = { UPDATE_CONFIGURATION: 'configuration' } as const;
const { reducer, setter } = createSlice(initialState, setters);

export type ConfigurationAction = SetAction<ConfigurationState, typeof setters>;

export const updateConfiguration = setter('UPDATE_CONFIGURATION');

export { reducer as configurationReducer };
