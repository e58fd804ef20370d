// @vitest-environment node

import { createHash, generateKeyPairSync, randomUUID, sign } from 'node:crypto';
import { type GraphQLField, type GraphQLOutputType, getNamedType, isObjectType } from 'graphql';
import { beforeEach, describe, expect, test } from 'vitest';
import { type Bank, createBank, schema } from './bank.ts';
import { cardsOf } from './features/cards/cards.ts';
import { depositsOf } from './features/deposits/deposits.ts';
import { order, ordersOf } from './features/payments/orders.ts';
import { authoritiesOf, createAuthority, register } from './features/rights/authorities.ts';
import { messagesOf } from './features/settings/messages.ts';
import { isPersonalCode } from './identity/personalCode.ts';
import { balanceOf } from './people/bookings.ts';
import { refusals } from './people/refusals.ts';
import { outsider, owner } from './people/roles.ts';
import { accountsOf } from './server/access.ts';
import { addDays, noonOf } from './server/days.ts';
import { isoDate, MINUTE } from './server/values.ts';

const KADRI = { personalId: '48704152716', username: '70241170', profileCustomerNumber: '241170' };
const REIN = { personalId: '37609220182', username: '70311880', profileCustomerNumber: '311880' };
const VERIFIER = 'a-verifier-that-only-this-phone-knows-0123456789-abcdefghi';
/**
 * The S256 form of the verifier: its SHA-256 in base64url. `identify` sends this at the start, and
 * `exchangeCode` later proves knowledge of the verifier itself.
 */
const codeChallenge = createHash('sha256').update(VERIFIER).digest('base64url');
const DEVICE = 'phone-1';

/**
 * The banks of these tests read this variable through a closure, so adding to it moves their clock
 * at once and nothing has to wait.
 */
let time = 0;
let bank: Bank;

beforeEach(() => {
  // Months count from 0, so this is noon on 18 November 2026, local time. The dates expected in
  // the last test depend on it. Without a phone delay, the single status request in `identify`
  // already finds the outcome.
  time = new Date(2026, 10, 18, 12).getTime();
  bank = createBank({ now: () => time, phoneDelay: 0 });
});

type Call = { method?: string; token?: string; body?: unknown; headers?: Record<string, string> };

/**
 * Calls the bank's `fetch` directly, without a network. The body is spread after the HTTP status,
 * so a `status` in the body replaces it: that is why some tests expect 'COMPLETE' and others 401.
 * An array turns into the keys 0, 1 and so on, and a body that isn't JSON adds nothing.
 */
const call = async (path: string, { method, token, body, headers }: Call = {}) => {
  // The given headers come last, so a test can replace the `deviceId` and act as another phone.
  const request = new Request(`http://bank${path}`, {
    method: method ?? (body === undefined ? 'GET' : 'POST'),
    headers: { deviceId: DEVICE, ...(token && { authorization: `Bearer ${token}` }), ...headers },
    body: body === undefined ? undefined : JSON.stringify(body),
  });
  const response = await bank.fetch(request);
  return { status: response.status, ...(await response.json().catch(() => ({}))) };
};

/**
 * A fresh request id each time makes the bank treat every call as a new one. The tests of
 * repetition pass an id of their own.
 */
const ask = (token: string, query: string, variables: object = {}, requestId: string = randomUUID()) =>
  call('/ib/graphql', {
    token,
    body: { query, variables },
    headers: { XRequestID: requestId, language: 'en' },
  });

/**
 * Starts an identification and asks for its status once. A start that yields no session is
 * returned as it is, so callers find an `errorCode` in the same place whether the start or the
 * status reported it.
 */
const identify = async (path: string, body: object, token?: string) => {
  const start = { codeChallenge, codeChallengeMethod: 'S256', ...body };
  const { authenticationSessionId, ...started } = await call(`${path}/start/request-1/false`, {
    body: start,
    token,
  });
  if (!authenticationSessionId) return started;
  return call(`${path}/${authenticationSessionId}/status/request-1`, { token });
};
const SMART_ID = '/ib/public/rest/authorize/sid';

const exchange = (body: object) => call('/oauth2/v2/authorize/token', { body });
const exchangeCode = (authorizationCode: string, codeVerifier = VERIFIER) =>
  exchange({ grantType: 'AUTHORIZATION_CODE', authorizationCode, codeVerifier });

const balanceQuery = `query getAccountBalance($username: String, $profileCustomerNumber: String, $accountNumber: String) {
  getAccountBalance(username: $username, profileCustomerNumber: $profileCustomerNumber, accountNumber: $accountNumber, currency: "EUR") {
    balance { value }
  }
}`;
/**
 * Reads the current `bank`, so it works only inside a test, after `beforeEach` has made one.
 */
const accountOf = ({ personalId }: typeof KADRI) =>
  bank.people.find(({ personalCode }) => personalCode === personalId)?.roles[0]?.customer.accounts[0]?.iban;

/**
 * Collects every object that can be reached through enumerable properties. `found` is both the
 * result and the guard against cycles: a record seen before isn't entered again. The contents of a
 * Map or a Set stay out of sight.
 */
const recordsIn = (value: unknown, found = new Set<object>()) => {
  if (typeof value !== 'object' || value === null || found.has(value)) return found;
  found.add(value);
  for (const member of Object.values(value)) recordsIn(member, found);
  return found;
};

test('a change to a customer or a booking changes no other bank of the process', () => {
  const others = recordsIn(createBank({ now: () => time }).people);
  // Compares by identity and not by content. Two banks hold equal people, and only a record that
  // both of them share would make a change in one show in the other.
  expect([...recordsIn(bank.people)].filter((record) => others.has(record))).toEqual([]);
});

test('a demo event says in which profile an e-invoice shows, where it is not the person’s own', async () => {
  const { message } = await call('/demo/events/e-bill', { body: { personalCode: REIN.personalId } });
  expect(message).toMatch(/Rein sees it after switching to the profile of Emajõe Sadam AS\.$/);
});

test.each([
  ['{ getAccountBalance', /^Syntax Error/],
  ['{ getBalanceOfEverybody }', /^Cannot query field/],
  ['{ getAccountBalance }', /must have a selection of subfields/],
])('%s is refused in words for a developer, however often it is sent', async (query, reason) => {
  const { accessToken } = bank.signIn(KADRI.personalId);
  const refusal = {
    message: expect.stringMatching(reason),
    extensions: { classification: 'ValidationError' },
  };
  // Sent twice, because the second answer must carry the same words and classification as the
  // first.
  for (let times = 0; times < 2; times++)
    expect((await ask(accessToken, query)).errors[0]).toMatchObject(refusal);
});

describe('signing in with Smart-ID', () => {
  test('requires the verifier that matches the challenge, and accepts each code once', async () => {
    const first = await identify(SMART_ID, KADRI);
    expect(first.status).toBe('COMPLETE');
    // The failed attempt uses up the code, so on the next line even the right verifier comes too
    // late. That's why the test identifies a second time before it exchanges a code successfully.
    expect(await exchangeCode(first.code, 'another verifier')).toMatchObject({ status: 401 });
    expect(await exchangeCode(first.code)).toMatchObject({ status: 401 });

    const second = await identify(SMART_ID, KADRI);
    const { accessToken } = await exchangeCode(second.code);
    expect(await exchangeCode(second.code)).toMatchObject({ status: 401 });
    const answer = await ask(accessToken, '{ getAppProfile { agreements { firstName } } }');
    expect(answer.data.getAppProfile.agreements).toEqual([{ firstName: 'Kadri' }]);
  });

  // The personal code alone decides the outcome. The last code differs from the first only in its
  // check digit: 3·1 + 9·2 + 1·5 + 1·7 + 1·1 = 34, and 34 modulo 11 is 1, so the ending 1 is valid
  // and 2 is not.
  test.each([
    ['39001010011', 'authentication.smart_id.user_cancelled'],
    ['39001010022', 'signingErrors.wrongCode'],
    ['39001010033', 'authentication.smart_id.timeout'],
    ['39001010044', 'authentication.smart_id.user_not_found'],
    ['39001010055', 'authentication.smart_id.document_unusable'],
    ['39001010066', 'authentication.smart_id.signature_hash_mismatch'],
    ['39001010077', 'authentication.smart_id.unexpected'],
    ['39001010012', 'authentication.smart_id.invalid_personal_code'],
  ])('%s ends in %s', async (personalId, errorCode) => {
    expect(await identify(SMART_ID, { personalId })).toMatchObject({ errorCode });
  });

  // The first row has the personal code that Smart-ID accepts above, so here it's the phone number
  // beside it that leads to `user_not_found`.
  test.each([
    [{ ...KADRI, phoneNumber: '+37255501002' }, 'authentication.mobile_id.user_not_found'],
    [{ personalId: '39001010099', phoneNumber: '+37255509009' }, 'authentication.mobile_id.phone_absent'],
    [{ personalId: '39001010109', phoneNumber: '+37255509010' }, 'authentication.mobile_id.sim_error'],
  ])('Mobile-ID reports the error for %o', async (person, errorCode) => {
    expect(await identify('/ib/public/rest/authorize/mid', person)).toMatchObject({ errorCode });
  });

  test('every special test person has a valid personal code', () => {
    for (const { personalCode } of refusals) expect(isPersonalCode(personalCode)).toBe(true);
  });
});

describe('tokens', () => {
  test('expire after 900 seconds', async () => {
    const { accessToken } = bank.signIn(KADRI.personalId);
    // The limit is exclusive: the token works after 899 seconds and is refused at exactly 900.
    time += 899_000;
    expect(await ask(accessToken, '{ getAppProfile { age } }')).toMatchObject({ status: 200 });
    time += 1000;
    expect(await ask(accessToken, '{ getAppProfile { age } }')).toMatchObject({ status: 401 });
  });

  test('are replaced when refreshed, and a refresh token that is replaced in turn ends the session', async () => {
    const { accessToken, refreshToken } = bank.signIn(KADRI.personalId);
    const refresh = { grantType: 'REFRESH_TOKEN', refreshToken };
    const renewed = await exchange(refresh);
    // `toEqual` also proves what is absent: a refresh this early brings a new access token but no
    // new refresh token. The old access token stops working at once.
    expect(renewed).toEqual({ status: 200, accessToken: expect.any(String) });
    expect(await ask(accessToken, '{ getAppProfile { age } }')).toMatchObject({ status: 401 });
    expect(await ask(renewed.accessToken, '{ getAppProfile { age } }')).toMatchObject({ status: 200 });
    // A quarter of an hour later the same refresh token is still accepted, but now the answer
    // contains its successor.
    time += 15 * MINUTE;
    const next = { ...refresh, refreshToken: (await exchange(refresh)).refreshToken };
    expect(next.refreshToken).toEqual(expect.any(String));
    // The order matters. Using the replaced token is what ends the session, and only after that is
    // its successor refused as well. The other way round, `next` would be tried in a session that
    // nothing had ended yet.
    expect(await exchange(refresh)).toEqual({ status: 401 });
    expect(await exchange(next)).toEqual({ status: 401 });
  });

  test('of a long session are issued only to its own device', async () => {
    const { accessToken: token } = bank.signIn(KADRI.personalId);
    const body = { deviceUuid: DEVICE, deviceName: 'Phone' };
    const { longSessionToken } = await call('/eapi/authentication/long-session', { token, body });
    const grant = { grantType: 'LONG_SESSION_TOKEN', longSessionToken };
    // Sent with the default `deviceId`, the one that the long session was made for. The same grant
    // from phone-2 fails, and after the DELETE it fails on its own phone too.
    expect(await exchange(grant)).toHaveProperty('accessToken');
    const headers = { deviceId: 'phone-2' };
    expect(await call('/oauth2/v2/authorize/token', { body: grant, headers })).toMatchObject({ status: 401 });
    await call(`/eapi/authentication/long-session/${DEVICE}`, { token, method: 'DELETE' });
    expect(await exchange(grant)).toMatchObject({ status: 401 });
  });
});

test("a request for another customer's data is refused, in the user's language", async () => {
  const { accessToken } = bank.signIn(KADRI.personalId);
  const variables = { ...REIN, accountNumber: accountOf(REIN) };
  const asOneself = { ...variables, username: KADRI.username };
  // Three mixtures: everything of the other customer, the other customer's number with one's own
  // username, and one's own identity with the other's account number. The last must be refused
  // although the profile is the person's own.
  for (const attempt of [variables, asOneself, { ...variables, ...KADRI }]) {
    const { data, errors } = await ask(accessToken, balanceQuery, attempt);
    expect(data.getAccountBalance).toBeNull();
    // The words are English because `ask` sends `language: en`.
    expect(errors[0].message).toMatch(/no right|no such account/);
  }
});

describe("a customer's credit line", () => {
  // The credit line is approached from two sides: its statement by the card's number, and a
  // request for money to be paid to its IBAN. Both must give the same verdict.
  const statement = 'query ($card: String) { search(cardNumber: $card, keyword: "") { id } }';
  const request = `mutation ($iban: String) {
    createRequestToPay(payment: { beneficiaryAccount: { accountNumber: $iban }, amount: { value: "5", currency: "EUR" } })
  }`;

  // `test.for` passes each row as one argument, hence the destructuring.
  test.for([
    ['its owner', owner, true],
    ['a user without rights', outsider, false],
    ['a stranger', undefined, false],
  ] as const)('is accessible only to its owner: %s', async ([, roleOf, isOpen]) => {
    const { kadri, rein } = bank.world.cast;
    // Even the owner's role is given to REIN here, so the same person signs in for all three rows
    // and only the role differs. The stranger gets no role and stays in their own profile.
    if (roleOf) rein.person.roles.push(roleOf(kadri.customer));
    const card = cardsOf(kadri.customer).find(({ kind }) => kind === 'CREDIT');
    const variables = { card: card?.number, iban: card?.credit?.iban };

    for (const query of [statement, request]) {
      // Uses `call` because `ask` has no way to set the `ProfileCustomerNumber` header, which
      // picks the customer.
      const { errors } = await call('/ib/graphql', {
        token: bank.signIn(REIN.personalId).accessToken,
        body: { query, variables },
        headers: { ProfileCustomerNumber: (roleOf ? KADRI : REIN).profileCustomerNumber },
      });
      expect(errors === undefined, query).toBe(isOpen);
    }
  });
});

test('a text that nobody would read is refused', async () => {
  const { accessToken } = bank.signIn(KADRI.personalId);
  // `name` changes only the variable; the field's argument remains `messageText`. The limit must
  // therefore hold under any variable name, `contentBase64` included: 10,000 characters pass and
  // 30,000 give 413.
  const send = (length: number, name = 'text') => {
    const message = `mutation ($profileCustomerNumber: String, $${name}: String) {
      sendMessage(profileCustomerNumber: $profileCustomerNumber, messageSubject: "Hi", messageText: $${name})
    }`;
    return ask(accessToken, message, { ...KADRI, [name]: 'x'.repeat(length) });
  };
  expect(await send(10_000)).toEqual({ status: 200, data: { sendMessage: null } });
  for (const name of ['text', 'contentBase64'])
    expect(await send(30_000, name)).toMatchObject({ status: 413 });
});

test('a repeated request gets the original response', async () => {
  const { accessToken } = bank.signIn(KADRI.personalId);
  const variables = { ...KADRI, accountNumber: accountOf(KADRI) };
  const first = await ask(accessToken, balanceQuery, variables, 'request-7');
  // The payment changes the balance between two identical requests. With the same id the old
  // balance must come back, and with a new id one that is 10 higher.
  await call('/demo/events/incoming-payment', { body: { personalCode: KADRI.personalId, amount: 10 } });
  expect(await ask(accessToken, balanceQuery, variables, 'request-7')).toEqual(first);
  const later = await ask(accessToken, balanceQuery, variables);
  const balanceIn = (answer: typeof first) => Number(answer.data.getAccountBalance.balance.value);
  expect(balanceIn(later) - balanceIn(first)).toBeCloseTo(10);
  // An id belongs to the request it came with: the same id with another query is a conflict and
  // gets neither answer.
  expect(await ask(accessToken, '{ getAppProfile { age } }', {}, 'request-7')).toMatchObject({ status: 409 });
});

// `operation` is only the name given to the mutation; its content is `sendMessage` in every row. A
// repeat of `sendMessage` is recognised after 100 seconds and executed again after 110. Under the
// name `confirmPayment` a repeat is executed even at once, unless `remembersIds` is set.
test.each([
  { operation: 'sendMessage', later: 100_000, times: 1 },
  { operation: 'sendMessage', later: 110_000, times: 2 },
  // The application sends it once.
  { operation: 'confirmPayment', later: 0, times: 2 },
  { operation: 'confirmPayment', later: 0, remembersIds: true, times: 1 },
])(
  'a change that repeats an id is executed: %o',
  async ({ operation, later, remembersIds = false, times }) => {
    const { customer } = bank.world.cast.kadri;
    const { accessToken } = bank.signIn(KADRI.personalId);
    await call('/demo/conditions', { body: { remembersIds } });
    const before = messagesOf(customer).length;
    const change = `mutation ${operation} {
    sendMessage(profileCustomerNumber: "${customer.number}", messageSubject: "Tere", messageText: "Tere")
  }`;
    await ask(accessToken, change, {}, 'request-9');
    time += later;
    await ask(accessToken, change, {}, 'request-9');
    // Counts the messages that were added, since the customer may have some from the start.
    expect(messagesOf(customer).length - before).toBe(times);
  },
);

test('a request id that is used again for another customer gets no answer about the first', async () => {
  const { accessToken: token } = bank.signIn(REIN.personalId);
  const { customer, companies } = bank.world.cast.rein;
  // The two requests differ in nothing but the customer in the header: person, query and id are
  // the same. They're sent together, so the second can't count on the first being finished.
  const answers = await Promise.all(
    [customer, companies.weavers].map(({ number }) =>
      call('/ib/graphql', {
        token,
        body: { query: '{ getProfileData { customerNumber } }' },
        headers: { XRequestID: 'request-8', ProfileCustomerNumber: number },
      }),
    ),
  );
  expect(answers.map(({ data }) => data.getProfileData.customerNumber)).toEqual([
    customer.number,
    companies.weavers.number,
  ]);
});

test('a PIN is returned only after a recent reauthentication', async () => {
  const { accessToken: token } = bank.signIn(KADRI.personalId);
  const query = `query getCardPin($username: String, $profileCustomerNumber: String, $code: String, $verifier: String) {
    getCardPin(username: $username, profileCustomerNumber: $profileCustomerNumber, cardNumber: "9042001000004417", confirmationCode: $code, codeVerifier: $verifier)
  }`;
  const askForPin = (code: string) => ask(token, query, { ...KADRI, code, verifier: VERIFIER });
  // The same steps as signing in, but with a token, since this confirms who is using an open
  // session.
  const confirm = (person: object) =>
    identify('/ib/public/rest/confirmation', { ...person, authenticationMethod: 'SMART_ID' }, token);

  expect(await confirm(REIN)).toMatchObject({ status: 403 });
  const signIn = await identify(SMART_ID, KADRI);
  // A code from signing in is refused for a PIN, even a fresh one. The code of a confirmation
  // works, and only once.
  expect(await askForPin(signIn.code)).toHaveProperty('errors');
  const { code } = await confirm(KADRI);
  expect((await askForPin(code)).data.getCardPin).toMatch(/^\d{4}$/);
  expect(await askForPin(code)).toHaveProperty('errors');
});

test('a parent acts for a child until the 18th birthday, also in an open session', async () => {
  // Five minutes before midnight, with the offset written out so that the result doesn't depend on
  // the time zone of the machine. The bank is made anew to start at this moment instead of in
  // 2026.
  time = Date.parse('2033-08-20T23:55:00+03:00');
  bank = createBank({ now: () => time, phoneDelay: 0 });
  const { child } = bank.world.cast.rein;
  // A parent who has changed their own limits holds a second authority, in place of the first.
  const [first] = authoritiesOf(bank.world, child);
  if (!first) throw new Error('Nobody acts for the child');
  // The right must end with the birthday for the replacing authority as well, and not just for the
  // one that the bank began with.
  register(bank.world, createAuthority(bank.world, { ...first, replaces: first }));
  const { accessToken } = bank.signIn(REIN.personalId);
  const open = (token: string, requestId?: string) =>
    ask(
      token,
      'query ($number: String) { getProfileData(profileCustomerNumber: $number) { profileType accounts { iban: accountNumber } } }',
      { number: child.number },
      requestId,
    );
  const accounts = [{ iban: child.accounts[0]?.iban }];
  // The id is given so that the same request can be repeated after midnight.
  const eve = await open(accessToken, 'request-9');
  expect(eve.data.getProfileData).toEqual({ profileType: 'AUTHORITY_TYPE_PARENT', accounts });

  // Now it's exactly midnight, the start of the birthday. The access token is only five minutes
  // old, so the refusal comes from the lost right and not from an expired session.
  time += 5 * MINUTE;
  expect(await open(accessToken)).toHaveProperty('errors');
  // On the eve this id got an answer. A remembered answer must not outlive the right to see it.
  expect(await open(accessToken, 'request-9')).toHaveProperty('errors');
  // The child signs in alone and sees the same accounts, now as their owner.
  const own = await open(bank.signIn(child.personalCode).accessToken);
  expect(own.data.getProfileData).toEqual({ profileType: 'AUTHORITY_TYPE_OWNER', accounts });
});

test('a page of the internet bank opens once, for a customer of the person', async () => {
  const { accessToken: token } = bank.signIn(KADRI.personalId);
  const handover = (customer: string) =>
    call('/eapi/handover/token', {
      token,
      body: { targetUrl: `http://bank/master/contactupd-eng?ProfileID=${customer}` },
    });
  // Skips `call`, which would try to read the page as JSON and lose its text.
  const open = (handoverToken: string) =>
    bank.fetch(new Request(`http://bank/handover/?token=${handoverToken}`));

  expect(await handover(REIN.profileCustomerNumber)).toMatchObject({ status: 403 });
  const { handoverToken } = await handover(KADRI.profileCustomerNumber);
  expect(await (await open(handoverToken)).text()).toContain('Client data');
  // The same token again: the first opening used it up.
  expect((await open(handoverToken)).status).toBe(403);
});

describe('a biometric key', () => {
  // One key pair serves all these tests, but `beforeEach` makes a new bank each time, so no
  // registration carries over and each test has to register the key itself.
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const key = publicKey.export({ format: 'der', type: 'spki' }).toString('base64');
  const signed = (text: string) => sign('sha256', Buffer.from(text), privateKey).toString('base64');
  const ATTESTATION = '/ib/secure/rest/attestation';
  const REGISTRATION = '/ib/secure/rest/bio/registration';

  // The demonstration's maker certifies the key for whatever challenge it's given. Whether that
  // challenge is the one the bank handed out is decided by the bank in the second call.
  const attest = async (token: string, challenge: string) => {
    const { chain } = await call('/demo/attestation', { body: { publicKey: key, challenge } });
    return call(`${ATTESTATION}/finish-google/device-id/${DEVICE}`, { token, body: { result: chain } });
  };

  // The whole registration, in the order the bank needs: get a challenge, attest the key for it,
  // fetch an assertion, start, sign the payload, complete. Each step uses something from an
  // earlier one. The result is the answer to a code exchange, so it holds an `accessToken`.
  const register = async (channel = 'SMARTID') => {
    const { accessToken: token } = bank.signIn(KADRI.personalId);
    const path = `${ATTESTATION}/start/device-id/${DEVICE}/device/google`;
    const { result: challenge } = await call(path, { token, body: {} });
    expect(await attest(token, challenge)).toMatchObject({ result: true });
    const assertion = await call(`${ATTESTATION}/assertion-challenge/device-id/${DEVICE}`, { token });

    const start = { key, pushToken: DEVICE, assertionId: String(assertion.id), assertionObject: '' };
    const started = await call(`${REGISTRATION}/v2/start/${DEVICE}`, { token, body: start });
    // Thumbprint and challenge joined by a dot: 'abc' and '123' give 'abc.123'. The same string is
    // both signed and sent, so the signature matches what the bank receives.
    const payload = `${started.thumbprint}.${started.challenge}`;
    const mutation = `mutation signBioThumbprint($signature: String, $payload: String, $key: String) {
      signBioThumbprint(biometricSignature: $signature, payload: $payload, publicKey: $key, signRequest: { channel: ${channel} }) {
        status containerId
      }
    }`;
    const { data } = await ask(token, mutation, { signature: signed(payload), payload, key });
    // The `codeChallenge` ties the code that the completion returns to VERIFIER, which
    // `exchangeCode` then presents.
    const completion = { containerId: data.signBioThumbprint.containerId, codeChallenge };
    const path2 = `${REGISTRATION}/${started.registrationId}/complete`;
    const { authenticationResponse } = await call(path2, { token, body: completion });
    return exchangeCode(authenticationResponse.code);
  };

  // Takes the signing as a function, since the challenge is known only after the start and a test
  // may want to sign something else. The result joins the outcome of the completion with that of
  // the session.
  const signInWithKey = async (sig: (challenge: string) => string) => {
    const path = '/ib/public/rest/authorize/bio';
    const body = { ...KADRI, codeChallenge, codeChallengeMethod: 'S256' };
    const { authenticationSessionId: sessionId, challenge } = await call(`${path}/start/r/false`, { body });
    const answer = { sessionId, challenge, sig: sig(challenge), deviceId: DEVICE };
    const { bioCompleteStatus } = await call(`${path}/complete`, { body: answer });
    return { bioCompleteStatus, ...(await call(`${path}/${sessionId}/status/r`)) };
  };

  test("must be created for the bank's challenge", async () => {
    const { accessToken: token } = bank.signIn(KADRI.personalId);
    await call(`${ATTESTATION}/start/device-id/${DEVICE}/device/google`, { token, body: {} });
    expect(await attest(token, 'a challenge of my own')).toMatchObject({ result: false });
  });

  test('signs in once registered, with a signature of the exact challenge', async () => {
    expect(await register()).toHaveProperty('accessToken');
    // The right key signs, but a text with one space too many. The session isn't ended by it: its
    // status remains 'RUNNING' and there is no code.
    const forged = await signInWithKey((challenge) => signed(`${challenge} `));
    expect(forged).toMatchObject({ bioCompleteStatus: 'FAILED', status: 'RUNNING' });
    const { code } = await signInWithKey(signed);
    expect(await exchangeCode(code)).toHaveProperty('accessToken');
  });

  test.for([
    ['SMARTID', 'SMART_ID'],
    ['MOBILEID', 'MOBILE_ID'],
  ])('registered with %s leaves the signing to %s, also in a renewed session', async ([channel, signer]) => {
    const first = await register(channel);
    const { code } = await signInWithKey(signed);
    const second = await exchangeCode(code);
    // A refresh must carry the signing method over, because the person isn't identified anew.
    const third = await exchange({ grantType: 'REFRESH_TOKEN', refreshToken: second.refreshToken });
    for (const { accessToken } of [first, second, third])
      expect(JSON.parse(Buffer.from(accessToken.split('.')[1], 'base64url').toString())).toMatchObject({
        authenticationMethod: 'BIO_KEY',
        signingMethod: signer,
      });
  });

  test('signs no contract, and not its own registration', async () => {
    const query = `mutation sign($username: String, $profileCustomerNumber: String) {
      signDebitCardContract(username: $username, profileCustomerNumber: $profileCustomerNumber, signRequest: { channel: BIO }, debitCardContract: { cardNumber: "9042001000004417" }) { status }
    }`;
    // Signs in again each time, so what differs between the calls is the phone and whether its key
    // is registered.
    const startFrom = (deviceId: string) =>
      call('/ib/graphql', {
        token: bank.signIn(KADRI.personalId).accessToken,
        body: { query, variables: KADRI },
        headers: { deviceId },
      });
    const refusal = { errors: [{ extensions: { errorCode: 'NO_BIO_REGISTRATION' } }] };

    expect(await startFrom(DEVICE)).toMatchObject(refusal);
    // Registration changes the answer for this phone only: phone-2 still has no key, while this
    // one is now told to use Smart-ID.
    await register();
    expect(await startFrom('phone-2')).toMatchObject(refusal);
    expect(await startFrom(DEVICE)).toMatchObject({
      errors: [{ message: expect.stringContaining('Smart-ID') }],
    });
    // `register` handles no refusal of its own: without a container to read, it throws and the
    // promise is rejected.
    await expect(register('BIO')).rejects.toThrow();
  });

  test('confirms a pushed payment, which is booked once, however often it is confirmed', async () => {
    const { accessToken } = await register();
    await call('/demo/events/payment', { body: { personalCode: KADRI.personalId, amount: 30 } });
    const query = '{ getAppProfile { pendingBiometricPayments { sessionId } } }';
    const pending = async () => (await ask(accessToken, query)).data.getAppProfile.pendingBiometricPayments;
    const [{ sessionId }] = await pending();
    const path = '/ib/public/rest/bio/payment/confirm';
    // `call` adds the HTTP status to the payment data. It's taken out here, since it's no part of
    // the payment that gets confirmed.
    const { status: _, ...payment } = await call(`${path}/payment-data/session/${sessionId}`);
    const parts = (text: string) =>
      ['{"alg":"RS256"}', text].map((part) => Buffer.from(part).toString('base64url'));
    const jws = (text: string) =>
      [...parts(text), Buffer.from(signed(text), 'base64').toString('base64url')].join('.');

    const confirm = (text: string) => call(`${path}/session/${sessionId}`, { body: jws(text) });
    // Another beneficiary makes the confirmation fail, but the payment stays pending: the
    // unaltered one still succeeds below.
    expect(await confirm(JSON.stringify({ ...payment, beneficiaryName: 'Keegi teine' }))).toMatchObject({
      status: 'FAILED',
    });
    const { everyday } = bank.world.cast.kadri.accounts;
    const before = balanceOf(everyday).balance;
    // Three confirmations at once. One finds the payment, and its 'COMPLETED' comes from the body;
    // the other two get the HTTP status 404. The balance falls by 30_00 cents, a single payment of
    // 30.
    const answers = await Promise.all([1, 2, 3].map(() => confirm(JSON.stringify(payment))));
    expect(answers.map(({ status }) => status)).toEqual(['COMPLETED', 404, 404]);
    expect(before - balanceOf(everyday).balance).toBe(30_00);
    // With nothing left to confirm the answer is null and not an empty list.
    expect(await pending()).toBeNull();
  });

  test.each(['payment', 'sign-in'])('is asked for a %s on its own phone alone', async (event) => {
    await register();
    const phones = [DEVICE, 'phone-2'];
    // Both phones sign in and make a request, so the missing message on phone-2 isn't due to its
    // being unused.
    for (const phone of phones)
      await ask(bank.signIn(KADRI.personalId, 'SMART_ID', phone).accessToken, '{ __typename }');
    await call(`/demo/events/${event}`, { body: { personalCode: KADRI.personalId, amount: 30 } });
    const missed = await Promise.all(phones.map((phone) => call(`/demo/push/missed?deviceId=${phone}`)));
    // The list of messages has been spread into an object, so a key 0 means that at least one
    // message waits.
    expect(missed.map((messages) => 0 in messages)).toEqual([true, false]);
  });

  test.each(['payment', 'sign-in'])('need not be turned on for a %s once it is registered', async (event) => {
    const trigger = () => call(`/demo/events/${event}`, { body: { personalCode: KADRI.personalId } });
    await ask(bank.signIn(KADRI.personalId, 'SMART_ID', DEVICE).accessToken, '{ __typename }');
    const hint = 'It needs biometrics turned on.';
    // The same event before and after registration: the hint must disappear once the key is there.
    expect(await trigger()).toMatchObject({ message: expect.stringContaining(hint) });
    await register();
    expect(await trigger()).toMatchObject({ message: expect.not.stringContaining(hint) });
  });

  test('confirms payments only as far as its holder has agreed', async () => {
    const { accessToken } = await register();
    const pay = (amount: number, event: string) =>
      call(`/demo/events/${event}`, { body: { personalCode: KADRI.personalId, amount } });
    // The limit is inclusive: 100 passes and 100.01 is refused.
    expect(await pay(100, 'payment')).toMatchObject({ status: 200 });
    expect(await pay(100.01, 'payment')).toMatchObject({ status: 422 });

    const phoneWithoutKey = bank.signIn(KADRI.personalId, 'SMART_ID', 'phone-2').accessToken;
    // Finds the newest pending payment with the registered phone's token, and then authorizes it
    // with the token under test. So phone-2 is tried on a payment that really exists.
    const authorize = async (token: string, method = 'BIO') => {
      const { data } = await ask(accessToken, '{ getPendingMastercardPayments { sessionId } }');
      const query = `mutation ($session: String, $code: String) {
        authorizeMastercardPayment(sessionId: $session, identityCode: $code, authenticationMethod: ${method})
      }`;
      const session = data.getPendingMastercardPayments.at(-1).sessionId;
      const answer = await ask(token, query, { session, code: KADRI.personalId });
      return answer.data.authorizeMastercardPayment;
    };
    // Moves the clock past the registration, so the purchase below is later than the last time the
    // holder was identified.
    time += 1000;
    await pay(24, 'card-payment');
    // Null where the phone has no key, but false where it has one and the authorization fails.
    expect(await authorize(phoneWithoutKey)).toBeNull();
    // The registration identified its holder before the purchase.
    expect(await authorize(accessToken)).toBe(false);
    // Signing in with the key identifies the holder again, after the purchase, and the same
    // payment can now be authorized.
    await signInWithKey(signed);
    expect(await authorize(accessToken)).toBe(true);
    await pay(900, 'card-payment');
    expect(await authorize(accessToken)).toBe(false);
    // Nobody has answered a Smart-ID request.
    expect(await authorize(accessToken, 'SMARTID')).toBe(false);
  });
});

describe('every query resolves for every person', () => {
  // Taken from the schema, so a new query is covered without a change here.
  const queries = Object.values(schema.getQueryType()?.getFields() ?? {});

  // Selects every field, down to the scalars, for which it returns nothing. A type with a scalar
  // `a` and an object `b` that holds `c` gives `{ a b{ c } }`. A type that led back to itself
  // would never end.
  const selectAll = (type: GraphQLOutputType): string => {
    const named = getNamedType(type);
    if (!isObjectType(named)) return '';
    return `{ ${Object.values(named.getFields())
      .map((field) => field.name + selectAll(field.type))
      .join(' ')} }`;
  };

  // Declares and passes only those arguments for which there is a variable of the same name. A
  // query without any gets no brackets at all, since GraphQL doesn't allow empty ones.
  const toQuery = ({ name, args, type }: GraphQLField<unknown, unknown>, variables: object) => {
    const given = args.filter((argument) => argument.name in variables);
    const declared = given.map((argument) => `$${argument.name}: ${argument.type}`);
    const passed = given.map((argument) => `${argument.name}: $${argument.name}`);
    const inBrackets = (parts: string[]) => (parts.length > 0 ? `(${parts.join(', ')})` : '');
    return `query ${name}${inBrackets(declared)} { ${name}${inBrackets(passed)} ${selectAll(type)} }`;
  };

  /** Other features may refuse an arbitrary request, but none may fail on it. */
  const mustSucceed = ({ astNode }: GraphQLField<unknown, unknown>) =>
    /features.(profiles|accounts)/.test(astNode?.loc?.source.name ?? '');

  // This bank is made while the tests are being collected, before any `beforeEach`, and only lends
  // its personal codes. Each test then finds its person by code in a bank of its own.
  test.each(createBank().people.map(({ personalCode }) => personalCode))('%s', async (code) => {
    // The added people's codes may be derived from today's date.
    time = Date.now();
    bank = createBank({ now: () => time });
    const person = bank.people.find(({ personalCode }) => personalCode === code);
    const { accessToken } = bank.signIn(code);

    for (const role of person?.roles ?? []) {
      const [account] = accountsOf(role);
      // One supply for all queries; `toQuery` takes from it by argument name. The start date is
      // the first of the month: 2026-11-18 becomes 2026-11-01.
      const variables = {
        username: person?.username,
        profileCustomerNumber: role.customer.number,
        accountNumber: account?.iban,
        currency: account?.currency,
        payment: { id: account?.bookings.at(-5)?.id },
        startDate: isoDate(time).replace(/..$/, '01'),
        keyword: 'ruvo',
        phoneNumbers: ['5550 1001'],
        aliasFindRequest: { ibans: [account?.iban] },
      };
      for (const rootField of queries) {
        // A role may show no account, and then a query that asks for an account number has nothing
        // to be tried with.
        if (!account && rootField.args.some(({ name }) => name === 'accountNumber')) continue;
        const { errors = [] } = await ask(accessToken, toQuery(rootField, variables), variables);
        const messages: string[] = errors.map(({ message }: Error) => message);
        // Compares the messages themselves, with the query's name as a label, so a failure shows
        // at once which query said what.
        if (mustSucceed(rootField)) expect(messages, rootField.name).toEqual([]);
        else expect(messages, rootField.name).not.toContain('Technical error');
      }
    }
  });
});

test('a reminder of unconfirmed payments leads to the customer who has them', async () => {
  const { person } = bank.world.cast.rein;
  const unconfirmed = ordersOf(bank.world.cast.tiit.customer).filter(({ stage }) => stage === 'unconfirmed');
  // `ordersOf` returns the list that the bank itself works with, so pushing into it gives the
  // company unconfirmed payments. Its user then has them under a customer other than their own.
  ordersOf(bank.world.cast.rein.companies.weavers).push(...unconfirmed);
  await ask(bank.signIn(REIN.personalId, 'SMART_ID', DEVICE).accessToken, '{ __typename }');
  await call('/demo/events/unconfirmed-payments', { body: { personalCode: person.personalCode } });
  const missed = await call(`/demo/push/missed?deviceId=${DEVICE}`);
  // The messages are an array spread into an object, hence the key 0. The push must name the
  // customer to open.
  expect(missed).toMatchObject({ 0: { data: { personid: '512004' } } });
});

test('what falls due while nobody asks is booked on its day, and finds the money that a deposit pays out then', async () => {
  const { ledger, cast } = bank.world;
  const { customer, accounts, person } = cast.kadri;
  const { everyday } = accounts;
  // Leaves exactly 900.00 usable, too little for the 1,200.00 of the order below.
  ledger.transfer({ from: everyday, to: { name: 'Autopood' }, cents: balanceOf(everyday).usable - 900_00 });
  const ends =
    depositsOf(customer).find(({ renewal, months }) => renewal === 'F' && months === 6)?.endDate ?? '';
  const payee = { beneficiaryName: 'Ehitaja', beneficiaryIban: 'EE119100000060110245', description: 'Köök' };
  const [by] = person.roles;
  if (!by) throw new Error('Kadri has no role');
  // Due on the very day the deposit ends. The order is already confirmed, so nothing but the date
  // and the money holds it back.
  ordersOf(customer).push(
    order(
      {
        ...payee,
        id: 'kitchen',
        stage: 'awaiting',
        account: everyday,
        cents: 1200_00,
        dueAt: noonOf(ends),
        confirmed: { by, at: time },
      },
      time,
    ),
  );

  // Jumps to 20 days after the deposit's end without a request in between. The next call, whatever
  // it asks for, has to make up for all those days.
  time = noonOf(addDays(ends, 20));
  await call('/demo');

  // Lists the day and the cents of each booking with this text. Older bookings with the same text
  // are left out by the lower bound, 26 days before the deposit's end.
  const days = (text: string) =>
    everyday.bookings.flatMap(({ description, time: at, cents }) =>
      description === text && at > noonOf(addDays(ends, -26)) ? [`${isoDate(at)} ${cents}`] : [],
    );
  // Booked once, on the day it was due and not on the day of the request. As only 900.00 was
  // usable, the deposit must have been paid out first.
  expect(days('Köök')).toEqual([`${ends} -120000`]);
  // Two monthly payments fell due during the jump, and each must bear its own date.
  expect(days('Õppemaks')).toEqual(['2026-11-22 -3500', '2026-12-22 -3500']);
});
