// What the build leaves of a GraphQL document.
import type { Shape } from './normalize';

export interface BankDocument<Data, Variables> {
  __meta__: {
    /** Empty for an operation without one. */
    name: string;
    isMutation: boolean;
    /** The names of the variables that it declares. */
    variables: readonly string[];
    text: string;
    /** What `normalize` has to convert in the answer. Undefined if nothing. */
    shape?: Shape;
  };
  /** Never set: it tells the compiler the types of the response and the variables. */
  __types__?: (variables: Variables) => Data;
}
