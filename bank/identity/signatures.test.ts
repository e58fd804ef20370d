// @vitest-environment node
import { expect, test } from 'vitest';
import { createWorld } from '../server/world.ts';

test('a container is valid once, after signing, and only for its signer and subject', () => {
  // The world reads this variable as its clock, so the test moves time without waiting.
  let time = Date.now();
  const { signatures, phones, cast } = createWorld({ now: () => time, phoneDelay: 2000 });
  const { person } = cast.kadri;
  const subject = { to: 'EE1', amount: { value: '5.00', currency: 'EUR' }, reference: null };
  const { containerId } = signatures.start(person, subject);
  expect(signatures.redeem(containerId, person, subject)).toBe(false);

  // Exactly the delay is enough, since the phone is pending only while less has passed.
  time += 2000;
  expect(signatures.redeem(containerId, cast.rein.person, subject)).toBe(false);
  expect(
    signatures.redeem(containerId, person, { ...subject, amount: { value: '50.00', currency: 'EUR' } }),
  ).toBe(false);
  // Other key order, and the null reference left out: still the same subject. The failed attempts
  // above haven't used the container up.
  expect(
    signatures.redeem(containerId, person, { amount: { currency: 'EUR', value: '5.00' }, to: 'EE1' }),
  ).toBe(true);
  expect(signatures.redeem(containerId, person, subject)).toBe(false);

  // A refusal holds for later requests, so this one never completes.
  phones.setAnswer(person.personalCode, 'refuse');
  const refused = signatures.start(person, subject);
  time += 2000;
  expect(signatures.redeem(refused.containerId, person, subject)).toBe(false);
});
