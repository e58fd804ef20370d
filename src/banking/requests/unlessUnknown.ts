import type { BankError } from '@/core/graphql/request';
import { t } from '@/i18n/i18n';

/** The text of a failure, unless the change may have been made: then a text that says so. */
export const unlessUnknown = <Text extends string | undefined>(error: BankError, failureText: Text) =>
  error.isOutcomeUnknown ? t('errors.outcomeUnknown') : failureText;
