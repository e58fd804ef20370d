// People whose sign-in always fails, each in another way. Smart-ID takes the personal code alone, Mobile-ID the code
// and the phone number.
import type { PhoneAnswer } from '../identity/phones.ts';

/**
 * Ties made-up sign-in identities to the way their phone answers. Each entry pairs a personal code
 * and a phone number with one PhoneAnswer, so the same failure can be found by either way of
 * signing in, and about says in words what happens.
 */
type Refusal = { personalCode: string; phoneNumber: string; answer: PhoneAnswer; about: string };

/**
 * Codes, numbers and answers each occur once, so a lookup by code or by phone finds a single
 * entry: 39001010022 gives wrongCode. Keep new entries distinct from these, or one of them would
 * hide the other.
 */
export const refusals: readonly Refusal[] = [
  {
    personalCode: '39001010011',
    phoneNumber: '+37255509001',
    answer: 'refuse',
    about: 'refuses on the phone',
  },
  {
    personalCode: '39001010022',
    phoneNumber: '+37255509002',
    answer: 'wrongCode',
    about: 'picks a wrong control code',
  },
  {
    personalCode: '39001010033',
    phoneNumber: '+37255509003',
    answer: 'noAnswer',
    about: 'does not answer in time',
  },
  {
    personalCode: '39001010055',
    phoneNumber: '+37255509005',
    answer: 'unusableDocument',
    about: 'has no valid Smart-ID',
  },
  {
    personalCode: '39001010066',
    phoneNumber: '+37255509006',
    answer: 'hashMismatch',
    about: 'gives a wrong signature',
  },
  {
    personalCode: '39001010088',
    phoneNumber: '+37255509008',
    answer: 'notDelivered',
    about: "can't be reached (Mobile-ID)",
  },
  {
    personalCode: '39001010099',
    phoneNumber: '+37255509009',
    answer: 'absent',
    about: 'has switched the phone off (Mobile-ID)',
  },
  {
    personalCode: '39001010109',
    phoneNumber: '+37255509010',
    answer: 'simError',
    about: 'has a faulty SIM card (Mobile-ID)',
  },
  {
    personalCode: '39001010077',
    phoneNumber: '+37255509007',
    answer: 'unexpected',
    about: 'meets an unexpected error',
  },
];
