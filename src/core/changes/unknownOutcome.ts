import { captureMessage } from '@/platform/errorReports';

type Change = { operation: string; requestId: string };

/** Reports a change that may or may not have been made, with the id by which the bank can look it up. */
export const reportUnknownOutcome = ({ operation, requestId }: Change) =>
  captureMessage(`Unknown outcome of ${operation}`, 'error', {
    requestName: operation,
    XRequestID: requestId,
  });
