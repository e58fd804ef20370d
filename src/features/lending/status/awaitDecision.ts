import { isUndecided } from '@/banking/offers/offerRecords';
import { type Bank, directBank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import { applyForCreditCard } from '@/features/lending/application/application.changes';
import {
  type CreditCardApplication,
  GetCreditCardApplicationStatusDocument,
} from '@/features/lending/application/application.generated';

/** `caseStatus` is a `CaseStatus`, or NOT_FOUND, BO_ERROR or BO_EXCEPTION. */
export type Decision = { caseStatus: string | null; message: string | null };

const POLL_INTERVAL = 1000;

const pause = (signal: AbortSignal) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      signal.removeEventListener('abort', end);
      resolve();
    };
    const timer = setTimeout(end, POLL_INTERVAL);
    signal.addEventListener('abort', end);
  });

export const sendApplication = (
  bank: Bank,
  creditCardApplication: CreditCardApplication,
): Promise<Outcome<Decision>> =>
  bank.change(applyForCreditCard, {
    variables: { creditCardApplication },
    select: (data) => data.insertCreditCardApplication,
    effectOf: () => 'accepted',
  });

/** Polls for the decision, through failed requests. */
export const awaitDecision = async (signal: AbortSignal): Promise<Outcome<Decision>> => {
  while (true) {
    const status = await directBank.query(GetCreditCardApplicationStatusDocument, {
      select: (data) => data.getCreditCardApplicationStatus,
      signal,
    });
    if (status.ok ? !isUndecided(status.data) : status.error.kind === 'dropped') return status;
    await pause(signal);
  }
};
