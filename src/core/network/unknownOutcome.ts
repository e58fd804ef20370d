import { captureMessage } from '@/platform/errorReports';

type Change = { operation: string; requestId: string };

/** Leaves a trace of a change that may or may not have been made, by which the bank can find out. */
export const reportUnknownOutcome = ({ operation, requestId }: Change) =>
  captureMessage(`Unknown outcome of ${operation}`, 'error', {
    requestName: operation,
    XRequestID: requestId,
  });
