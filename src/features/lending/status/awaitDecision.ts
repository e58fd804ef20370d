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

/** Sends the application and polls for the decision, through failed requests. Aborting ends only the poll. */
export const awaitDecision = async (
  creditCardApplication: CreditCardApplication,
  signal: AbortSignal,
): Promise<Outcome<Decision>> => {
  const inserted = await mutateBank(InsertCreditCardApplicationDocument, {
    variables: { creditCardApplication },
    select: (data) => data.insertCreditCardApplication,
  });
  if (!inserted.ok || !isUndecided(inserted.data)) return inserted;
  while (true) {
    const status = await queryBank(GetCreditCardApplicationStatusDocument, {
      select: (data) => data.getCreditCardApplicationStatus,
      signal,
    });
    if (status.ok ? !isUndecided(status.data) : status.error.kind === 'dropped') return status;
    await pause(signal);
  }
};
