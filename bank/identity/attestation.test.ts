// @vitest-environment node

import { generateKeyPairSync, X509Certificate } from 'node:crypto';
import { expect, test } from 'vitest';
import { describeKey, issueChain, loadAndroidRoots, readChain, SecurityLevel } from './attestation.ts';
import { certify, createAuthority } from './certificates.ts';

/**
 * The public key is exported as DER SPKI, the form that `readChain` also returns, so the two can
 * be compared as base64.
 */
const makeKey = () => {
  const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  return { privateKey, publicKey: publicKey.export({ format: 'der', type: 'spki' }) };
};

const toBase64 = (bytes: Uint8Array) => Buffer.from(bytes).toString('base64');

test('a certificate chain attests its public key and challenge', async () => {
  const publicKey = toBase64(makeKey().publicKey);
  // The õ takes two bytes in UTF-8, so this also checks that the challenge survives encoding by
  // bytes.
  expect(await readChain(issueChain(publicKey, 'nK3x:õ'))).toEqual({ publicKey, challenge: 'nK3x:õ' });
});

test('an altered or malformed chain is rejected', async () => {
  const [leaf = '', root = ''] = issueChain(toBase64(makeKey().publicKey), 'challenge');
  const altered = Buffer.from(leaf, 'base64');
  // XOR with 1 flips the lowest bit of one byte, 0x30 to 0x31 for instance, and leaves the length
  // unchanged.
  altered.writeUInt8(altered.readUInt8(200) ^ 1, 200);
  // After the altered leaf come a root without a key description, text that is no certificate, an
  // empty chain and two values that aren't arrays. Each must give undefined, not an exception.
  for (const chain of [[toBase64(altered), root], [root], ['none'], [], 'text', null]) {
    expect(await readChain(chain)).toBeUndefined();
  }
});

test('Android’s own roots are known', async () => {
  const roots = await loadAndroidRoots();
  expect(roots.map(({ subject }) => subject)).toContain('serialNumber=f92009e853b6b045');
  // A root is self-signed, so its own key must verify it.
  expect(roots.every((root) => root.verify(root.publicKey))).toBe(true);
});

test('a real phone’s chain, through its maker’s batch, counts only under a trusted root and for a key in hardware', async () => {
  const maker = createAuthority('Phone maker');
  // The maker certifies the batch, the batch certifies the key, and the key signs the forgery.
  const [batch, key, forged] = [makeKey(), makeKey(), makeKey()];
  const batchCertificate = certify(maker, { name: 'Batch', publicKey: batch.publicKey });
  // Without a level, `describeKey` takes the trusted environment, which counts as hardware.
  const issue = (level?: (typeof SecurityLevel)[keyof typeof SecurityLevel]) =>
    certify(
      { name: 'Batch', privateKey: batch.privateKey },
      { name: 'Key', publicKey: key.publicKey, extension: describeKey('challenge', level) },
    );
  // The signature here is genuine; the chain must fail because the issuer is itself a described
  // key.
  const forgery = certify(
    { name: 'Key', privateKey: key.privateKey },
    { name: 'Forged', publicKey: forged.publicKey, extension: describeKey('challenge') },
  );
  const roots = [new X509Certificate(maker.certificate)];
  const read = (certificates: Uint8Array[], trusted = roots) =>
    readChain(certificates.map(toBase64), trusted);

  const proof = { publicKey: toBase64(key.publicKey), challenge: 'challenge' };
  expect(await read([issue(), batchCertificate, maker.certificate])).toEqual(proof);
  // The root may be left out of the chain: the batch certificate is then last and is checked
  // against the trusted roots.
  expect(await read([issue(), batchCertificate])).toEqual(proof);
  expect(await read([issue(), batchCertificate, maker.certificate], [])).toBeUndefined();
  // Without the batch certificate the link breaks, as the maker didn't issue the key itself.
  expect(await read([issue(), maker.certificate])).toBeUndefined();
  expect(await read([issue(SecurityLevel.SOFTWARE), batchCertificate])).toBeUndefined();
  expect(await read([forgery, issue(), batchCertificate])).toBeUndefined();
});
