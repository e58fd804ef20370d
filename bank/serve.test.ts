// @vitest-environment node
import { networkInterfaces } from 'node:os';
import { afterAll, expect, test } from 'vitest';
import { serve } from './serve.ts';

const KADRI = '48704152716';
/**
 * One server on free ports serves the whole file, so what a test changes in the bank, such as a
 * phone's answer, is still there for the next.
 */
const { address, bank, close } = await serve();
afterAll(close);

const externalAddress = Object.values(networkInterfaces())
  .flat()
  .find((network) => network?.family === 'IPv4' && !network.internal)?.address;

// By default `serve` listens on the loopback address alone, so a connection to this machine's own
// network address must fail. Without such an IPv4 address there is nothing to try.
test.skipIf(!externalAddress)('other machines cannot connect', async () => {
  await expect(fetch(`http://${externalAddress}:${new URL(address).port}/demo`)).rejects.toThrow();
});

// `1e999` overflows to Infinity when JSON is parsed, so the amount is tried both as text and as a
// number. `constructor` exists on every plain object, but the events are in a Map, which doesn't
// find it.
test.each([
  ['/ib/graphql', '{"query":', 400],
  ['/ib/graphql', '[]', 400],
  ['/demo/attestation', '{"publicKey":"no key"}', 400],
  ['/demo/conditions', '{"disabledAuthMethod":null}', 400],
  ['/demo/conditions', '{"appDownTime":"yes"}', 400],
  ['/eapi/handover/token', '{"targetUrl":"http://["}', 400],
  ['/demo/events/incoming-payment', `{"personalCode":"${KADRI}","amount":"1e999"}`, 400],
  ['/demo/events/incoming-payment', `{"personalCode":"${KADRI}","amount":1e999}`, 400],
  ['/demo/events/constructor', `{"personalCode":"${KADRI}"}`, 404],
])('POST %s with %s gets %i', async (path, body, status) => {
  // The GraphQL route authenticates before it reads the body, so these cases need a valid token to
  // get as far as their 400.
  const headers = { authorization: `Bearer ${bank.signIn(KADRI).accessToken}` };
  expect((await fetch(address + path, { method: 'POST', headers, body })).status).toBe(status);
});

test('an oversized body is refused', async () => {
  const response = await fetch(`${address}/demo/phone`, {
    method: 'POST',
    body: new Uint8Array(17 * 1024 * 1024),
  });
  expect(response.status).toBe(413);
});

test('a request without Content-Length reaches its route', async () => {
  // A stream's length isn't known in advance, so the request is sent in chunks and the body limit
  // can't decide by a header. Node's fetch demands `duplex` for such a body.
  const body = new Blob([JSON.stringify({ personalCode: KADRI, answer: 'confirm' })]).stream();
  const chunked = { method: 'POST', body, duplex: 'half' };
  expect((await fetch(`${address}/demo/phone`, chunked)).status).toBe(200);
  expect((await fetch(`${address}/eapi/authentication/long-session/1`, { method: 'DELETE' })).status).toBe(
    401,
  );
});

test('pages have the security headers, and the outside origin serves no bank routes', async () => {
  const { headers } = await fetch(`${address}/demo`);
  expect(headers.get('x-content-type-options')).toBe('nosniff');
  expect(headers.get('content-security-policy')).toContain("frame-ancestors 'self'");

  // `fetch` follows the redirect, so `url` is the final address: the prefix is gone and the query
  // kept. The 404 also shows that the application's index.html isn't offered there as a fallback.
  const outside = await fetch(`${address}/outside/demo?a=1`);
  expect([outside.url, outside.status]).toEqual([`${bank.world.outsideOrigin}/demo?a=1`, 404]);
});
