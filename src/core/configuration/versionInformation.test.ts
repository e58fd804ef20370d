/*
 * Checks how the bank's two files are fetched, interpreted and carried into the configuration and
 * the store. The first tests call the reading functions directly with small made-up files; the
 * later ones run `followRemoteConfiguration` against a stubbed `fetch` and move fake time forward.
 * The modules are not reset in between, so the record and the store keep what earlier tests put
 * there.
 */
import { until } from '@tests/clock';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { bankTime, forgetBankTime, phoneTime } from '@/core/clock';
import { getState } from '@/core/store/store';
import { manifest } from '@/platform/manifest';
import { changeConfiguration, getConfiguration, loadConfiguration } from './configurationRecord';
import { followRemoteConfiguration } from './remoteConfiguration';
import {
  fetchVersionInformation,
  isOlderVersion,
  readVersionInformation,
  type VersionInformation,
} from './versionInformation';

/**
 * The helper below lists 10.0.0 only, so this phone finds its entry unless a test gives it another
 * version.
 */
const phone = { nativeVersion: '10.0.0', runtimeVersion: '10.0.0', osVersion: '8.1.0' };
const informationWith = (entry: VersionInformation['expo_app'][string]): VersionInformation => ({
  expo_app: { '10.0.0': entry },
  latestNative: { android: '10.0.0' },
});

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('the sign-in page of a hotel’s network does not set the bank’s clock', async () => {
  // Time stands still, so the two clocks can be compared for equality at the end.
  vi.useFakeTimers();
  forgetBankTime();
  const headers = { Date: 'Sat, 01 Jan 2000 00:00:00 GMT' };
  // The status is 200, so the answer passes the status check and fails only when it is parsed as
  // JSON. Its date must not have been used by then.
  vi.stubGlobal('fetch', async () => new Response('<title>Welcome to our hotel</title>', { headers }));
  await expect(fetchVersionInformation()).rejects.toThrow();
  expect(bankTime()).toBe(phoneTime());
});

describe('the version information', () => {
  beforeEach(() => {
    // In Estonia it is 23:30 on 31 March, half an hour before the next date begins.
    vi.useFakeTimers({ now: new Date('2024-03-31T20:30:00Z') });
  });

  // A deadline of tomorrow gives 1. Today gives 0, and so does a year ago, because negative counts
  // are raised to 0. No deadline gives -999. Android 8.1.0 is read as 8.1, which is below 9 but
  // not below 8.1.
  test.each([
    [{ ttl: '2024-04-01' }, { daysRemainingUntilUpdate: 1, hasSdkNotification: false }],
    [{ ttl: '2024-03-31' }, { daysRemainingUntilUpdate: 0 }],
    [{ ttl: '2023-03-31' }, { daysRemainingUntilUpdate: 0 }],
    [{}, { daysRemainingUntilUpdate: -999 }],
    [{ ttl: '2024-04-01', android_sdk: '9' }, { hasSdkNotification: true }],
    [{ ttl: '2024-04-01', android_sdk: '8.1' }, { hasSdkNotification: false }],
  ])('%j is parsed as %j', (entry, expected) => {
    const { appVersionInfo } = readVersionInformation(informationWith(entry), phone, []);
    expect(appVersionInfo).toMatchObject({ received: true, ...expected });
  });

  test('lists the unseen release notes, newest first', () => {
    const features = {
      '10.0.1': { et: ['a'], en: ['a'], ru: ['a'] },
      '10.0.2': { et: ['b'], en: ['b1', 'b2'] },
      '10.0.3': { et: ['c'], en: ['c'], ru: ['c'] },
    };
    // 10.0.1 has been shown, which leaves 10.0.3 and then 10.0.2. The latter has no Russian text
    // and adds nothing there, while `expoList` keeps all three keys, shown or not.
    const { featuresList, expoList } = readVersionInformation(informationWith({ features }), phone, [
      '10.0.1',
    ]);
    expect(featuresList).toEqual({ et: ['c', 'b'], en: ['c', 'b1', 'b2'], ru: ['c'] });
    expect(expoList).toEqual(['10.0.1', '10.0.2', '10.0.3']);
  });

  test('is empty for a version that the bank does not list', () => {
    // 9.0.0 has no entry, hence no notes, but it is still compared with the latest native version,
    // 10.0.0.
    const read = readVersionInformation(informationWith({}), { ...phone, nativeVersion: '9.0.0' }, []);
    expect(read).toMatchObject({ shouldUpdateNative: true, expoList: [], featuresList: { et: [] } });
  });
});

// Parts are compared as numbers: 9 is less than 10, although the text '9' sorts after '10'. A
// missing part counts as 0, so 10.0 equals 10.0.0.
test.each([
  ['9.9.1', '9.10.0', true],
  ['10.0.0', '9.9.9', false],
  ['10.0', '10.0.0', false],
  ['10.0', '10.0.1', true],
])('%s is older than %s: %s', (version, other, isOlder) => {
  expect(isOlderVersion(version, other)).toBe(isOlder);
});

test('a hanging connection does not block start-up', async () => {
  await loadConfiguration();
  // A value that the failed refresh has to leave alone.
  changeConfiguration({ tourHasShown: true });
  vi.useFakeTimers();
  // Never answers, and rejects only when the request is aborted, so the time limit alone can end
  // it.
  const hang = (_: unknown, { signal }: RequestInit) =>
    new Promise((_resolve, reject) => signal?.addEventListener('abort', reject));
  vi.stubGlobal('fetch', hang);

  const stop = followRemoteConfiguration();
  // The limit is 10,000 ms: at 9,900 the request is still pending, and at 10,200 it has been given
  // up.
  await vi.advanceTimersByTimeAsync(9900);
  // The flag stays set once a refresh has ended, so no earlier test in this file may complete one.
  expect(getState().misc).toMatchObject({ versionInfoReceived: false });
  await vi.advanceTimersByTimeAsync(300);
  stop();
  expect(getState().misc).toMatchObject({ versionInfoReceived: true });
  expect(getConfiguration()).toMatchObject({ appVersionInfo: { error: 'Failed' }, tourHasShown: true });
});

test('restrictions disable sign-in methods and announce the start and end of a downtime', async () => {
  vi.useFakeTimers();
  const notice = { title: 'Hooldus', details: 'Kell 2' };
  const downtime = {
    disabledAuthMethod: { SMART_ID: true },
    appDownTime: true,
    appDownTimeNotification: { et: notice, en: notice, ru: notice },
  };
  let restrictions: object | undefined = downtime;
  vi.stubGlobal('fetch', async (address: string) => {
    // Both files come through the same `fetch`. The version file always succeeds, so that only the
    // restrictions vary.
    if (!address.includes('restrictionsInfo.json')) return Response.json(informationWith({}));
    // An error response is not `ok`, so the fetching function throws as it does for a refusal by
    // the bank.
    return restrictions ? Response.json(restrictions) : Response.error();
  });
  const comeBackTo = async (news?: object) => {
    restrictions = news;
    // Stands for the return to the foreground, which makes the listener fetch both files again.
    document.dispatchEvent(new Event('visibilitychange'));
    await vi.advanceTimersByTimeAsync(1000);
  };

  const stop = followRemoteConfiguration();
  await until(() => expect(getState().misc).toMatchObject({ appDownTime: true }));
  expect(getConfiguration().disabledAuthMethod).toEqual({ SMART_ID: true, MOBILE_ID: false });
  // The request fails, so the downtime, its notice and the disabled method all stay.
  await comeBackTo(undefined);
  expect(getState().misc).toMatchObject({
    appDownTime: true,
    appWarning: false,
    appDownTimeNotification: { et: notice },
    disabledAuthMethods: { SMART_ID: true, MOBILE_ID: false },
  });
  // The file arrives but is empty: each missing field counts as false, which ends the downtime and
  // enables the method.
  await comeBackTo({});
  stop();
  await until(() => expect(getState().misc).toMatchObject({ appDownTime: false }));
  expect(getState().misc.disabledAuthMethods).toMatchObject({ SMART_ID: false });
});

test('an outdated version stays closed while the bank cannot be asked, and opens when it says so', async () => {
  vi.useFakeTimers();
  // Undefined means that the bank cannot be reached.
  let entry: VersionInformation['expo_app'][string] | undefined = { ttl: '2020-01-01' };
  vi.stubGlobal('fetch', async () =>
    entry
      ? Response.json({ expo_app: { [manifest.runtimeVersion]: entry }, latestNative: { android: '1' } })
      : Response.error(),
  );
  const daysLeftAfter = async (answer: typeof entry) => {
    entry = answer;
    document.dispatchEvent(new Event('visibilitychange'));
    await vi.advanceTimersByTimeAsync(1000);
    return getConfiguration().appVersionInfo.daysRemainingUntilUpdate;
  };

  const stop = followRemoteConfiguration();
  // The past deadline gives 0, the failed request keeps that 0, and an entry without a deadline
  // brings back -999.
  expect(await daysLeftAfter(entry)).toBe(0);
  expect(await daysLeftAfter(undefined)).toBe(0);
  expect(await daysLeftAfter({})).toBe(-999);
  stop();
});
