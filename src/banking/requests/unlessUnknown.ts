import type { BankError, Failure } from '@/core/graphql/request';
import { t } from '@/i18n/i18n';

/** Returns the failure text or, when the change may have been made, the "outcome unknown" text. */
export const unlessUnknown = <Text extends string | undefined>(error: BankError, failureText: Text) =>
  error.isOutcomeUnknown ? t('errors.outcomeUnknown') : failureText;

/** Gives a failure its text, for an action whose steps fail with different ones. The bank's own reason stays. */
export const withFallback = ({ error }: Failure, failureText: string): Failure => ({
  ok: false,
  error: { ...error, message: error.message ?? unlessUnknown(error, failureText) },
});
