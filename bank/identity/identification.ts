// Identification with Smart-ID, Mobile-ID or a registered biometric key. A start request prompts the person;
// polling the status returns an authorisation code once they have confirmed. The same protocol, under its own
// path, re-authenticates a signed-in user before a card's secrets are shown.

import { refusals } from '../people/refusals.ts';
import { createExpiring } from '../server/expiring.ts';
import { type Call, HttpError, type Routes } from '../server/http.ts';
import { type JsonRecord, MINUTE, newId, secretText, textOf, utcTime } from '../server/values.ts';
import { findPerson, type World } from '../server/world.ts';
import { authenticate, type Caller } from './caller.ts';
import type { Secret } from './confirmations.ts';
import { isPersonalCode } from './personalCode.ts';
import { errorCode, errorPrefixes } from './signInErrors.ts';
import type { Method } from './tokens.ts';

const LIFETIME = 5 * MINUTE;
/**
 * The store's lifetime and the `ttl` that is sent out both come from this value, so they agree.
 */
const PUSHED_LIFETIME = 2 * MINUTE;

type Identification = {
  id: string;
  requestId: string;
  personalCode: string;
  method: Method;
  requestedAt: number;
  codeChallenge: string;
  isConfirmation: boolean;
  /** What the person confirms to see. */
  secret?: Secret;
  /**
   * For a confirmation, the signed-in caller's phone; for a sign-in, the one that the request's
   * header names.
   */
  deviceId: string;
  /** What the biometric key signs. */
  challenge: string;
  biometricAnswer?: 'signed' | 'cancelled';
  /**
   * Set by the first poll that finds a confirmation, and repeated to later ones.
   */
  code?: string;
};

/** A sign-in in another channel that waits for the person's phone. */
type PushedSignIn = {
  type: 'BIOMETRIC_AUTH' | 'BIO_PIN_AUTH';
  personalCode: string;
  verificationCode: string;
  challenge: string;
  ttl: string;
  sessionId: string;
};

/**
 * `start` stores an identification, an answer arrives, and `status` turns it into a code when it
 * is polled. Smart-ID and Mobile-ID answers are read from `phones`; those of a biometric key are
 * left on the identification by `decide`. Sign-ins from another channel have a store of their own
 * with a shorter life, and `decide` only takes them out of it.
 */
export const createIdentification = (world: World) => {
  const { now, phones, codes, biometricKeys, controlCodeFor } = world;
  const identifications = createExpiring<Identification>(now, LIFETIME);
  const pushedSignIns = createExpiring<PushedSignIn>(now, PUSHED_LIFETIME);

  /** People sign in with their personal code, or with the username that the bank has given them. */
  const personalCodeIn = (body: JsonRecord) => {
    const id = textOf(body, 'personalId');
    // Text that matches no username is returned as it is, and `problemWith` then checks whether it
    // is a personal code.
    return world.people.find(({ username }) => username === id)?.personalCode ?? id;
  };

  // Gives the first problem found, or undefined if the identification may start. A wrong phone
  // number and a phone without the person's key get the same answer as an unknown person. Spaces
  // in the phone number do not count.
  const problemWith = (method: Method, body: JsonRecord, deviceId: string) => {
    const personalCode = personalCodeIn(body);
    if (!isPersonalCode(personalCode)) return 'invalid_personal_code';
    const person = [...world.people, ...refusals].find((known) => known.personalCode === personalCode);
    if (!person) return 'user_not_found';
    if (method === 'MOBILE_ID' && textOf(body, 'phoneNumber').replaceAll(' ', '') !== person.phoneNumber)
      return 'user_not_found';
    if (method === 'BIO_KEY' && !biometricKeys.has(personalCode, deviceId)) return 'user_not_found';
    return undefined;
  };

  const start = (method: Method, call: Call, confirming?: Caller, secret?: Secret) => {
    const body = call.body();
    // An S256 challenge is a SHA-256 digest in base64url without padding: 32 bytes make 43
    // characters. `codes.redeem` compares it with a digest in that same form, so one with padding,
    // 44 characters long, could not match.
    if (textOf(body, 'codeChallengeMethod') !== 'S256' || textOf(body, 'codeChallenge').length !== 43)
      throw new HttpError(400, 'A code challenge of the method S256 is needed');
    const personalCode = personalCodeIn(body);
    if (confirming && confirming.person.personalCode !== personalCode)
      throw new HttpError(403, 'Only the signed-in person can confirm');
    const deviceId = confirming?.deviceId ?? call.header('deviceId');
    const problem = problemWith(method, body, deviceId);
    // Returned as an ordinary answer, before anything is stored, so there is no session to poll.
    if (problem) return { errorCode: `${errorPrefixes[method]}.${problem}` };

    const identification: Identification = {
      id: newId(),
      requestId: call.param('requestId'),
      personalCode,
      method,
      requestedAt: now(),
      codeChallenge: textOf(body, 'codeChallenge'),
      isConfirmation: confirming !== undefined,
      secret,
      deviceId,
      challenge: secretText(),
    };
    identifications.set(identification.id, identification);
    // Called when all of the person's control codes are in use and a newer request needs this
    // one's. Polling its status then gives a 404.
    const end = () => identifications.delete(identification.id);
    // A biometric key signs the challenge instead of showing a control code, so it takes none of
    // the person's codes.
    return method === 'BIO_KEY'
      ? { authenticationSessionId: identification.id, challenge: identification.challenge }
      : { authenticationSessionId: identification.id, verificationCode: controlCodeFor(personalCode, end) };
  };

  // Undefined means that there is no answer yet, which `status` reports as running.
  const answerOf = ({ method, personalCode, requestedAt, biometricAnswer }: Identification) => {
    if (method !== 'BIO_KEY') return phones.answerTo(personalCode, requestedAt);
    if (biometricAnswer === 'signed') return 'confirm';
    return biometricAnswer === 'cancelled' ? 'refuse' : undefined;
  };

  const status = (identification: Identification | undefined) => {
    if (!identification) throw new HttpError(404, 'No such identification');
    const { method, personalCode, codeChallenge, isConfirmation, requestedAt } = identification;
    const answer = answerOf(identification);
    if (!answer) return { status: 'RUNNING' };
    const person = findPerson(world, personalCode);
    if (answer !== 'confirm') return { status: 'ERROR', errorCode: errorCode(method, answer) };
    // A confirmation by somebody whom `findPerson` does not know cannot get a code, as a code has
    // to name its person.
    if (!person) return { status: 'ERROR', errorCode: errorCode(method, 'unexpected') };
    const purpose = isConfirmation ? 'confirmation' : 'tokens';
    // The application may poll again after completion, so the code is issued once and kept.
    // Issuing at each poll would also replace the confirmation, and with it the record in
    // `spentOn` of what it has served for.
    if (!identification.code) {
      const { secret, deviceId } = identification;
      const code = codes.issue({ person, method, codeChallenge, purpose, deviceId, requestedAt, secret });
      identification.code = code;
      if (isConfirmation) world.confirmations.add(person, { deviceId, secret, code });
    }
    return { status: 'COMPLETE', code: identification.code, state: '', clientId: person.username };
  };

  // The session, the request and the kind must all match. Any mismatch looks like an unknown
  // session, so `status` answers with a 404.
  const find = (call: Call, isConfirmation: boolean) => {
    const identification = identifications.get(call.param('sessionId'));
    const isTheirs =
      identification?.requestId === call.param('requestId') &&
      identification.isConfirmation === isConfirmation;
    return isTheirs ? identification : undefined;
  };

  /** A re-authentication is found only at its own path, and a sign-in only at the sign-in's. */
  const findPending = (sessionId: string, isConfirmation: boolean) => {
    const identification = identifications.get(sessionId);
    if (identification) return identification.isConfirmation === isConfirmation ? identification : undefined;
    // A pushed sign-in is never a confirmation, so the confirmation path does not look for one.
    return isConfirmation ? undefined : pushedSignIns.get(sessionId);
  };

  /** Confirms a request with a signature of its challenge, or cancels it. */
  const decide = (answer: 'signed' | 'cancelled', isConfirmation: boolean) => (call: Call) => {
    const body = call.body();
    const [sessionId, deviceId] = [textOf(body, 'sessionId'), textOf(body, 'deviceId')];
    const request = findPending(sessionId, isConfirmation);
    if (!request) return { bioCompleteStatus: 'FAILED' };
    const { personalCode, challenge } = request;
    // Signing takes both the request's own challenge and a valid signature of it by the person's
    // key on that phone. To cancel, it is enough that the person has a key there.
    const isAllowed =
      answer === 'signed'
        ? challenge === textOf(body, 'challenge') &&
          biometricKeys.isSignature(personalCode, deviceId, challenge, textOf(body, 'sig'))
        : biometricKeys.has(personalCode, deviceId);
    if (!isAllowed) return { bioCompleteStatus: 'FAILED' };
    // Only an `Identification` has a `method`, which tells the two kinds of request apart. Its
    // answer waits here for the next poll.
    if ('method' in request) request.biometricAnswer = answer;
    // Takes a decided sign-in off the list that `pendingFor` gives, so it is not offered again.
    pushedSignIns.delete(sessionId);
    return { bioCompleteStatus: 'COMPLETED' };
  };

  const signInRoutes = (path: string, method: Method): Routes => ({
    [`POST /ib/public/rest/authorize/${path}/start/:requestId/false`]: (call) => start(method, call),
    [`GET /ib/public/rest/authorize/${path}/:sessionId/status/:requestId`]: (call) =>
      status(find(call, false)),
  });

  const startConfirmation = (secret?: Secret) => (call: Call) => {
    const caller = authenticate(world, call);
    const method = textOf(call.body(), 'authenticationMethod');
    // The sign-in routes fix the method by their path, but here it comes from the body and must be
    // checked before it selects anything.
    if (method !== 'SMART_ID' && method !== 'MOBILE_ID' && method !== 'BIO_KEY')
      throw new HttpError(400, 'Unknown method');
    return start(method, call, caller, secret);
  };

  const routes: Routes = {
    ...signInRoutes('sid', 'SMART_ID'),
    ...signInRoutes('mid', 'MOBILE_ID'),
    ...signInRoutes('bio', 'BIO_KEY'),
    'POST /ib/public/rest/authorize/bio/complete': decide('signed', false),
    'POST /ib/public/rest/authorize/bio/cancel': decide('cancelled', false),
    'POST /ib/public/rest/confirmation/start/:requestId/false': startConfirmation(),
    'POST /ib/public/rest/confirmation/start/v2/:requestId/viewPin': startConfirmation('PIN'),
    'POST /ib/public/rest/confirmation/start/v2/:requestId/viewPan': startConfirmation('PAN'),
    'GET /ib/public/rest/confirmation/:sessionId/status/:requestId': (call) => {
      authenticate(world, call);
      return status(find(call, true));
    },
    'POST /ib/public/rest/confirmation/complete': decide('signed', true),
    'POST /ib/public/rest/confirmation/cancel': decide('cancelled', true),
  };

  return {
    routes,
    pendingFor: (personalCode: string) =>
      pushedSignIns.values().filter((signIn) => signIn.personalCode === personalCode),
    /** Starts a sign-in in another channel, to be confirmed on the person's phone. */
    startElsewhere: (personalCode: string, type: PushedSignIn['type'] = 'BIOMETRIC_AUTH') => {
      // Made before the rest because the callback that ends the request needs it, and
      // `controlCodeFor` gets that callback while `signIn` is still being built.
      const sessionId = newId();
      const signIn: PushedSignIn = {
        type,
        personalCode,
        verificationCode: controlCodeFor(personalCode, () => pushedSignIns.delete(sessionId)),
        challenge: secretText(),
        ttl: utcTime(now() + PUSHED_LIFETIME),
        sessionId,
      };
      pushedSignIns.set(signIn.sessionId, signIn);
      return signIn;
    },
  };
};
