// @vitest-environment node
// What a stranger learns of a card who has nothing but a valid token, and what a confirmation reveals.
import { createHash, randomUUID } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { type Bank, createBank } from '../../bank.ts';
import { MINUTE } from '../../server/values.ts';
import { cardsOf, changeCard } from './cards.ts';

const VERIFIER = 'a-verifier-that-only-this-phone-knows-0123456789-abcdefghi';
/**
 * This is the S256 challenge of PKCE, the SHA-256 of the verifier in base64url. The confirmation
 * is started with the challenge, and askForPin later sends the verifier itself, so the two must
 * stay a pair.
 */
const codeChallenge = createHash('sha256').update(VERIFIER).digest('base64url');
const PHONE = 'phone-1';

/**
 * The bank reads its clock through a closure over this variable, so a test moves time by adding to
 * it. The hooks below set all three variables anew before each test, and no spent confirmation
 * carries over.
 */
let time: number;
let bank: Bank;
let token: string;

beforeEach(() => {
  time = new Date(2026, 10, 18, 12).getTime();
  bank = createBank({ now: () => time, phoneDelay: 0 });
  token = bank.signIn(bank.world.cast.kadri.person.personalCode).accessToken;
});

/**
 * A body makes the call a POST, and without one it is a GET. The extra headers are spread last, so
 * a test can replace the token or the phone. The status is not looked at: a refusal shows only in
 * the JSON.
 */
const call = async (path: string, body?: object, headers: Record<string, string> = {}) => {
  const request = new Request(`http://bank${path}`, {
    method: body ? 'POST' : 'GET',
    headers: { authorization: `Bearer ${token}`, deviceId: PHONE, ...headers },
    body: body && JSON.stringify(body),
  });
  return (await bank.fetch(request)).json();
};

/**
 * Looked up again on each call, so the card is that of the current bank and not of an earlier
 * test.
 */
const card = () => {
  const [found] = cardsOf(bank.world.cast.kadri.customer).filter(({ kind }) => kind === 'DEBIT');
  if (!found) throw new Error('Kadri has no debit card');
  return found;
};

/** `for`: the secret that the confirmation names. */
const confirm = async (secret?: 'viewPin' | 'viewPan') => {
  const path = '/ib/public/rest/confirmation';
  // With a secret the path ends in `v2/r/viewPan`, for instance. Without one it ends in `r/false`,
  // and the confirmation then serves for either secret or for a card payment.
  const { authenticationSessionId } = await call(`${path}/start/${secret ? `v2/r/${secret}` : 'r/false'}`, {
    authenticationMethod: 'SMART_ID',
    codeChallengeMethod: 'S256',
    codeChallenge,
    personalId: bank.world.cast.kadri.person.personalCode,
  });
  // The bank is created with a phone delay of 0, so the first look at the status already carries
  // the code and no polling is needed.
  const { code } = await call(`${path}/${authenticationSessionId}/status/r`);
  return code;
};

type Asked = { requestId?: string; phone?: string };

/**
 * By default each question has an id of its own and so counts as a new request. Only a test that
 * passes the same `requestId` twice is repeating itself.
 */
const ask = async (field: string, { requestId = randomUUID(), phone = PHONE }: Asked) => {
  const { number } = bank.world.cast.kadri.customer;
  // `replace` with a string changes the first bracket only, so the customer and card arguments go
  // in front of those the field already has.
  const query = `{ secret: ${field.replace('(', `(profileCustomerNumber: "${number}", cardNumber: "${card().number}", `)} }`;
  const { data } = await call('/ib/graphql', { query }, { XRequestID: requestId, deviceId: phone });
  // GraphQL answers a refused field with null, which becomes undefined here, as the expectations
  // below want it.
  return data?.secret ?? undefined;
};
const askForCvc = (asked: Asked = {}) => ask('getCardCvv(username: "70241170")', asked);
const askForPin = (code: string, asked: Asked = {}) =>
  ask(`getCardPin(confirmationCode: "${code}", codeVerifier: "${VERIFIER}")`, asked);

test('a valid token alone reads no CVC', async () => {
  expect(await askForCvc()).toBeUndefined();
});

test.for([
  { named: 'viewPan', cvc: true, pin: false },
  { named: 'viewPin', cvc: false, pin: true },
  { named: undefined, cvc: true, pin: true },
] as const)('a confirmation that names $named reveals one such secret, once', async ({ named, cvc, pin }) => {
  const first = await confirm(named);
  // The CVC is asked for first. For the unnamed confirmation this uses it up, which is why the PIN
  // on the next line is expected only where the CVC was refused.
  expect(await askForCvc()).toBe(cvc ? card().cvc : undefined);
  expect(await askForPin(first)).toBe(pin && !cvc ? card().pin : undefined);
  expect(await askForCvc()).toBeUndefined();

  // The same again in the other order, so that now the PIN uses up an unnamed confirmation and the
  // CVC is refused.
  const second = await confirm(named);
  expect(await askForPin(second)).toBe(pin ? card().pin : undefined);
  expect(await askForCvc()).toBe(cvc && !pin ? card().cvc : undefined);
  expect(await askForPin(second)).toBeUndefined();
});

test.for([
  { named: 'viewPan', pays: false },
  { named: undefined, pays: true },
] as const)(
  'one that names $named approves a card payment on its own phone: $pays, and reveals nothing besides',
  async ({ named, pays }) => {
    const { personalCode } = bank.world.cast.kadri.person;
    const purchase = async () => {
      time += 1000;
      await call('/demo/events/card-payment', { personalCode, amount: 5 });
      // The purchase is made at once but paid only when the returned function is called, so that a
      // confirmation can come in between. The last waiting payment is taken to be the newest.
      return async (deviceId = PHONE) => {
        const { data } = await call('/ib/graphql', {
          query: '{ waiting: getPendingMastercardPayments { id: sessionId } }',
        });
        const query = `mutation { isPaid: authorizeMastercardPayment(sessionId: "${data.waiting.at(-1).id}", identityCode: "${personalCode}", authenticationMethod: SMARTID) }`;
        return (await call('/ib/graphql', { query }, { deviceId })).data.isPaid;
      };
    };
    const pay = await purchase();
    await confirm(named);
    // Where somebody else may have the cardholder's session.
    expect(await pay('phone-2')).toBe(false);
    expect(await pay()).toBe(pays);
    // Where the payment went through, it has used up the confirmation. Where it was refused, the
    // confirmation is still there for the CVC it names.
    expect(await askForCvc()).toBe(pays ? undefined : card().cvc);

    const payAfterwards = await purchase();
    await confirm();
    // Here the CVC is read first, and the payment finds nothing left to approve it.
    expect(await askForCvc()).toBe(card().cvc);
    expect(await payAfterwards()).toBe(false);
  },
);

test('a session that was begun elsewhere passes for none of the person’s phones', async () => {
  const { personalCode } = bank.world.cast.kadri.person;
  const { accessToken } = bank.signIn(personalCode, 'SMART_ID', 'phone-2');
  // Only the token is replaced. `call` still sends this phone's id, so the session from phone-2
  // claims to be on phone-1.
  const elsewhere = { authorization: `Bearer ${accessToken}` };
  const query = '{ waiting: getPendingMastercardPayments { id: sessionId devices { pushToken } } }';
  // Makes it one of her phones.
  await call('/ib/graphql', { query });
  time += 1000;
  await call('/demo/events/card-payment', { personalCode, amount: 5 });
  const [purchase] = (await call('/ib/graphql', { query }, elsewhere)).data.waiting;
  expect(JSON.stringify(purchase.devices)).not.toContain(PHONE);

  await confirm();
  const pay = `mutation { isPaid: authorizeMastercardPayment(sessionId: "${purchase.id}", identityCode: "${personalCode}", authenticationMethod: SMARTID) }`;
  // The refused attempt comes first, so the success on the next line also shows that it did not
  // use up the confirmation.
  expect((await call('/ib/graphql', { query: pay }, elsewhere)).data.isPaid).toBe(false);
  expect((await call('/ib/graphql', { query: pay })).data.isPaid).toBe(true);

  await confirm('viewPan');
  const { number } = bank.world.cast.kadri.customer;
  const read = `{ cvc: getCardCvv(profileCustomerNumber: "${number}", cardNumber: "${card().number}") }`;
  expect((await call('/ib/graphql', { query: read }, elsewhere)).data.cvc).toBeNull();
  expect(await askForCvc()).toBe(card().cvc);
});

test('a confirmation holds for two minutes, on its own phone', async () => {
  await confirm('viewPan');
  expect(await askForCvc({ phone: 'phone-2' })).toBeUndefined();
  // Exactly two minutes later is already too late.
  time += 2 * MINUTE;
  expect(await askForCvc()).toBeUndefined();
});

test('a repeated request reads its secret again, until the right to it ends', async () => {
  const requestId = randomUUID();
  await confirm('viewPan');
  expect([await askForCvc({ requestId }), await askForCvc({ requestId })]).toEqual([card().cvc, card().cvc]);
  // Blocking the card ends the right to see its CVC, and then the id that worked twice does not
  // help either.
  changeCard(card(), { state: 'CARD_BLOCKED' });
  expect(await askForCvc({ requestId })).toBeUndefined();
});
