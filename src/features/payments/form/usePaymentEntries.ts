// What has been entered in the form: an order, with the bank's checks and the field errors.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { initPayment } from '@/banking/payments/orderModel';
import {
  cutDescriptionForExternalBankIfNeeded,
  normalizeAccountNumber,
} from '@/banking/payments/orderValidation';
import { useDocumentNumber } from '@/banking/payments/paymentApi';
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
  withAccountNumber,
  withName,
  withPicked,
} from './formRules';
import { referenceKeyOf, useBeneficiaryChecks } from './useBeneficiaryChecks';

/** In milliseconds. */
const LONGEST_OPTIONAL_CHECK = 10_000;

const usePaymentEntries = (initial: PaymentOrder, filledWith: PaymentOrder) => {
  const { showErrorMessage } = useErrorMessages();
  const [order, setOrder] = useState(initial);
  // The state may be a render behind: a field reports its last change and its blur in one event.
  const latest = useRef(initial);
  /** What the form was last filled with: whatever differs from it was typed. */
  const filled = useRef(filledWith);
  const { check, bank, errors, refusedReference } = useBeneficiaryChecks(order);

  const getOrder = () => latest.current;
  const replace = (next: PaymentOrder) => {
    latest.current = next;
    setOrder(next);
  };
  const update = (changes: Partial<PaymentOrder>) => replace({ ...latest.current, ...changes });
  const changeName = (name: string) => replace(withName(latest.current, name, filled.current));
  const changeAccount = (accountNumber: string) =>
    replace(withAccountNumber(latest.current, accountNumber, filled.current));
  const pick = (picked: PaymentOrder, { keepsTerms }: { keepsTerms: boolean }) => {
    const choice = { filled: filled.current, picked, keepsTerms };
    replace(withPicked(latest.current, choice));
    filled.current = withPicked(filled.current, choice);
  };
  /** Takes over what has changed in the record that the form was filled with, but for what the user has edited. */
  const follow = (before: PaymentOrder, after: PaymentOrder) => {
    const refresh = (edited: PaymentOrder) => ({ ...after, ...changedFields(before, edited) });
    filled.current = refresh(filled.current);
    replace(refresh(latest.current));
  };

  const offersUrgentPayment = fastPaymentOptionIsAvailable(order, bank);
  /** Not while the user types: a large amount begins as a small one. */
  const dropUnavailableUrgentPayment = (checked: BeneficiaryBank) => {
    const { isRTGS } = latest.current;
    if (isRTGS && !fastPaymentOptionIsAvailable(latest.current, checked)) update({ isRTGS: false });
  };

  /**
   * Has the bank check the account and the reference. Undefined when either has changed in the meantime.
   * `isOptional`, as always in Estonia: without the check, the bank itself refuses what is wrong.
   */
  const verify = async (bankOfAction = directBank, { isOptional = false } = {}) => {
    const { beneficiaryAccount } = latest.current;
    const accountNumber = normalizeAccountNumber(beneficiaryAccount.accountNumber);
    update({ beneficiaryAccount: { ...beneficiaryAccount, accountNumber } });
    const checked = latest.current;
    const mayFail = isOptional || isPaidInEstonia(checked);
    const checking = check(checked, bankOfAction);
    const result = await (mayFail
      ? Promise.race([checking, wait(LONGEST_OPTIONAL_CHECK).then((): Awaited<typeof checking> => ({}))])
      : checking);
    if (referenceKeyOf(latest.current) !== referenceKeyOf(checked) || result.failure?.kind === 'dropped')
      return;
    if (result.bank) dropUnavailableUrgentPayment(result.bank);
    const failure = mayFail ? undefined : result.failure;
    if (failure) showErrorMessage(failure.message ?? unlessUnknown(failure, undefined));
    else if (result.bank && !result.message)
      replace(cutDescriptionForExternalBankIfNeeded(result.bank.isInHouse ?? false, latest.current));
    // A refused reference number stops only the first press. After the second, the bank decides.
    const isNewRefusal = result.refusal && result.refusal !== refusedReference;
    return {
      isValid: !result.message && !isNewRefusal && !failure,
      isForeign: !result.failure && needsInternetBank(latest.current, result.bank),
      mayBeUrgent: fastPaymentOptionIsAvailable(latest.current, result.bank),
    };
  };

  return {
    order,
    getOrder,
    update,
    replace,
    changeName,
    changeAccount,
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
