import type { ChangeOptions } from '@/core/graphql/bank';
import type { BankChange } from '@/core/graphql/change';
import type { OwnVariables } from '@/core/graphql/request';
import { type ActionOptions, useAction } from './useAction';

type Options<Data, Variables, Value> = Omit<ChangeOptions<Data, Variables, Value>, 'variables'> &
  ActionOptions<[variables: OwnVariables<Variables>]>;

/**
 * Changes something at the bank: one run at a time, one outcome. `run` never rejects, shows a failure in the
 * bank's own words, and resolves even after the screen has closed.
 */
export const useChange = <Data, Variables, Value>(
  change: BankChange<Data, Variables>,
  options: Options<Data, Variables, Value>,
) =>
  useAction(
    (bank, variables: OwnVariables<Variables>) => bank.change(change, { ...options, variables }),
    options,
  );
