/*
 * Checks that the paths under the internet bank's address get the `/master` part only on a
 * development back end.
 */
import { expect, test, vi } from 'vitest';

test.each([
  { ibankUri: 'https://ibank.bank.example', root: '', requests: '/i' },
  { ibankUri: 'https://test.bank.example', root: '', requests: '/i' },
  { ibankUri: 'https://ibank.ruvopank.example', root: '/master', requests: '/i/master' },
])(
  'a bank’s own internet bank is no development back end: $ibankUri',
  async ({ ibankUri, root, requests }) => {
    // The URLs are computed when `./endpoints` is first imported, so each case needs fresh modules
    // and must change the manifest before that import.
    vi.resetModules();
    const { manifest } = await import('@/platform/manifest');
    Object.assign(manifest.extra, { ibankUri, productionHost: 'ibank.bank.example' });
    expect(await import('./endpoints')).toMatchObject({
      IBANK_ROOT: ibankUri + root,
      REQUEST_PAYMENT_PAGE: `${ibankUri}${requests}/requestpmt?id=`,
      REQUEST_PAYMENT_IBANK_LINK: 'https://ibank.bank.example/i/requestpmt',
    });
  },
);
