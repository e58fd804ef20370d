import type { BankChange } from '@/core/changes/change';
import type { ChangeOptions } from '@/core/graphql/bank';
import type { OwnVariables } from '@/core/graphql/request';
import { type ActionOptions, useAction } from './useAction';

type Options<Data, Variables, Value> = Omit<ChangeOptions<Data, Variables, Value>, 'variables'> &
  ActionOptions<[variables: OwnVariables<Variables>]>;

/** `useAction` for a single change: one run at a time, which never rejects and shows the bank's own reason. */
export const useChange = <Data, Variables, Value>(
  change: BankChange<Data, Variables>,
  options: Options<Data, Variables, Value>,
) =>
  useAction(
    (bank, variables: OwnVariables<Variables>) => bank.change(change, { ...options, variables }),
    options,
  );
