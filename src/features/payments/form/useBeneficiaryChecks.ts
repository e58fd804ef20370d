// The bank's checks of an account and a reference. Results are kept by their input, so a late one can't be
// mistaken for that of a newer input.
import { useRef, useState } from 'react';
import { isDefinitelyNotIBAN } from '@/banking/payments/orderValidation';
import { validateBankData, validateReferenceNumber } from '@/banking/payments/paymentApi';
import type { Bank } from '@/core/graphql/bank';
import type { BankError } from '@/core/graphql/request';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { filterNullValues } from '@/core/values';
import { t } from '@/i18n/i18n';
import { type BeneficiaryBank, isDomesticReference } from './formRules';

/**
 * `message` is why the input is invalid; `failure` is why it couldn't be checked. `refusal` is why the bank's
 * check has refused a reference number. That check may be down, so only the bank's answer to the payment
 * itself is final.
 */
type Check = { message?: string; refusal?: string; failure?: BankError; bank?: BeneficiaryBank };

const checkAccount = async (bank: Bank, accountNumber: string): Promise<Check> => {
  const outcome = await validateBankData(bank, accountNumber);
  if (!outcome.ok) return { failure: outcome.error };
  const { isIBANCorrect, isIBANCheckDigitCorrect, bankData } = outcome.data;
  const isValid = isIBANCorrect && isIBANCheckDigitCorrect;
  return {
    bank: filterNullValues(bankData ?? {}),
    message: isValid ? undefined : t('formFieldValidation.beneficiaryAccountNumberNotCorrect'),
  };
};

const checkReference = async (
  bank: Bank,
  accountNumber: string,
  reference: string,
  account: Check,
): Promise<Check> => {
  if (account.bank?.isLocal && !isDomesticReference(reference))
    return { message: t('formFieldValidation.wrongFormat') };
  if (account.message) return {};
  const outcome = await validateReferenceNumber(bank, accountNumber, reference);
  if (outcome.ok) return {};
  const { kind, message } = outcome.error;
  return kind === 'refused' ? { refusal: reference && message } : { failure: outcome.error };
};

/** Runs a check once per key. One that didn't pass is run again. */
const useCachedCheck = () => {
  const [results, setResults] = useState<ReadonlyMap<string, Check>>(new Map());
  const requests = useRef(new Map<string, Promise<Check>>());

  const run = (key: string, check: () => Promise<Check>) => {
    const request =
      requests.current.get(key) ??
      check().then((result) => {
        if (result.failure || result.refusal || result.message) requests.current.delete(key);
        setResults((known) => new Map(known).set(key, result));
        return result;
      });
    requests.current.set(key, request);
    return request;
  };

  return { results, run };
};

export const referenceKeyOf = ({ beneficiaryAccount, beneficiaryReference }: PaymentOrder) =>
  `${beneficiaryAccount.accountNumber}/${beneficiaryReference}`;

export const useBeneficiaryChecks = (order: PaymentOrder) => {
  const accounts = useCachedCheck();
  const references = useCachedCheck();

  /** Joins the checks that are already running for this input. */
  const check = async (checked: PaymentOrder, bank: Bank): Promise<Check> => {
    const { accountNumber } = checked.beneficiaryAccount;
    if (isDefinitelyNotIBAN(accountNumber)) return {};
    const account = await accounts.run(accountNumber, () => checkAccount(bank, accountNumber));
    if (account.failure) return account;
    const reference = await references.run(referenceKeyOf(checked), () =>
      checkReference(bank, accountNumber, checked.beneficiaryReference, account),
    );
    return { ...reference, bank: account.bank, message: account.message ?? reference.message };
  };

  const account = accounts.results.get(order.beneficiaryAccount.accountNumber);
  const reference = references.results.get(referenceKeyOf(order));
  return {
    check,
    bank: account?.bank,
    errors: { beneficiaryAccount: account?.message, beneficiaryReference: reference?.message },
    refusedReference: reference?.refusal,
  };
};
