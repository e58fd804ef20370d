// Changes standing orders. The changes return outcomes and show nothing.

import {
  isActive,
  type RegularPaymentAgreement,
  toRegularPaymentAgreement,
} from '@/banking/standing/regularPayments';
import { GetRegularPaymentAgreementsDocument } from '@/banking/standing/regularPayments.generated';
import { refuseUnreadable } from '@/banking/unreadable';
import { withLatest } from '@/core/changes/withLatest';
import type { Bank, BankReader } from '@/core/graphql/bank';
import { deepEqual } from '@/core/values';
import type { SignRequest } from '@/features/signing/signSession';
import { createInitiateRegularPaymentAgreement as toInput } from './standingOrderForm';
import {
  confirmRegularPaymentAgreement,
  deleteRegularPaymentAgreement,
  initiateRegularPaymentAgreement,
  modifyRegularPaymentAgreement,
  recordOf,
  signRlpAgreement,
} from './standingOrders.changes';
import { CheckModifyRegularPaymentAgreementDocument } from './standingOrders.generated';

/** An order that was entered and never confirmed may be listed too, also without its state. */
const isConfirmed = ({ state }: { state: string | null }) => state === 'RLPAYMENT_ACTIVE';

/**
 * The calls built on this send the whole order, not a difference, so edits must be merged into it
 * beforehand.
 */
const variablesOf = (order: RegularPaymentAgreement) => ({ regularPaymentAgreement: toInput(order) });

/** Also the short name, but not the account's balance, which may have been reloaded since. */
export const hasSameTerms = (...orders: [RegularPaymentAgreement, RegularPaymentAgreement]) => {
  // The hash and the signature container are blanked on both sides, as they tell versions apart
  // and not terms: two orders with hashes `a` and `b` but the same input otherwise are equal.
  // Comparing the inputs leaves out whatever isn't sent to the bank.
  const [one, other] = orders.map((order) =>
    toInput({ ...order, immutableHash: '', signatureContainerId: '' }),
  );
  return deepEqual(one, other);
};

/**
 * Reads the full list and picks the order from it. An id that isn't listed gives `undefined`.
 */
const readOrder = (bank: BankReader, id: string) =>
  bank.query(GetRegularPaymentAgreementsDocument, {
    select: (data) => {
      const order = data.getRegularPaymentAgreements?.find(({ agreementId }) => agreementId === id);
      return order && toRegularPaymentAgreement(order);
    },
  });

/**
 * Asks by default for a confirmed order, as being listed proves too little. `deleteOrder` passes a
 * test of its own.
 */
export const isInForce = (bank: BankReader, id: string, isMeant = isConfirmed) =>
  bank.query(GetRegularPaymentAgreementsDocument, {
    // A list without a match gives `false`, a missing list `undefined`.
    select: (data) =>
      data.getRegularPaymentAgreements?.some((order) => order.agreementId === id && isMeant(order)),
  });

export const initiateOrder = async (bank: Bank, order: RegularPaymentAgreement) => {
  const initiated = await bank.change(initiateRegularPaymentAgreement, {
    variables: variablesOf(order),
    select: (data) => data.initiateRegularPaymentAgreement,
  });
  // The answer is converted with the entered order as the second argument. A failed outcome is
  // returned as it came, so the caller must look at `ok` before using the data as an order.
  return initiated.ok ? { ...initiated, data: toRegularPaymentAgreement(initiated.data, order) } : initiated;
};

/**
 * Sends the order in the same input form as the other calls, next to the sign request.
 */
export const startSigningOrder = (bank: Bank, order: RegularPaymentAgreement, signRequest: SignRequest) =>
  bank.change(signRlpAgreement, {
    variables: { signRequest, rlpAgreement: toInput(order) },
    select: (data) => data.signRlpAgreement,
  });

export const confirmOrder = (bank: Bank, order: RegularPaymentAgreement) =>
  bank.change(confirmRegularPaymentAgreement, {
    variables: variablesOf(order),
    select: (data) => data.confirmRegularPaymentAgreement,
    // Tells from the list whether the confirmation took effect. An entered but unconfirmed order
    // doesn't count, and a failed read answers `false`.
    findMade: async (reader) => {
      const found = await isInForce(reader, order.agreementId);
      return found.ok && found.data;
    },
  });

/** Waits for the user's earlier changes of the order, and changes what they have made of it. */
export const withLatestOrder = <Result>(
  bank: Bank,
  shown: RegularPaymentAgreement,
  change: (latest: RegularPaymentAgreement) => Promise<Result>,
) => {
  // The hash serves as the version of the order that the user was looking at.
  const { agreementId, immutableHash: version } = shown;
  const reload = () => readOrder(bank, agreementId);
  // `change` gets the latest order, not `shown`. If `refuseUnreadable` returns an outcome for it,
  // that is the result and `change` isn't called.
  return withLatest(
    bank,
    { record: recordOf(agreementId), shown, version, reload },
    async (latest) => refuseUnreadable(latest) ?? change(latest),
  );
};

/**
 * A query, so it goes through `bank.query` and needs no `findMade`. A falsy answer is turned into
 * `undefined`.
 */
export const checkChange = (bank: Bank, order: RegularPaymentAgreement) =>
  bank.query(CheckModifyRegularPaymentAgreementDocument, {
    variables: variablesOf(order),
    select: (data) => data.checkModifyRegularPaymentAgreement || undefined,
  });

export const changeOrder = (bank: Bank, order: RegularPaymentAgreement) =>
  bank.change(modifyRegularPaymentAgreement, {
    variables: variablesOf(order),
    select: (data) => data.modifyRegularPaymentAgreement,
    // The id proves nothing here, as the order existed before the change. Only a record with the
    // same terms as the order sent shows that the change was made.
    findMade: async (reader) => {
      const record = await readOrder(reader, order.agreementId);
      return record.ok && hasSameTerms(order, record.data);
    },
  });

/**
 * Goes through `withLatestOrder`, so the input sent is that of the latest order, including its
 * current hash.
 */
export const deleteOrder = (bank: Bank, shown: RegularPaymentAgreement) =>
  withLatestOrder(bank, shown, (order) =>
    bank.change(deleteRegularPaymentAgreement, {
      variables: variablesOf(order),
      select: (data) => data.deleteRegularPaymentAgreement,
      findMade: async (reader) => {
        // Uses `isActive` in place of the default test, so that what counts as still there is
        // decided by the shared rule for orders.
        const found = await isInForce(reader, order.agreementId, isActive);
        // Requires a successful read first: a failed one also has no order to show, but that
        // doesn't prove the deletion.
        return found.ok && !found.data;
      },
    }),
  );
