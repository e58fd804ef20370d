// What has been entered in the form: an order, with the bank's checks and the field errors.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { initPayment } from '@/banking/payments/orderModel';
import {
  cutDescriptionForExternalBankIfNeeded,
  normalizeAccountNumber,
} from '@/banking/payments/orderValidation';
import { useDocumentNumber } from '@/banking/payments/paymentApi';
import type { TypedRecipient } from '@/banking/payments/typedRecipient';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { directBank } from '@/core/graphql/bank';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { getState } from '@/core/store/store';
import { changedFields } from '@/core/values';
import { wait } from '@/core/wait';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import {
  type BeneficiaryBank,
  fastPaymentOptionIsAvailable,
  hasUnsavedChanges,
  isPaidInEstonia,
  needsInternetBank,
} from './formRules';
import { withPicked, withTypedRecipient } from './orderRecipient';
import { referenceKeyOf, useBeneficiaryChecks } from './useBeneficiaryChecks';

/** In milliseconds. */
const LONGEST_OPTIONAL_CHECK = 10_000;

const usePaymentEntries = (initial: PaymentOrder, filledWith: PaymentOrder) => {
  const { showErrorMessage } = useErrorMessages();
  /** What is entered, and what the form was last filled with: whatever differs from it was typed. */
  const [records, setRecords] = useState({ order: initial, filled: filledWith });
  const { order, filled } = records;
  // The state may be a render behind: a field reports its last change and its blur in one event.
  const latest = useRef(records);
  const { check, bank, errors, refusedReference } = useBeneficiaryChecks(order);

  const getOrder = () => latest.current.order;
  const keep = (next: typeof records) => {
    latest.current = next;
    setRecords(next);
  };
  const replace = (next: PaymentOrder) => keep({ ...latest.current, order: next });
  const changeBoth = (change: (record: PaymentOrder) => PaymentOrder) =>
    keep({ order: change(latest.current.order), filled: change(latest.current.filled) });
  const update = (changes: Partial<PaymentOrder>) => replace({ ...getOrder(), ...changes });
  const typeRecipient = (typed: TypedRecipient) =>
    replace(withTypedRecipient(getOrder(), typed, latest.current.filled));
  const pick = (picked: PaymentOrder, { keepsTerms }: { keepsTerms: boolean }) => {
    const choice = { filled: latest.current.filled, picked, keepsTerms };
    changeBoth((record) => withPicked(record, choice));
  };
  /** Takes over what has changed in the record that the form was filled with, but for what the user has edited. */
  const follow = (before: PaymentOrder, after: PaymentOrder) =>
    changeBoth((record) => ({ ...after, ...changedFields(before, record) }));

  const offersUrgentPayment = fastPaymentOptionIsAvailable(order, bank);
  /** Not while the user types: a large amount begins as a small one. */
  const dropUnavailableUrgentPayment = (checked: BeneficiaryBank) => {
    const { isRTGS } = getOrder();
    if (isRTGS && !fastPaymentOptionIsAvailable(getOrder(), checked)) update({ isRTGS: false });
  };

  /**
   * Has the bank check the account and the reference. Undefined when either has changed in the meantime.
   * `isOptional`, as always in Estonia: without the check, the bank itself refuses what is wrong.
   */
  const verify = async (bankOfAction = directBank, { isOptional = false } = {}) => {
    const { beneficiaryAccount } = getOrder();
    const accountNumber = normalizeAccountNumber(beneficiaryAccount.accountNumber);
    update({ beneficiaryAccount: { ...beneficiaryAccount, accountNumber } });
    const checked = getOrder();
    const mayFail = isOptional || isPaidInEstonia(checked);
    const checking = check(checked, bankOfAction);
    const result = await (mayFail
      ? Promise.race([checking, wait(LONGEST_OPTIONAL_CHECK).then((): Awaited<typeof checking> => ({}))])
      : checking);
    if (referenceKeyOf(getOrder()) !== referenceKeyOf(checked) || result.failure?.kind === 'dropped') return;
    if (result.bank) dropUnavailableUrgentPayment(result.bank);
    const failure = mayFail ? undefined : result.failure;
    if (failure) showErrorMessage(failure.message ?? unlessUnknown(failure, undefined));
    else if (result.bank && !result.message)
      replace(cutDescriptionForExternalBankIfNeeded(result.bank.isInHouse ?? false, getOrder()));
    // A refused reference number stops only the first press. After the second, the bank decides.
    const isNewRefusal = result.refusal && result.refusal !== refusedReference;
    return {
      isValid: !result.message && !isNewRefusal && !failure,
      isForeign: !result.failure && needsInternetBank(getOrder(), result.bank),
      mayBeUrgent: fastPaymentOptionIsAvailable(getOrder(), result.bank),
    };
  };

  return {
    order,
    filled,
    getOrder,
    update,
    replace,
    typeRecipient,
    pick,
    follow,
    verify,
    bank,
    offersUrgentPayment,
    errors,
    refusedReference,
  };
};

export type PaymentEntries = ReturnType<typeof usePaymentEntries>;

type Start = Omit<Parameters<typeof initPayment>[0], 'accounts' | 'currentAccount'>;

export const startOrder = (start: Start) => {
  const { currentProfile, currentAccount } = getState().profile;
  return initPayment({ ...start, accounts: currentProfile.accounts, currentAccount });
};

/**
 * The entries that the form starts with, and the payment number that the bank gives it. `version` is that of
 * the record that the form changes. When another phone has changed the record, they take over what the
 * user hasn't edited. Without `filledWith`, they count as filled with what they start from.
 */
export const useStartedEntries = (start: Start, version?: unknown, filledWith?: PaymentOrder) => {
  const [started, setStarted] = useState(() => ({ initial: startOrder(start), version }));
  const { initial } = started;
  const entries = usePaymentEntries(initial, filledWith ?? initial);
  const documentNumber = useDocumentNumber();

  const onDocumentNumber = useEffectEvent((number: string) => {
    // "Pay" may have fetched a number already. Another would pass for an edit, and no confirmation would open.
    if (!entries.getOrder().documentNumber) entries.update({ documentNumber: number });
  });
  useEffect(() => {
    if (documentNumber.data) onDocumentNumber(documentNumber.data);
  }, [documentNumber.data]);

  const follow = useEffectEvent(() => {
    const current = startOrder(start);
    entries.follow(initial, current);
    setStarted({ initial: current, version });
  });
  const isOutdated = version !== started.version;
  useEffect(() => {
    if (isOutdated) follow();
  }, [isOutdated]);

  const givenNumber = initial.documentNumber || documentNumber.data || '';
  return {
    entries,
    initial,
    hasChanges:
      hasUnsavedChanges(entries.order, initial) ||
      (entries.order.documentNumber || givenNumber) !== givenNumber,
    documentNumber,
  };
};

export type StartedEntries = ReturnType<typeof useStartedEntries>;
