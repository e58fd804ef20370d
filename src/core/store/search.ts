// The statement's search query, shared by the search field and the list.
import { createSlice, type SetAction } from './slice';

type SearchState = { searchQuery: string };

const initialState: SearchState = { searchQuery: '' };
const setters = { SET_QUERY: 'searchQuery' } as const;
const { reducer, setter } = createSlice(initialState, setters);

export type SearchAction = SetAction<SearchState, typeof setters>;

export const setSearchQuery = setter('SET_QUERY');

export { reducer as searchReducer };
