// Whole responses by operation, variables and customer. Cleared by a profile switch and by a sign-out.
import { onAction } from '@/core/store/onAction';
import { getState } from '@/core/store/store';
import type { BankDocument } from './document';
import { selectCustomerNumber } from './request';

const responses = new Map<object, Map<string, unknown>>();

onAction((action) => {
  const isSwitch =
    action.type === 'SET_PROFILE' && action.payload.customerNumber !== selectCustomerNumber(getState());
  if (isSwitch || action.type === 'LOGOUT') responses.clear();
});

export const writeResult = <Data, Variables>(
  document: BankDocument<Data, Variables>,
  key: string,
  data: Data,
) => {
  responses.set(document, (responses.get(document) ?? new Map()).set(key, data));
};

/** The cast is sound: `writeResult` stores only a document's own data under it. */
export const readResult = <Data, Variables>(document: BankDocument<Data, Variables>, key: string) =>
  responses.get(document)?.get(key) as Data | undefined;
