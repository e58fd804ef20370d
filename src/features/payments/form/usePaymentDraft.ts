// The order that the form edits, with the bank's checks and the field errors.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  cutDescriptionForExternalBankIfNeeded,
  normalizeAccountNumber,
} from '@/banking/payments/orderValidation';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { directBank } from '@/core/graphql/bank';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import {
  type BeneficiaryBank,
  fastPaymentOptionIsAvailable,
  needsInternetBank,
  withAccountNumber,
} from './formRules';
import { referenceKeyOf, useBeneficiaryChecks } from './useBeneficiaryChecks';

export const usePaymentDraft = (initial: PaymentOrder) => {
  const { showErrorMessage } = useErrorMessages();
  const [order, setOrder] = useState(initial);
  // The state may be a render behind: a field reports its last change and its blur in one event.
  const latest = useRef(initial);
  /** The order with the account that its reference number was typed for: see `withAccountNumber`. */
  const settled = useRef(initial);
  const { check, bank, errors, refusedReference } = useBeneficiaryChecks(order);

  const getOrder = () => latest.current;
  const replace = (next: PaymentOrder) => {
    latest.current = next;
    setOrder(next);
  };
  const update = (changes: Partial<PaymentOrder>) => replace({ ...latest.current, ...changes });
  const changeReference = (beneficiaryReference: string) => {
    update({ beneficiaryReference });
    settled.current = latest.current;
  };
  const changeAccount = (accountNumber: string) => {
    // A rejected account number was a typing error, so the reference number stays.
    if (errors.beneficiaryAccount)
      settled.current = { ...latest.current, beneficiaryAccount: { accountNumber: '', currency: '' } };
    replace(withAccountNumber(latest.current, accountNumber, settled.current));
  };

  const offersUrgentPayment = fastPaymentOptionIsAvailable(order, bank);
  const dropUrgentPayment = (checked: BeneficiaryBank) => {
    const { isRTGS } = latest.current;
    if (isRTGS && !fastPaymentOptionIsAvailable(latest.current, checked)) update({ isRTGS: false });
  };
  const followBank = useEffectEvent(() => bank && dropUrgentPayment(bank));
  useEffect(() => {
    followBank();
  }, [offersUrgentPayment]);

  /** Has the bank check the account and the reference. Undefined when either has changed in the meantime. */
  const verify = async (bankOfAction = directBank) => {
    const { beneficiaryAccount } = latest.current;
    const accountNumber = normalizeAccountNumber(beneficiaryAccount.accountNumber);
    update({ beneficiaryAccount: { ...beneficiaryAccount, accountNumber } });
    const checked = latest.current;
    settled.current = checked;
    const result = await check(checked, bankOfAction);
    if (referenceKeyOf(latest.current) !== referenceKeyOf(checked) || result.failure?.kind === 'dropped')
      return;
    if (result.bank) dropUrgentPayment(result.bank);
    const { failure } = result;
    if (failure) showErrorMessage(failure.message ?? unlessUnknown(failure, undefined));
    else if (result.bank && !result.message)
      replace(cutDescriptionForExternalBankIfNeeded(result.bank.isInHouse ?? false, latest.current));
    // A refused reference number stops only the first press. After the second, the bank decides.
    const isNewRefusal = result.refusal && result.refusal !== refusedReference;
    return {
      isValid: !result.message && !isNewRefusal && !result.failure,
      isForeign: !result.failure && needsInternetBank(latest.current, result.bank),
      mayBeUrgent: fastPaymentOptionIsAvailable(latest.current, result.bank),
    };
  };

  return {
    order,
    getOrder,
    update,
    replace,
    changeAccount,
    changeReference,
    verify,
    bank,
    offersUrgentPayment,
    errors,
    refusedReference,
  };
};

export type PaymentDraft = ReturnType<typeof usePaymentDraft>;
