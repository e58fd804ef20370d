// Reads and changes deposits. The changes return outcomes, and show nothing.

import { type CalendarDay, nowInModelFormat } from '@/core/dates';
import { CustomerType } from '@/core/enumerations';
import { Events, emitAndWait } from '@/core/events';
import { mutateBank, queryBank } from '@/core/graphql/request';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { Amount } from '@/core/money/amount';
import { updateBalance } from '@/core/store/profile';
import { getState } from '@/core/store/store';
import { toInputModifyDeposit, toInputTerminateDeposit } from './depositInputs';
import {
  CancellationType,
  type DepositAgreement,
  type DepositProfile,
  getFormattedDepositProfile,
  PAYMENT_TYPE,
} from './depositRecords';
import {
  CalculateDepositPayoutAmountDocument,
  CheckCustomerComplianceToOpenDepositDocument,
  GetDepositListV3Document,
  GetDepositProfileDocument,
  InitiateDepositActivationDocument,
  InitiateDepositDocument,
  InitiateDepositV2Document,
  type InputInitiateDeposit,
  ModifyDepositDocument,
  TerminateDepositDocument,
} from './deposits.generated';

/**
 * `reloadDeposits` emits this same event, so the hooks below that list it read again after a
 * change.
 */
const reloadOn = [Events.RETECH_DEPOSITS];

export const useGetDepositList = () =>
  useBankQuery(GetDepositListV3Document, { select: (data) => data.getDepositListV3, reloadOn });

/**
 * `skip` lets a caller mount the hook without asking the bank yet.
 */
export const useCheckCustomerComplianceToOpenDeposit = (skip = false) =>
  useBankQuery(CheckCustomerComplianceToOpenDepositDocument, {
    select: (data) => data.checkCustomerComplianceToOpenDeposit,
    reloadOn,
    cache: true,
    skip,
  });

/** The offers as they are now, outside React. */
export const readDepositOffers = () =>
  queryBank(CheckCustomerComplianceToOpenDepositDocument, {
    select: (data) => data.checkCustomerComplianceToOpenDeposit,
  });

/**
 * `id` may be undefined while the caller doesn't know it yet: the query is then skipped, so that
 * no request goes out without an id.
 */
export const useGetDepositProfile = (id: string | undefined) =>
  useBankQuery(GetDepositProfileDocument, {
    variables: { id },
    // The hook and `readDepositProfile` share this formatting, so records from either have the
    // same shape and can be passed on to `modifyDeposit`.
    select: (data) => getFormattedDepositProfile(data.getDepositProfile),
    reloadOn,
    cache: true,
    skip: !id,
  });

/** The record as it is now, outside React. */
export const readDepositProfile = (id: string) =>
  queryBank(GetDepositProfileDocument, {
    variables: { id },
    select: (data) => getFormattedDepositProfile(data.getDepositProfile),
  });

export const calculateDepositPayoutAmount = (id: string, payoutAmount: Amount, paymentType: PAYMENT_TYPE) => {
  // The two enumerations are separate and have to be mapped. Whatever isn't FAST is calculated as
  // SLOW, so a new payment type would need its own case here.
  const cancellationType = paymentType === PAYMENT_TYPE.FAST ? CancellationType.FAST : CancellationType.SLOW;
  return queryBank(CalculateDepositPayoutAmountDocument, {
    variables: { id, payoutAmount, cancellationType },
    select: (data) => data.calculateDepositPayoutAmount,
  });
};

/** For `useBankAction`. Also refreshes the account that money may have left or reached. */
export const reloadDeposits = (accountNumber?: string) => {
  const { accounts } = getState().profile.currentProfile;
  // Only the current profile's own accounts are searched. With a number that isn't among them, or
  // none at all, just the deposits are reloaded.
  const account = accounts.find((own) => own.accountNumber === accountNumber);
  // The balance isn't waited for: the promise that is returned covers the deposits' reload alone.
  if (account) updateBalance(account);
  return emitAndWait(Events.RETECH_DEPOSITS);
};

/** Resolves with the new deposit's id. */
export const initiateDeposit = (input: InputInitiateDeposit) =>
  mutateBank(InitiateDepositDocument, {
    variables: { initiateDeposit: input },
    // An empty or null id becomes undefined, so a caller can't take it for the id of a deposit.
    select: (data) => data.initiateDeposit || undefined,
    // The agreement exists but isn't in force yet. That takes `initiateDepositActivation`, which
    // is why the effect is 'prepared' and not 'made'.
    effectOf: () => 'prepared',
  });

/** Resolves with the new deposit's id and hash. */
export const initiateDepositV2 = (input: InputInitiateDeposit) =>
  mutateBank(InitiateDepositV2Document, {
    variables: { initiateDeposit: input },
    select: (data) => data.initiateDepositV2,
    // The answer is an object here, which would pass for a success even if it held no id, so the
    // id is checked separately.
    failureOf: ({ depositId }) => !depositId,
    effectOf: () => 'prepared',
  });

/**
 * What has to be kept between the two steps of opening: `initiateDepositV2` returns the id and the
 * hash, and `initiateDepositActivation` sends both back.
 */
export type CreatedDeposit = Pick<DepositAgreement, 'depositId' | 'immutableHash'>;

/**
 * Reads the store at each call, so the answer follows a switch of profile.
 */
const isCompany = () => getState().profile.currentProfile.customerType === CustomerType.COMPANY;

/**
 * Takes the second step of opening. A private person who starts today gets the effect 'made'; one
 * who starts tomorrow, or a company on any day, gets 'accepted'. The effect is worked out before
 * the request is sent, so a profile that is switched meanwhile doesn't change it.
 */
export const initiateDepositActivation = (
  { depositId: id, immutableHash }: CreatedDeposit,
  signatureContainerId?: string,
  { activationDate = nowInModelFormat() }: { activationDate?: CalendarDay } = {},
) => {
  // The money moves on the first day, and a company's perhaps only once another signatory has signed.
  const effect = activationDate > nowInModelFormat() || isCompany() ? 'accepted' : 'made';
  return mutateBank(InitiateDepositActivationDocument, {
    variables: { id, signatureContainerId, immutableHash, activationDate },
    select: (data) => data.initiateDepositActivation,
    effectOf: () => effect,
  });
};

/** Resolves with the agreement's new hash. */
export const modifyDeposit = (deposit: DepositProfile) =>
  mutateBank(ModifyDepositDocument, {
    variables: { modifyDeposit: toInputModifyDeposit(deposit) },
    // A missing or empty hash becomes undefined rather than being handed on as the agreement's new
    // one.
    select: (data) => data.modifyDeposit || undefined,
  });

export const terminateDeposit = (deposit: DepositProfile, type: CancellationType, reasonCode?: string) =>
  mutateBank(TerminateDepositDocument, {
    variables: { inputTerminateDeposit: toInputTerminateDeposit(deposit, type, reasonCode) },
    select: (data) => data.terminateDeposit,
  });
