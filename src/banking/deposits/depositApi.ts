// Reads and changes deposits. The changes return outcomes and show nothing; each one reloads what it affects.

import { type CalendarDay, nowInModelFormat } from '@/core/dates';
import { Events, emit } from '@/core/events';
import { mutateBank, type Outcome, queryBank, unknownOutcome } from '@/core/graphql/request';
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

const reloadOn = [Events.RETECH_DEPOSITS];

export const useGetDepositList = () =>
  useBankQuery(GetDepositListV3Document, { select: (data) => data.getDepositListV3, reloadOn });

export const useCheckCustomerComplianceToOpenDeposit = (skip = false) =>
  useBankQuery(CheckCustomerComplianceToOpenDepositDocument, {
    select: (data) => data.checkCustomerComplianceToOpenDeposit,
    reloadOn,
    skip,
  });

export const useGetDepositProfile = (id: string | undefined) =>
  useBankQuery(GetDepositProfileDocument, {
    variables: { id },
    select: (data) => getFormattedDepositProfile(data.getDepositProfile),
    reloadOn,
    skip: !id,
  });

export const calculateDepositPayoutAmount = (id: string, payoutAmount: Amount, paymentType: PAYMENT_TYPE) => {
  const cancellationType = paymentType === PAYMENT_TYPE.FAST ? CancellationType.FAST : CancellationType.SLOW;
  return queryBank(CalculateDepositPayoutAmountDocument, {
    variables: { id, payoutAmount, cancellationType },
    select: (data) => data.calculateDepositPayoutAmount,
  });
};

/** After a lost response the bank may have made the change: that reloads too, and is no plain failure. */
const thenReload = async <Value>(request: Promise<Outcome<Value>>, accountNumber?: string) => {
  const outcome = await request;
  if (!outcome.ok && !outcome.error.isOutcomeUnknown) return outcome;
  emit(Events.RETECH_DEPOSITS);
  const account = getState().profile.currentProfile.accounts.find(
    (own) => own.accountNumber === accountNumber,
  );
  if (account) updateBalance(account);
  return outcome.ok ? outcome : unknownOutcome('errors.outcomeUnknown');
};

/** Resolves with the new deposit's id. */
export const initiateDeposit = (input: InputInitiateDeposit) =>
  thenReload(
    mutateBank(InitiateDepositDocument, {
      variables: { initiateDeposit: input },
      select: (data) => data.initiateDeposit || undefined,
    }),
  );

/** Resolves with the new deposit's id and hash. */
export const initiateDepositV2 = (input: InputInitiateDeposit) =>
  thenReload(
    mutateBank(InitiateDepositV2Document, {
      variables: { initiateDeposit: input },
      select: (data) => data.initiateDepositV2,
      failureOf: ({ depositId }) => !depositId,
    }),
  );

export type CreatedDeposit = Pick<DepositAgreement, 'depositId' | 'immutableHash' | 'principalAccountNumber'>;

export const initiateDepositActivation = (
  agreement: CreatedDeposit,
  signatureContainerId?: string,
  { activationDate = nowInModelFormat() }: { activationDate?: CalendarDay } = {},
) => {
  const { depositId: id, immutableHash, principalAccountNumber } = agreement;
  const request = mutateBank(InitiateDepositActivationDocument, {
    variables: { id, signatureContainerId, immutableHash, activationDate },
    select: (data) => data.initiateDepositActivation,
  });
  return thenReload(request, principalAccountNumber);
};

/** Resolves with the agreement's new hash. */
export const modifyDeposit = (deposit: DepositProfile) =>
  thenReload(
    mutateBank(ModifyDepositDocument, {
      variables: { modifyDeposit: toInputModifyDeposit(deposit) },
      select: (data) => data.modifyDeposit || undefined,
    }),
  );

export const terminateDeposit = (deposit: DepositProfile, type: CancellationType, reasonCode?: string) => {
  const request = mutateBank(TerminateDepositDocument, {
    variables: { inputTerminateDeposit: toInputTerminateDeposit(deposit, type, reasonCode) },
    select: (data) => data.terminateDeposit,
  });
  return thenReload(request, deposit.depositAgreement.principalAccountNumber);
};
