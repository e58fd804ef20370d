// An Estonian mobile number: kept and sent with the country's prefix, shown and typed without it.

import { withoutBlanks } from '@/core/oneLine';
import type { Translate } from '@/i18n/keys';

const PREFIX = '+372';

/** The text shown in the field. The prefix is stripped from a pasted number too. */
export const withoutPrefix = (number: string) => withoutBlanks(number).replace(PREFIX, '');

export const withPrefix = (number: string) => PREFIX + withoutPrefix(number);

/** Validates a number without its prefix. A previously used number has a rule of its own. */
const isValidMobileNumber = (number: string, stored = '') =>
  number === stored ? /^\d{5,27}$/.test(number) : /^\d{3,17}$/.test(number);

/** What `useMissing` says of such a number. */
export const mobileNumberMistake = (number: string, stored: string, t: Translate) =>
  number === '' || (!isValidMobileNumber(number, stored) && t('phoneValidationError'));
