// Signatures with Smart-ID or Mobile-ID: a session that the application polls until the person has answered, and a
// container that proves the signature afterwards.
import { createExpiring } from './expiring.ts';
import type { Answers, Asking } from './graphql.ts';
import type { PhoneAnswer } from './phones.ts';
import { controlCode, HOUR, newId } from './values.ts';
import type { World } from './world.ts';

type Signing = { personalCode: string; subject: string; askedAt: number; containerId: string };

const statuses: Partial<Record<PhoneAnswer, string>> = {
  confirm: 'SIGNING_COMPLETED',
  refuse: 'SIGNING_USER_REFUSED',
  wrongCode: 'AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED',
  noAnswer: 'SESSION_TIMEOUT',
};

export const createSigning = ({ now, phones }: World) => {
  const signings = createExpiring<Signing>(now, HOUR);

  const statusOf = ({ personalCode, askedAt }: Signing) => {
    const answer = phones.answerTo(personalCode, askedAt);
    return answer ? (statuses[answer] ?? 'SIGNING_FAILED') : 'SIGNING_IN_PROGRESS';
  };

  const answers: Answers = {
    forPerson: {
      getSignStatus: ({ sessionCode }: { sessionCode?: string | null }, { person }: Asking) => {
        const signing = signings.get(sessionCode ?? '');
        const isTheirs = signing?.personalCode === person.personalCode;
        return { status: isTheirs ? statusOf(signing) : 'SIGNING_SESSION_NOT_FOUND' };
      },
    },
  };

  return {
    answers,
    /** Asks the person to sign; the subject tells later what the container is good for. */
    start: (personalCode: string, subject: string) => {
      const sessionCode = newId();
      const containerId = newId();
      signings.set(sessionCode, { personalCode, subject, askedAt: now(), containerId });
      return { status: 'SIGNING_STARTED', sessionCode, verificationCode: controlCode(), containerId };
    },
    /** Whether the container holds the person's signature of the subject. A container serves once. */
    redeem: (containerId: string, personalCode: string, subject: string) => {
      const [sessionCode, signing] =
        signings.find((candidate) => candidate.containerId === containerId) ?? [];
      const isSigned =
        signing?.personalCode === personalCode &&
        signing.subject === subject &&
        statusOf(signing) === 'SIGNING_COMPLETED';
      if (isSigned && sessionCode) signings.delete(sessionCode);
      return isSigned;
    },
  };
};

export type Signatures = ReturnType<typeof createSigning>;
