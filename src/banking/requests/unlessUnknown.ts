import type { BankError } from '@/core/graphql/request';
import { t } from '@/i18n/i18n';

/** Returns the failure text or, when the change may have been made, the "outcome unknown" text. */
export const unlessUnknown = <Text extends string | undefined>(error: BankError, failureText: Text) =>
  error.isOutcomeUnknown ? t('errors.outcomeUnknown') : failureText;
