// @vitest-environment node

import { createPublicKey, generateKeyPairSync, X509Certificate } from 'node:crypto';
import { expect, test } from 'vitest';
import { issueChain, readChain } from './attestation.ts';

const makePublicKey = () =>
  generateKeyPairSync('rsa', { modulusLength: 2048 })
    .publicKey.export({ format: 'der', type: 'spki' })
    .toString('base64');

test('a certificate chain attests its public key and challenge', () => {
  const publicKey = makePublicKey();
  const chain = issueChain(publicKey, 'nK3x:õ');
  expect(readChain(chain)).toEqual({ publicKey, challenge: 'nK3x:õ' });
  const [leaf, root] = chain.map((certificate) => new X509Certificate(Buffer.from(certificate, 'base64')));
  expect(leaf?.checkIssued(root as X509Certificate)).toBe(true);
  expect(root?.verify(createPublicKey(root.publicKey.export({ format: 'pem', type: 'spki' })))).toBe(true);
});

test('an altered or malformed chain is rejected', () => {
  const [leaf = '', root = ''] = issueChain(makePublicKey(), 'challenge');
  const altered = Buffer.from(leaf, 'base64');
  altered.writeUInt8(altered.readUInt8(200) ^ 1, 200);
  for (const chain of [[altered.toString('base64'), root], [root], ['none'], [], 'text', null]) {
    expect(readChain(chain)).toBeUndefined();
  }
});
