import type { BankError, Failure } from '@/core/graphql/request';
import { t, translateMessage } from '@/i18n/i18n';

/**
 * Returns the failure text, but "outcome unknown" for a change that may have been made: the user mustn't read
 * that it failed. Without a failure text, a missing answer reads "the bank is not responding".
 */
export const unlessUnknown = <Text extends string | undefined>(error: BankError, failureText: Text) => {
  if (error.kind === 'unknown') return t('errors.outcomeUnknown');
  return error.kind === 'network' ? (failureText ?? t('errors.noResponse')) : failureText;
};

/** Says what has failed and, on a line of its own, why, if the bank has said so. */
export const withReason = (text: string, reason?: string) =>
  reason ? `${text}\n${translateMessage(reason)}` : text;

/** Gives a failure its text, for an action whose steps fail with different ones. The bank's own reason stays. */
export const withFallback = ({ error }: Failure, failureText: string): Failure => ({
  ok: false,
  error: { ...error, message: error.message ?? unlessUnknown(error, failureText) },
});
