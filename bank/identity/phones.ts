// Simulated Smart-ID and Mobile-ID phones. Each responds by itself after a delay, and by default confirms.
import { refusals } from '../people/refusals.ts';

export const PhoneAnswers = [
  'confirm',
  'refuse',
  'wrongCode',
  'noAnswer',
  'silence',
  'unusableDocument',
  'hashMismatch',
  'notDelivered',
  'absent',
  'simError',
  'unexpected',
] as const;
export type PhoneAnswer = (typeof PhoneAnswers)[number];

export const isPhoneAnswer = (text: string): text is PhoneAnswer =>
  PhoneAnswers.some((answer) => answer === text);

export const createPhones = (now: () => number, delay: number) => {
  const configuredAnswers = new Map<string, PhoneAnswer>(
    refusals.map(({ personalCode, answer }) => [personalCode, answer]),
  );

  const answerOf = (personalCode: string) => configuredAnswers.get(personalCode) ?? 'confirm';

  return {
    answerOf,
    /** How a person's phone responds from now on. */
    setAnswer: (personalCode: string, answer: PhoneAnswer) => configuredAnswers.set(personalCode, answer),

    /** Undefined while the request is pending. */
    answerTo: (personalCode: string, requestedAt: number): Exclude<PhoneAnswer, 'silence'> | undefined => {
      const answer = answerOf(personalCode);
      return answer === 'silence' || now() - requestedAt < delay ? undefined : answer;
    },
  };
};

export type Phones = ReturnType<typeof createPhones>;
