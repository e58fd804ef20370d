// Cryptography runs on other threads, in real time.
import { trackRealWork } from './clock';

const { subtle } = crypto;
const methods = [
  'decrypt',
  'digest',
  'encrypt',
  'exportKey',
  'generateKey',
  'importKey',
  'sign',
  'verify',
] as const;
for (const method of methods) {
  const original = subtle[method];
  Object.assign(subtle, {
    [method]: (...values: unknown[]) => trackRealWork(Reflect.apply(original, subtle, values)),
  });
}

/** Making a key pair takes longer than many a test, so each test reuses those of the tests before it. */
const pairs: unknown[] = [];
let used = 0;

export const reuseKeyPairs = () => {
  used = 0;
};

const { generateKey } = subtle;
Object.assign(subtle, {
  generateKey: (...values: unknown[]) => {
    const generate = () => Reflect.apply(generateKey, subtle, values);
    if (Object(values[0]).name !== 'RSASSA-PKCS1-v1_5') return generate();
    pairs[used] ??= generate();
    return pairs[used++];
  },
});
