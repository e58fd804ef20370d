/*
 * Sends links to the running application and checks which route ends up in front. The first test
 * walks every declared path as customers without accounts, the second holds a link back behind a
 * request to update data, and the third lets two links compete during sign-in. They cover the
 * timing and the closed screens that readLink alone knows nothing of.
 */
import { currentRoute, navigate, openApp, openLink, press, see, type, until, wait } from '@tests/app';
import { textsInFront } from '@tests/page';
import { expect, test, vi } from 'vitest';
import * as links from '@/platform/links';
import { manifest } from '@/platform/manifest';
import { DeepLinkingConfig } from './deepLinks';

const needsAccount = 'The link opens once you have an account with us.';
/**
 * A screen that shows this sentence is excused from the length check below, because it says why it
 * is empty.
 */
const onlyForOneself = 'You can join the donation programme only in your own name.';

/** Whoever has no account, and one screen that is there for them all the same. */
test.each([
  { as: 'Marko', notice: needsAccount, open: 'loans' },
  { as: 'Liis', notice: needsAccount, open: 'BonusPointsView' },
  {
    as: 'Rein',
    profile: 'Tartu Purjeklubi MTÜ',
    notice: 'You do not have rights to view accounts.',
    open: 'Partners',
  },
])('no link opens an empty page for $as $profile', async ({ as, profile, notice, open }) => {
  await openApp({ as, profile });
  const opened: (string | undefined)[] = [];
  // Each round returns to the overview tab, so that the next link starts from the same place and a
  // link that opens nothing is recorded as the overview.
  for (const path of DeepLinkingConfig.keys()) {
    await openLink(path);
    await wait(2000);
    // A title and one sentence are an empty page, unless it says why.
    if (!textsInFront().includes(onlyForOneself)) expect(textsInFront().length, path).toBeGreaterThan(2);
    opened.push(currentRoute()?.name);
    await navigate('overviewTab');
    await wait(1000);
  }
  // Guards against a false pass: if links opened nothing whatever, the list of closed screens
  // alone would still hold.
  expect(opened).toContain(open);
  for (const closed of ['AccountDetails', 'Debts', 'Statement', 'CreateDeposit', 'paymentsTab'])
    expect(opened).not.toContain(closed);

  await openLink('Statement');
  await see(notice);
});

test('a link waits until the customer’s data have been updated, or put off', async () => {
  await openApp({ as: 'Rein', profile: 'Kaasik ja Pojad OÜ' });
  await openLink('CreateDeposit');
  await wait(2000);
  await see("Please update company's data");
  // The link is held, not dropped: useLink reports it as opened only when it acts on it, and until
  // then it stays in useLinkToOpen.
  expect(currentRoute()?.name).toBe('overviewTab');
  await press('Remind me next time');
  await until(() => expect(currentRoute()?.name).toBe('CreateDeposit'));
});

test('a link that is tapped while the phone still looks for the one that has started it comes first', async () => {
  // The test settles this promise itself, and so decides when the start link becomes known.
  const { promise, resolve } = Promise.withResolvers<string>();
  await openApp({
    signedIn: false,
    prepare: () => void vi.spyOn(links, 'getInitialURL').mockReturnValue(promise),
  });
  await openLink('Partners');
  // Arrives after `Partners` is already stored. useLinkToOpen sets the start link only if there is
  // no other, so `Statement` is discarded.
  resolve(`${manifest.scheme}://Statement`);
  await press('Log in with Smart-ID');
  await type('Personal code or username', '48704152716', { submit: true });
  await until(() => expect(currentRoute()?.name).toBe('Partners'));
});
