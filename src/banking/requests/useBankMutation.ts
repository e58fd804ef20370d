import type { BankDocument } from '@/core/graphql/document';
import { mutateBank, type OwnVariables, type ResponseOptions } from '@/core/graphql/request';
import { type ActionOptions, useBankAction } from './useBankAction';

/**
 * Changes something at the bank: one run at a time, one outcome. `run` never rejects, shows a failure in the
 * bank's own words, and resolves even after the screen has closed.
 */
export const useBankMutation = <Data, Variables, Value>(
  document: BankDocument<Data, Variables>,
  options: ResponseOptions<Data, Value> & ActionOptions<[variables: OwnVariables<Variables>]>,
) =>
  useBankAction(
    (variables: OwnVariables<Variables>) => mutateBank(document, { ...options, variables }),
    options,
  );
