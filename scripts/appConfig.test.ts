import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test, vi } from 'vitest';

const encodedCertificates = {
  'of a web server': `
MIIBVTCCAQegAwIBAgIUVoGR3NlGvMw5UkJS2YW+eEs7AucwBQYDK2VwMA8xDTALBgNVBAMMBEJhbmswHhcNMjYxMjI5MjMx
NjU0WhcNMzYxMjI2MjMxNjU0WjAPMQ0wCwYDVQQDDARCYW5rMCowBQYDK2VwAyEAgJqzwLi20WWghHrbxbSn7eN/8vSZCt0O
BKloUW2Q6XmjdTBzMB0GA1UdDgQWBBT4i+9jmhD4NnT566P6g/X3L6LkBzAfBgNVHSMEGDAWgBT4i+9jmhD4NnT566P6g/X3
L6LkBzAPBgNVHRMBAf8EBTADAQH/MAsGA1UdDwQEAwIHgDATBgNVHSUEDDAKBggrBgEFBQcDATAFBgMrZXADQQDUKoFeWDkn
F+d9H/xSXYzLt9wbWDEtjwtdnySfzD6cjVLriM11wjRtXQ/i44NjSRkr/y6jobeuzxflM257u24K`,
  'that signs code, but not digitally': `
MIIBIjCB1aADAgECAhRNudTHAPeLU6e2H4qVwjn5U0/WYTAFBgMrZXAwDzENMAsGA1UEAwwEQmFuazAeFw0yNjEyMjkyMzE2
NTRaFw0zNjEyMjYyMzE2NTRaMA8xDTALBgNVBAMMBEJhbmswKjAFBgMrZXADIQAJBr7P4KXWp//cAqe9F1uj1SJTjZtgPD6j
Uei8I03DtKNDMEEwCwYDVR0PBAQDAgUgMBMGA1UdJQQMMAoGCCsGAQUFBwMDMB0GA1UdDgQWBBToeEopPPGzSemlOVyPW+Pm
jgLfljAFBgMrZXADQQDWVr0+Y8k5waU4ruG1gGTF/NPZi3l6LCQktoRbruyATYiE1/oX8EoGA4R7DkG1R+/zur3Si2VTH7px
iUwlBS4F`,
};

const writeCertificate = (name: keyof typeof encodedCertificates) => {
  const folder = mkdtempSync(join(tmpdir(), 'certificate-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = join(folder, 'updates.der');
  writeFileSync(file, Buffer.from(encodedCertificates[name], 'base64'));
  return file;
};

const readConfig = (settings: Record<string, string>) => {
  vi.resetModules();
  for (const [name, value] of Object.entries(settings)) vi.stubEnv(name, value);
  onTestFinished(() => void vi.unstubAllEnvs());
  return import('../app.config');
};

test.each([
  ['PRODUCTION_HOST', 'https://ibank.bank.example'],
  ['VERSION_CODE', ''],
])('a build is refused whose %s is %j', async (name, value) => {
  await expect(readConfig({ [name]: value })).rejects.toThrow(`${name} must be`);
});

test('a build for a bank is refused whose offers lead to the pages of the demonstration', async () => {
  const settings = { IBANK_URI: 'https://ibank.bank.example', SITE_URI: 'https://www.bank.example' };
  await expect(readConfig(settings)).rejects.toThrow('SOCIAL_INSURANCE_URI');
});

test.each(['of a web server', 'that signs code, but not digitally'] as const)(
  'a build is refused with a certificate %s, whose updates no phone would take',
  async (name) => {
    const settings = { UPDATES_URL: 'https://updates.example', UPDATES_CERTIFICATE: writeCertificate(name) };
    await expect(readConfig(settings)).rejects.toThrow('UPDATES_CERTIFICATE needs the key usage');
  },
);
