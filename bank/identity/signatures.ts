// Signing with Smart-ID or Mobile-ID: a session that the application polls until the person has answered, and a
// container that proves the signature afterwards, once and for its subject only.

import type { Person } from '../people/types.ts';
import { createExpiring } from '../server/expiring.ts';
import { LocalizedError } from '../server/language.ts';
import { defineState } from '../server/state.ts';
import { HOUR, isRecord, newId } from '../server/values.ts';
import type { ControlCodes } from './controlCodes.ts';
import type { PhoneAnswer, Phones } from './phones.ts';

/** What is signed: a text, or a JSON record such as `{ action: 'closeCard', cardNumber }`. */
export type Subject = string | object;

type Signing = {
  person: Person;
  subject: string;
  requestedAt: number;
  containerId: string;
  isSigned: boolean;
  isReplaced?: boolean;
};

const statuses: Partial<Record<PhoneAnswer, string>> = {
  confirm: 'SIGNING_COMPLETED',
  refuse: 'SIGNING_USER_REFUSED',
  wrongCode: 'AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED',
  noAnswer: 'SESSION_TIMEOUT',
};

const notSigned = {
  et: 'Toiming ei ole allkirjastatud.',
  en: 'The operation has not been signed.',
  ru: 'Операция не подписана.',
};

/** The order of keys doesn't count, and a null field equals a missing one. */
const canonical = (subject: Subject) =>
  JSON.stringify(subject, (_, value: unknown) =>
    isRecord(value)
      ? Object.fromEntries(
          Object.entries(value)
            .filter(([, field]) => field !== null)
            .toSorted(([a], [b]) => (a < b ? -1 : 1)),
        )
      : value,
  );

/** By container id. */
const usedOf = defineState((_: Person) => new Set<unknown>());

export const createSignatures = (now: () => number, phones: Phones, controlCodeFor: ControlCodes) => {
  const signings = createExpiring<Signing>(now, HOUR);

  const statusOf = ({ person, requestedAt, isSigned, isReplaced }: Signing) => {
    if (isReplaced) return 'SESSION_TIMEOUT';
    const answer = isSigned ? 'confirm' : phones.answerTo(person.personalCode, requestedAt);
    return answer ? (statuses[answer] ?? 'SIGNING_FAILED') : 'SIGNING_IN_PROGRESS';
  };

  const open = (person: Person, subject: Subject, isSigned: boolean) => {
    const [sessionCode, containerId] = [newId(), newId()];
    signings.set(sessionCode, {
      person,
      subject: canonical(subject),
      requestedAt: now(),
      containerId,
      isSigned,
    });
    return { sessionCode, containerId };
  };

  const redeem = (containerId: string | null | undefined, person: Person, subject: Subject) => {
    const isSigned = signings
      .values()
      .some(
        (signing) =>
          signing.containerId === containerId &&
          signing.person === person &&
          signing.subject === canonical(subject) &&
          statusOf(signing) === 'SIGNING_COMPLETED',
      );
    if (!isSigned || usedOf(person).has(containerId)) return false;
    usedOf(person).add(containerId);
    return true;
  };

  return {
    /**
     * Asks the person's phone to sign. The result is a `SignObject`. The phone shows one request: whoever has left one
     * unanswered, and signs the next, has signed nothing else.
     */
    start: (person: Person, subject: Subject) => {
      for (const other of signings.values())
        other.isReplaced ||= other.person === person && statusOf(other) === 'SIGNING_IN_PROGRESS';
      const started = open(person, subject, false);
      const end = () => signings.delete(started.sessionCode);
      const verificationCode = controlCodeFor(person.personalCode, end);
      return { ...started, status: 'SIGNING_STARTED', verificationCode };
    },

    /** A container for a signature that the caller has verified itself, such as one by the biometric key. */
    issueSigned: (person: Person, subject: Subject) => open(person, subject, true).containerId,

    status: (sessionCode: string, person: Person) => {
      const signing = signings.get(sessionCode);
      return signing?.person === person ? statusOf(signing) : 'SIGNING_SESSION_NOT_FOUND';
    },

    /** Whether the container holds the person's signature of the subject. It is used up, unless the change is refused. */
    redeem,

    /** Like `redeem`, but refuses the request. */
    require: (containerId: string | null | undefined, person: Person, subject: Subject) => {
      if (!redeem(containerId, person, subject)) throw new LocalizedError(notSigned);
    },
  };
};
