// The harness of screen and flow tests: `openApp` starts the whole application on a new phone, in front of a
// demonstration bank of its own, on a fake clock. Everything is undone when the test ends.
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { onTestFinished, vi } from 'vitest';
import { App } from '@/app/App';
import { Providers } from '@/app/Application';
import { prepare as prepareProcess } from '@/app/startup/preparation';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { restartDoubts } from '@/core/changes/doubts';
import { forgetBankTime } from '@/core/clock';
import { DEFAULT_CONFIG, type LastPerson } from '@/core/configuration/configuration';
import { changeConfiguration, loadConfiguration } from '@/core/configuration/configurationRecord';
import { getDeviceId } from '@/core/device/device';
import { showTheme } from '@/core/device/systemTheme';
import { Theme } from '@/core/enumerations';
import { startPushIntake } from '@/core/push/pushIntake';
import { removeItems, setItemData } from '@/core/storage';
import { logout } from '@/core/store/authentication';
import { dispatch, getState, rootReducer } from '@/core/store/store';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { openSession } from '@/features/auth/session/openSession';
import type { LanguageCode } from '@/i18n/i18n';
import { setLanguageFromStorage } from '@/i18n/languages';
import { openApplication } from '@/platform/browserPhone/lifecycle.web';
import { receivePush } from '@/platform/browserPhone/pushService.web';
import { getUniqueId } from '@/platform/device';
import { deleteKeys } from '@/platform/hardwareKey';
import { openURL } from '@/platform/links';
import { manifest } from '@/platform/manifest';
import { Text } from '@/ui/text/Text';
import { registerBiometricKey } from './biometricKey';
import { until, wait } from './clock';
import { connectBank, type TestBank } from './connectBank';
import { describePage } from './page';
import { press } from './user';
import './matchers';

export { settled, until, wait } from './clock';
export { texts } from './page';
export { control, field, notSee, press, pressBackKey, pressKeys, see, swipe, turnTo, type } from './user';

type Routes = ReactNavigation.RootParamList;
type Route = {
  [Name in keyof Routes]: undefined extends Routes[Name] ? [Name, Routes[Name]?] : [Name, Routes[Name]];
}[keyof Routes];

type Person = TestBank['people'][number];

type Options = {
  /** The first name of a person of the demonstration bank. */
  as?: string;
  /** False leaves the person at the sign-in screen. */
  signedIn?: boolean;
  /** The name of a customer whom the person acts for. */
  profile?: string;
  /** How the person signs in, and so how they sign. `BIO_KEY` registers a key first. */
  method?: 'SMART_ID' | 'MOBILE_ID' | 'BIO_KEY';
  /** The time at the start: the phone's, unless it names a zone. The bank's history is dated back from it. */
  date?: string;
  /** The phone's time zone. The bank's is Tallinn's. */
  zone?: string;
  /** How far the phone's clock is ahead of the bank's, in milliseconds. */
  phoneAhead?: number;
  language?: LanguageCode;
  /** A route's name and parameters, opened over the home screen. */
  route?: Route;
  /** The link that starts the application, without its scheme. */
  link?: string;
  /** The only screen, inside the real providers: for a hook, or a part that no route opens by itself. */
  content?: ReactNode;
  /** The routes that `content` may open. Each reads "The page <name>". */
  exits?: (keyof Routes)[];
  /** Runs before the application starts: faults, changes to the bank's data, the phone's settings. */
  prepare?: (context: { bank: TestBank; person: Person }) => unknown;
};

/** Long enough, in milliseconds, for a test to read a verification code or cancel. */
const PHONE_DELAY = 2000;
/** In milliseconds: the checks that follow a sign-in are over by then. */
const START_UP = 1000;

/** Not the store's: a test of a part may have come before. */
const initialState = rootReducer(undefined, { type: 'PROFILE_SWITCHED' });

let isPushIntakeStarted = false;

const resetPhone = async (language: LanguageCode) => {
  // The application reads the device id once per process.
  const deviceId = await getUniqueId();
  localStorage.clear();
  localStorage.setItem('phone:id', deviceId);
  sessionStorage.clear();
  await navigator.clipboard.writeText('');
  await removeItems(() => true);
  await Promise.all(['biometricSignIn', 'keyStoreTrial'].map(deleteKeys));
  // A sign-out keeps what belongs to the phone; a new test starts without that, too.
  restartDoubts();
  Object.assign(getState(), initialState);
  forgetBankTime();
  await loadConfiguration();
  changeConfiguration({
    ...DEFAULT_CONFIG,
    tourHasShown: true,
    extendedLoginIsOffered: true,
    biometricsLoginOfferedCount: Number.MAX_SAFE_INTEGER,
  });
  await setItemData('lang', language);
  await setLanguageFromStorage();
  showTheme(Theme.LIGHT);
  // It reads the phone only once in a process. By now, the phone has no long session.
  await prepareProcess();
  if (!isPushIntakeStarted) startPushIntake();
  isPushIntakeStarted = true;
};

const closeApp = async () => {
  cleanup();
  dispatch(logout());
  for (const dialog of document.querySelectorAll('dialog')) dialog.close();
  // Ends pending work now, so that it doesn't leak into the next test.
  await vi.advanceTimersByTimeAsync(60_000);
  openApplication();
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  vi.restoreAllMocks();
};

/** What the phone remembers of a person who has signed in on it. */
export const lastPersonOf = (person: Person, method: Options['method'] = 'SMART_ID'): LastPerson => ({
  authenticationMethod: method === 'MOBILE_ID' ? 'mid' : 'sid',
  personalCode: person.personalCode,
  personalCodeCountry: 'EE',
  phoneNumber: person.phoneNumber,
  name: `${person.firstName} ${person.lastName}`,
});

const signIn = async (bank: TestBank, person: Person, method: Options['method']) => {
  const signingMethod = method === 'MOBILE_ID' ? method : 'SMART_ID';
  const tokens = bank.signIn(person.personalCode, signingMethod, await getDeviceId());
  await keepTokens(tokens, () => false);
  changeConfiguration({ lastPerson: lastPersonOf(person, method) });
  openSession(tokens);
};

const switchProfile = async (name: string) => {
  await press(getState().profile.currentProfile.customerName);
  await press(name);
  await until(() => {
    if (getState().profile.currentProfile.customerName !== name) throw new Error(`${name} did not open`);
  });
  await wait(START_UP);
};

/** Navigates as a screen would. */
export const navigate = async (...[name, params]: Route) => {
  await until(() => {
    if (!rootNavigation.isReady()) throw new Error(`Nothing can be opened yet\n\n${describePage()}`);
  });
  act(() => rootNavigation.dispatch({ type: 'NAVIGATE', payload: { name, params } }));
};

/** Opens a link, given without its scheme, while the application runs. */
export const openLink = (link: string) => act(() => openURL(`${manifest.scheme}://${link}`));

/** The name and parameters of the focused screen. */
export const currentRoute = () => rootNavigation.getCurrentRoute();

const Stack = createNativeStackNavigator();

/** Mounts the application, again if it is mounted. The store and the phone stay as they are. */
export const startApp = async (content?: ReactNode, exits: Options['exits'] = []) => {
  cleanup();
  if (content === undefined) render(<App />);
  else {
    render(
      <Providers>
        <NavigationContainer ref={rootNavigation}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="Content">{() => content}</Stack.Screen>
            {exits.map((name) => (
              <Stack.Screen key={name} name={name}>
                {() => <Text>{`The page ${name}`}</Text>}
              </Stack.Screen>
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </Providers>,
    );
  }
  await wait(START_UP);
};

export const openApp = async ({
  as = 'Kadri',
  signedIn = true,
  profile,
  method,
  date = '2026-03-20T12:00:00',
  zone,
  phoneAhead = 0,
  language = 'en',
  route,
  link = '',
  content,
  exits,
  prepare,
}: Options = {}) => {
  if (zone) vi.stubEnv('TZ', zone);
  vi.useFakeTimers({ now: new Date(date).getTime() + phoneAhead });
  onTestFinished(closeApp);
  window.history.replaceState({}, '', `/${link}`);
  const bank = connectBank({ phoneDelay: PHONE_DELAY, phoneAhead });
  const person = bank.people.find(({ firstName }) => firstName === as);
  if (!person) throw new Error(`The bank knows nobody named ${as}`);
  const { personalCode } = person;

  await bank.demo('conditions', { hasNews: false });
  await resetPhone(language);
  await prepare?.({ bank, person });
  if (signedIn) await signIn(bank, person, method);
  await startApp(content, exits);

  if (method === 'BIO_KEY') await registerBiometricKey();
  if (profile) await switchProfile(profile);
  if (route) await navigate(...route);

  return {
    bank,
    person,
    /** Triggers an event of the `/demo` page for the person, and delivers its push messages. */
    event: async (name: string, fields: object = {}) => {
      await bank.demo(`events/${name}`, { personalCode, ...fields });
      await deliverPushMessages(bank);
    },
    /** How Smart-ID or Mobile-ID answers from now on: 'confirm', 'refuse', 'wrongCode', 'silence', … */
    phoneAnswers: (answer: string) => bank.demo('phone', { personalCode, answer }),
    /** Takes the phone off the network, or brings it back. */
    setOnline: (isOnline: boolean) => {
      vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
      if (isOnline) bank.restore();
      else bank.loseConnection();
      act(() => void window.dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
    },
  };
};

/** There is no event stream here: the messages wait at the bank, as they do for a closed page. */
const deliverPushMessages = async (bank: TestBank) => {
  const query = new URLSearchParams({ deviceId: await getUniqueId() });
  const response = await bank.fetch(new Request(`${location.origin}/demo/push/missed?${query}`));
  for (const message of await response.json()) await act(() => receivePush(message));
};
