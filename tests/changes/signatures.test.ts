// What has been signed is what is done: the bank refuses a signed change whose amounts, accounts or days are others.
import { expect, test } from 'vitest';
import { rights, standing } from './agreements';
import { cardChanges } from './cards';
import { payments } from './payments';
import { savings } from './savings';
import { waitFor, walk } from './steps';
import { openTrial } from './trial';

const signed = [
  'confirmRegularPaymentAgreement',
  'modifyRegularPaymentAgreement',
  'modifyEBillAgreement of an automatic payment',
  'initiateCharityAgreement',
  'sendWageReferralStatement',
  'addCustomerAuthority',
  'modifyCustomerAuthority',
  'modifyCard',
  'modifyCreditCardRepayment',
  'confirmPayment',
  'initiateDepositActivation of a term deposit',
  'modifyDeposit of a saver',
];
const changes = [...standing, ...rights, ...cardChanges, ...payments, ...savings];

/** Fields that the bank doesn't read, and the order of accounts with equal rights, which means nothing. */
const UNREAD =
  /minimumAmount|maxLimit|accounts\.\d+\.accountNumber|eBillAgreement\.startDate|modifyDeposit\.activationDate/;

const otherThan = (value: unknown, path: string) => {
  if (typeof value !== 'string') return undefined;
  if (/^\d{4}-\d\d-\d\d$/.test(value)) return value === '2026-03-26' ? '2026-03-27' : '2026-03-26';
  if (/^EE\d{18}$/.test(value)) return 'EE719100000020777120';
  return /\.value$/.test(path) ? String(Number(value) + 1) : undefined;
};

/** Copies of the value, each with one amount, account or day changed, and the path of that field. */
const tamperWith = (value: unknown, path = ''): [path: string, tampered: unknown][] => {
  const other = otherThan(value, path);
  if (other !== undefined) return UNREAD.test(path) ? [] : [[path, other]];
  return Object.entries(typeof value === 'object' && value ? value : {}).flatMap(([name, member]) =>
    tamperWith(member, `${path}.${name}`).map(([inner, tampered]): [string, unknown] => [
      inner,
      Array.isArray(value) ? value.with(Number(name), tampered) : { ...Object(value), [name]: tampered },
    ]),
  );
};

test.each(signed)('%s', async (name) => {
  const change = changes.find(({ operation, of }) => [operation, of].filter(Boolean).join(' of ') === name);
  if (!change) throw new Error(`No row is named "${name}"`);
  const { app, effects } = await openTrial(change);
  const results = new Map<string, 'refused' | 'accepted'>();
  let isTried = false;
  const handle = async (request: Request, ask: (request: Request) => Promise<Response>) => {
    const { url, method } = request;
    const { variables, ...operation } = await request.clone().json();
    const headers = new Headers(request.headers);
    headers.delete('XRequestID');
    for (const [path, tampered] of tamperWith(variables)) {
      const body = JSON.stringify({ ...operation, variables: tampered });
      const response = await app.bank.fetch(new Request(url, { method, headers, body }));
      results.set(path, (await response.json()).errors ? 'refused' : 'accepted');
    }
    isTried = true;
    return ask(request);
  };
  app.bank.on(change.operation, handle, { once: true });
  await walk(app, change.commit);
  await waitFor('the request', () => isTried);
  expect(new Set(results.values()), JSON.stringify([...results])).toEqual(new Set(['refused']));
  // The refusals haven't used the signature up: what was signed is then done.
  await waitFor('what was signed', () => effects() === 1);
});
