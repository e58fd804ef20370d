import { isUndecided } from '@/banking/offers/offerRecords';
import { mutateBank, type Outcome, queryBank } from '@/core/graphql/request';
import {
  type CreditCardApplication,
  GetCreditCardApplicationStatusDocument,
  InsertCreditCardApplicationDocument,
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

export const sendApplication = (creditCardApplication: CreditCardApplication): Promise<Outcome<Decision>> =>
  mutateBank(InsertCreditCardApplicationDocument, {
    variables: { creditCardApplication },
    select: (data) => data.insertCreditCardApplication,
    effectOf: () => 'accepted',
  });

/** Polls for the decision, through failed requests. */
export const awaitDecision = async (signal: AbortSignal): Promise<Outcome<Decision>> => {
  while (true) {
    const status = await queryBank(GetCreditCardApplicationStatusDocument, {
      select: (data) => data.getCreditCardApplicationStatus,
      signal,
    });
    if (status.ok ? !isUndecided(status.data) : status.error.kind === 'dropped') return status;
    await pause(signal);
  }
};
