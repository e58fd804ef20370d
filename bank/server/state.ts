/** What features keep about an object, by the function that has created it. */
export const statesOf = new WeakMap<object, Map<unknown, object>>();

/**
 * A feature's own data about a customer, person, account, card or the whole bank, created on first use:
 * `const loansOf = defineState((_: Customer): Loan[] => [])`. Keyed by the owner object, so two banks in one
 * process share nothing.
 */
export const defineState =
  <Owner extends object, State extends object>(create: (owner: Owner) => State) =>
  (owner: Owner) => {
    const states = statesOf.get(owner) ?? new Map<unknown, object>();
    statesOf.set(owner, states);
    const state = (states.get(create) ?? create(owner)) as State;
    states.set(create, state);
    return state;
  };
