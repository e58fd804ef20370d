import { isUndecided } from '@/banking/offers/offerRecords';
import { directBank } from '@/core/graphql/bank';
import { GetCreditCardApplicationStatusDocument } from '@/features/lending/application/application.generated';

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

/** Polls for the decision, through failed requests. Undefined once nobody waits for it any more. */
export const awaitDecision = async (signal: AbortSignal): Promise<Decision | undefined> => {
  while (true) {
    const status = await directBank.query(GetCreditCardApplicationStatusDocument, {
      select: (data) => data.getCreditCardApplicationStatus,
      signal,
    });
    if (status.ok && !isUndecided(status.data)) return status.data;
    if (!status.ok && status.error.kind === 'dropped') return undefined;
    await pause(signal);
  }
};
