/**
 * A feature's own data about a customer, person, account, card or the whole bank, created on first use:
 * `const loansOf = defineState((_: Customer): Loan[] => [])`. Keyed by the owner object, so two banks in one
 * process share nothing.
 */
export const defineState = <Owner extends object, State extends object>(create: (owner: Owner) => State) => {
  const states = new WeakMap<Owner, State>();
  return (owner: Owner): State => {
    const state = states.get(owner) ?? create(owner);
    states.set(owner, state);
    return state;
  };
};
