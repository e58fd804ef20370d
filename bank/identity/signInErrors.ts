// Sign-in errors, as the application's translation keys.
import type { PhoneAnswer } from './phones.ts';
import type { Method } from './tokens.ts';

export const errorPrefixes = {
  SMART_ID: 'authentication.smart_id',
  MOBILE_ID: 'authentication.mobile_id',
  BIO_KEY: 'authentication.biokey',
} as const;

/** The key for each outcome other than a confirmation. */
const errorNames: Record<Exclude<PhoneAnswer, 'confirm' | 'silence' | 'wrongCode'>, string> = {
  refuse: 'user_cancelled',
  noAnswer: 'timeout',
  unusableDocument: 'document_unusable',
  hashMismatch: 'signature_hash_mismatch',
  notDelivered: 'delivery_error',
  absent: 'phone_absent',
  simError: 'sim_error',
  unexpected: 'unexpected',
};

/**
 * Answers that only one method can give; an answer missing here fits any method.
 */
const onlyWith: Partial<Record<PhoneAnswer, Method>> = {
  unusableDocument: 'SMART_ID',
  notDelivered: 'MOBILE_ID',
  absent: 'MOBILE_ID',
  simError: 'MOBILE_ID',
};

export const errorCode = (method: Method, answer: keyof typeof errorNames | 'wrongCode') => {
  // This key has no method prefix and no entry in errorNames, so it must be handled before the
  // lookup.
  if (answer === 'wrongCode') return 'signingErrors.wrongCode';
  // An answer that belongs to another method is reported as unexpected: 'absent' with SMART_ID
  // gives 'authentication.smart_id.unexpected', with MOBILE_ID
  // 'authentication.mobile_id.phone_absent'.
  const fits = (onlyWith[answer] ?? method) === method;
  return `${errorPrefixes[method]}.${fits ? errorNames[answer] : 'unexpected'}`;
};
