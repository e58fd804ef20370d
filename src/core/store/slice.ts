// A slice whose actions each replace one field.
import type { Action } from './store';

/** Maps each action type to the field that its payload replaces. */
type Setters<State> = { readonly [type: string]: keyof State };

/** The actions that a slice's setters take. */
export type SetAction<State, Types extends Setters<State>> = {
  [Type in keyof Types]: { type: Type; payload: State[Types[Type]] };
}[keyof Types];

interface SliceOptions<State> {
  /** What belongs to the selected customer: the whole slice (`true`) or the listed fields. */
  resetOnProfileSwitch?: true | readonly (keyof State)[];
}

const resetFields = <State>(state: State, initialState: State, fields: readonly (keyof State)[]) => {
  const next = { ...state };
  for (const field of fields) next[field] = initialState[field];
  return next;
};

export const createSlice = <State extends object, const Types extends Setters<State>>(
  initialState: State,
  setters: Types,
  { resetOnProfileSwitch }: SliceOptions<State> = {},
) => ({
  /** Signing out restores the initial state. */
  reducer: (state: State = initialState, action: Action): State => {
    if (action.type === 'LOGOUT') return initialState;
    if (action.type === 'PROFILE_SWITCHED' && resetOnProfileSwitch)
      return resetOnProfileSwitch === true
        ? initialState
        : resetFields(state, initialState, resetOnProfileSwitch);
    const member = Object.hasOwn(setters, action.type) ? setters[action.type] : undefined;
    if (member === undefined || !('payload' in action) || Object.is(state[member], action.payload))
      return state;
    return { ...state, [member]: action.payload };
  },

  /** Returns the action creator for a field. */
  setter:
    <Type extends keyof Types>(type: Type) =>
    (payload: State[Types[Type]]) => ({ type, payload }),
});
