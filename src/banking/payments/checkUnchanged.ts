// Checks, before a payment is confirmed or paid again, that no other phone has changed, confirmed or cancelled it.
import { withFallback } from '@/banking/requests/unlessUnknown';
import { PaymentClass } from '@/banking/statements/transactionVocabulary';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { toOneLine } from '@/core/oneLine';
import { type InitiatedOrder, type PaymentOrder, setPaymentOrder } from '@/core/store/paymentOrder';
import { dispatch } from '@/core/store/store';
import { t } from '@/i18n/i18n';
import { pausePresses } from '@/ui/navigation/pressPause';
import { type ListedPayment, listKeyOf, readLists, toListedPayment } from './paymentLists';
import { GetJointPaymentItemsByReferenceDocument } from './paymentLists.generated';
import { hasSameTerms, movesSameMoney } from './paymentTerms';
import { reloadPayments } from './usePendingPayments';

const HAS_CHANGED = 'paymentConfirmForm.hasChanged';
const noLongerWaits = failure('refused', 'paymentConfirmForm.noLongerWaits');
const madeMeanwhile = failure('refused', 'paymentConfirmForm.madeMeanwhile');

/**
 * Fails when one of these payments has other terms at the bank, which then replace those on the screen, or
 * when the bank can't read all of it. A payment that is no longer listed doesn't fail: the result has it in
 * `gone`. `isAwaiting`: they are confirmed, and wait for their day.
 */
export const checkUnchanged = async <Order extends InitiatedOrder>(
  bank: Bank,
  shown: Order[],
  isAwaiting = false,
): Promise<Outcome<{ gone: Order[]; unconfirmed: ListedPayment[] }>> => {
  const outcome = await readLists(bank);
  if (!outcome.ok) return outcome;
  const { singles = [], joints = [], awaiting, hasAllAwaiting, hasAllUnconfirmed } = outcome.data;
  const unconfirmed = [...singles, ...joints];
  const listed = isAwaiting ? awaiting : unconfirmed;
  const hasAll = isAwaiting ? hasAllAwaiting : hasAllUnconfirmed;
  const keyOf = isAwaiting ? listKeyOf : ({ id }: InitiatedOrder) => id;
  const gone: Order[] = [];
  const changed: InitiatedOrder[] = [];
  for (const old of shown) {
    const current = listed?.find((other) => keyOf(other) === keyOf(old));
    // The bank couldn't read the whole payment, or the list that may hold it.
    if (current ? current.lacksTerms : !hasAll)
      return failure('refused', `${toOneLine(old.beneficiaryName) || old.id}: ${t('requestError.title')}`);
    if (!current) gone.push(old);
    else if (old.lacksTerms || !movesSameMoney(old, current)) changed.push({ ...old, ...current });
  }
  if (changed.length === 0) return { ok: true, data: { gone, unconfirmed } };
  for (const payment of changed) dispatch(setPaymentOrder(payment));
  await reloadPayments();
  pausePresses();
  return failure('refused', HAS_CHANGED);
};

/** The same for a payment that the bank will make by itself. Fails also if it has been made or cancelled. */
export const checkAwaitingUnchanged = async (bank: Bank, shown: ListedPayment): Promise<Outcome<unknown>> => {
  const current = await checkUnchanged(bank, [shown], true);
  return current.ok && current.data.gone.length > 0 ? madeMeanwhile : current;
};

/**
 * Call before a failed payment is paid again, or it could be paid twice: fails if it has been made or
 * cancelled meanwhile. `order` pays it, under its id. `tries`: earlier such orders, which got no answer.
 */
export const checkStillFailed = async (
  bank: Bank,
  order: PaymentOrder,
  tries: PaymentOrder[],
): Promise<Outcome<unknown>> => {
  const outcome = await readLists(bank);
  if (!outcome.ok) return outcome;
  const { failed = [], singles, isWhole } = outcome.data;
  const isListed = (other: ListedPayment) => listKeyOf(other) === listKeyOf({ ...order, id: order.id ?? '' });
  // An earlier try or another phone may have entered it. Then it waits, and the bank makes no second order.
  const isEntered = singles?.some((waiting) => [order, ...tries].some((one) => hasSameTerms(one, waiting)));
  if (isEntered || failed.some(isListed)) return outcome;
  // It may have failed as a part of a joint payment, whose parts aren't listed.
  for (const { id } of failed.filter(({ clazz }) => clazz === PaymentClass.JOINT)) {
    const parts = await bank.query(GetJointPaymentItemsByReferenceDocument, {
      variables: { id },
      select: (data) => data.getJointPaymentItemsByReference?.map(toListedPayment),
    });
    if (!parts.ok || parts.data.some(isListed)) return parts;
  }
  return isWhole ? madeMeanwhile : failure('refused');
};

/** Small payments need no signature until they add up to a limit. Then the next press has to ask for one. */
const showNeedOfSignature = (shown: InitiatedOrder[], unconfirmed: ListedPayment[]) => {
  for (const old of shown) {
    const state = unconfirmed.find(({ id }) => id === old.id)?.state;
    if (state?.PIN2Required && old.state?.PIN2Required === false)
      dispatch(setPaymentOrder({ ...old, state }));
  }
};

/**
 * Finds out why the bank has refused to confirm these payments. After a change on another phone, it may only
 * say "not signed": the user then sees the new terms. One that no longer waits may have been made by an earlier
 * try, so "failed" would be wrong.
 */
export const explainPaymentRefusal = async <Value>(
  bank: Bank,
  shown: InitiatedOrder[],
  outcome: Outcome<Value>,
): Promise<Outcome<Value>> => {
  if (outcome.ok || outcome.error.kind !== 'refused') return outcome;
  const refusal = withFallback(outcome, 'paymentConfirmForm.sign.failed');
  const current = await checkUnchanged(bank, shown);
  if (!current.ok) return current.error.message === HAS_CHANGED ? current : refusal;
  showNeedOfSignature(shown, current.data.unconfirmed);
  return current.data.gone.length > 0 && !outcome.error.message ? noLongerWaits : refusal;
};
