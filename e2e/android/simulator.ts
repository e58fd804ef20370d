// A simulated Android phone with the release bundle installed, and a demonstration bank of its own.
import { createBank } from '@bank/bank';
import type { Conditions } from '@bank/server/conditions';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { onTestFinished } from 'vitest';
import type { PushMessage } from '@/platform/pushMessage';
import appConfig from '../../app.config';
import { linkedPackages } from './linkedPackages';
import { startProcess } from './native/appProcess';
import { createDevice, SCREEN } from './native/device';
import type { Intent, SavedState } from './native/host';
import { checkRoom, keyboardEvent } from './native/keyboard';
import { BANK, MAKERS_ROOT } from './native/phoneServices';
import { type Fiber, textOf, type View } from './native/viewTree';

/** A whole text or accessibility label, or a pattern within one. */
type Label = string | RegExp;

type Build = {
  hasFirebase?: boolean;
  hasWallet?: boolean;
  extra?: Record<string, string>;
  update?: object;
  /** What is tapped to open the application for the first time, if not its icon. */
  intent?: Intent;
  /** What the bank tells every application that starts. */
  conditions?: Partial<Conditions>;
};

const POLL = 250;
const DEFAULT_TIMEOUT = 20_000;
/** Every press is in the same place, so a button that has just appeared there must have been read. */
const READING_TIME = 1500;
const AFTER_PRESS = 800;

const labelsOf = (view: View) =>
  [view.name === 'RCTText' && textOf(view), view.props.accessibilityLabel, view.props.placeholder].filter(
    (label) => typeof label === 'string',
  );

const hasLabel = (view: View, label: Label) =>
  labelsOf(view).some((text) => (typeof label === 'string' ? text === label : label.test(text)));

const isNavigation = (value: unknown): value is NavigationContainerRef<ParamListBase> =>
  typeof Object(value).getRootState === 'function';

const findNavigation = (fiber: Fiber | null): NavigationContainerRef<ParamListBase> | undefined => {
  const value = fiber?.memoizedProps?.value;
  if (!fiber || isNavigation(value)) return isNavigation(value) ? value : undefined;
  return findNavigation(fiber.return);
};

export const startAndroid = async ({
  hasFirebase = false,
  hasWallet = false,
  extra,
  update,
  intent = {},
  conditions,
}: Build = {}) => {
  const clock = { now: Date.now() };
  const bank = createBank({ now: () => clock.now, phoneDelay: 1000, attestationRoots: MAKERS_ROOT });
  Object.assign(bank.world.conditions, conditions);
  const device = createDevice();
  const linked = await linkedPackages({ TAP_AND_PAY_SDK: hasWallet ? '1' : '' });
  const config = {
    ...appConfig,
    extra: { ...appConfig.extra, apiUri: BANK, ibankUri: BANK, ssoUri: BANK, ...extra },
  };
  let lost: RegExp | undefined;
  const launch = () =>
    startProcess({
      clock,
      device,
      linked,
      config,
      update,
      hasFirebase,
      fetch: async (request) => {
        if (!lost?.test(request.url)) return bank.fetch(request);
        lost = undefined;
        throw new Error('Unable to resolve host');
      },
    });
  let app = launch();
  let isRunning = true;
  /** What the activity was first opened with, which the system keeps while it is in the list of recent applications. */
  let task: Intent | undefined = intent;
  let savedState: SavedState | undefined;
  app.openActivity(intent);
  onTestFinished(() => app.stop());

  const endProcess = () => {
    if (app.hasActivity()) savedState = app.saveState();
    app.stop();
    isRunning = false;
  };
  const ensureProcess = () => {
    if (!isRunning) app = launch();
    isRunning = true;
  };

  const open = async (tapped?: Intent) => {
    ensureProcess();
    if (app.hasActivity()) app.reopenActivity(tapped);
    else {
      // The system opens the old activity again, and gives it what has been tapped before it has come to the front.
      app.openActivity(tapped ?? task ?? {}, tapped || !task ? undefined : savedState);
      task ??= tapped ?? {};
    }
    await wait(AFTER_PRESS);
  };

  /** Throws any errors that have occurred meanwhile. */
  const wait = async (milliseconds: number) => {
    await app.advance(milliseconds);
    const faults = [...app.faults];
    app.faults.clear();
    if (faults.length > 0) throw new Error(faults.join('\n'));
  };
  const texts = () => [...new Set(app.views.visible().flatMap(labelsOf))];

  const find = async (description: string, matches: (view: View) => boolean) => {
    for (let waited = 0; waited < DEFAULT_TIMEOUT; waited += POLL) {
      const view = app.views.visible().findLast(matches);
      if (view) return view;
      await wait(POLL);
    }
    throw new Error(`No ${description} on the screen, which shows: ${texts().join(' | ')}`);
  };
  const see = (label: Label) => find(`"${label}"`, (view) => hasLabel(view, label));
  const send = (view: View, type: string, event?: object) =>
    app.guard(() => app.views.send(view, type, event));

  /** The system cancels a touch that begins to scroll. */
  const touch = async (view: View, end: 'topTouchEnd' | 'topTouchCancel', place = 5) => {
    const finger = {
      identifier: 0,
      target: view.tag,
      pageX: place,
      pageY: place,
      locationX: 5,
      locationY: 5,
      timestamp: clock.now,
    };
    send(view, 'topTouchStart', { ...finger, changedTouches: [finger], touches: [finger] });
    await wait(50);
    send(view, end, { ...finger, changedTouches: [finger], touches: [] });
  };

  const press = async (label: Label) => {
    await see(label);
    // What has opened by itself ignores presses for its first second.
    await wait(READING_TIME);
    await touch(await see(label), 'topTouchEnd');
    await wait(AFTER_PRESS);
  };

  const scrollAndPress = async (label: Label) => {
    const view = await see(label);
    await touch(view, 'topTouchCancel', 300);
    await touch(view, 'topTouchEnd', 300);
    await wait(AFTER_PRESS);
  };

  const setKeyboard = (isShown: boolean) =>
    app.emit(isShown ? 'keyboardDidShow' : 'keyboardDidHide', keyboardEvent(isShown));

  const isField = ({ name }: View) => name === 'AndroidTextInput';

  const enterField = async (field: View, enter: () => void) => {
    send(field, 'topFocus');
    setKeyboard(true);
    enter();
    await wait(POLL);
    checkRoom(app.views.ancestorsOf(field), app.views.windows().length > 0);
    const entered = app.views.all().find(({ tag }) => tag === field.tag);
    if (entered?.props.selectTextOnFocus)
      throw new Error('The text is selected again at the next layout, and the next digit replaces it');
    send(field, 'topBlur');
    setKeyboard(false);
    await wait(POLL);
  };

  const fill = async (label: Label, text: string) => {
    const field = await find(`field "${label}"`, (view) => isField(view) && hasLabel(view, label));
    const eventCount = Number(field.props.mostRecentEventCount ?? 0) + 1;
    await enterField(field, () => send(field, 'topChange', { text, eventCount }));
  };

  /** Opens the keyboard in each field of the screen. */
  const visitFields = async () => {
    for (const field of app.views.visible().filter(isField)) await enterField(field, () => undefined);
  };

  const back = async () => {
    const window = app.views.windows().at(-1);
    if (window) send(window, 'topRequestClose');
    else app.emit('hardwareBackPress', { timeStamp: clock.now });
    await wait(AFTER_PRESS);
  };

  return {
    bank,
    device,
    wait,
    texts,
    see,
    press,
    /** The user scrolls a screen that has just opened, and at once presses where the thumb began. */
    scrollAndPress,
    fill,
    visitFields,
    /** Presses the phone's back key. */
    back,
    /** Closes whatever modals are open, as far as the back key does. */
    closeModals: async () => {
      for (let attempt = 0; attempt < 5 && app.views.windows().length > 0; attempt += 1) await back();
    },
    /** What the views around this one keep free above it. */
    roomAbove: (view: View) =>
      app.views
        .ancestorsOf(view)
        .reduce((room, { props }) => room + Number(props.paddingTop ?? 0) + Number(props.top ?? 0), 0),
    /** What they keep free below it. */
    roomBelow: (view: View) =>
      app.views.ancestorsOf(view).reduce((room, { props }) => room + Number(props.paddingBottom ?? 0), 0),
    /** The widest of those views that have a width of their own. */
    greatestWidth: () => Math.max(...app.views.all().map(({ props }) => Number(props.width) || 0)),
    setKeyboard,
    /** The first visible native view of this name, and an event from it: `send(await view('RNCWebView'), 'topMessage', …)`. */
    view: (name: string) => find(name, (view) => view.name === name),
    send,
    /** What TalkBack has said by itself, the last at the end. */
    said: () => app.said,
    /** Whether the running process has used a native method, named "Module.method". */
    hasCalled: (name: string) => app.calls.has(name),
    /** How many modules of the bundle the running process has evaluated. */
    evaluatedModules: () => app.evaluatedModules(),
    /** The user goes to another application. */
    putAway: () => app.pauseActivity(),
    /** The network drops the application's next request to such an address. */
    loseNext: (address: RegExp) => {
      lost = address;
    },
    stop: () => app.stop(),
    /** The user closes the application, and opens it by its icon. */
    restart: () => {
      endProcess();
      ensureProcess();
      task = {};
      app.openActivity(task);
    },
    /** The system ends the application, which stays in the list of recent ones. */
    endProcess,
    /** The user removes it from that list. Its process goes on for a while. */
    close: () => {
      task = undefined;
      app.closeActivity();
    },
    /** The user changes the phone's font size or language, or with `scale` the size of everything, and returns. */
    changePhone: async ({ scale = SCREEN.scale } = {}) => {
      app.recreateActivity();
      const physical = { width: SCREEN.width * SCREEN.scale, height: SCREEN.height * SCREEN.scale };
      const metrics = { ...physical, scale, fontScale: 1 };
      app.emit('didUpdateDimensions', { windowPhysicalPixels: metrics, screenPhysicalPixels: metrics });
      await wait(AFTER_PRESS);
    },
    /** The user chooses it in that list. */
    openFromRecents: () => open(),
    tapLink: (link: string) => open({ link }),
    /** Firebase shows the notification of a message that arrives while the application isn't in the foreground. */
    receivePush: async (message: PushMessage & { messageId: string }) => {
      if (message.notification) device.pushes.set(message.messageId, message);
      ensureProcess();
      app.receivePush(message);
      await wait(AFTER_PRESS);
    },
    tapNotification: (messageId: string) => open({ messageId }),
    /** One that the application has shown before its process ended. */
    startByNotification: (identifier: string) => {
      device.tappedNotification = identifier;
      return open();
    },
    /** The application's navigation container, found through React's tree. */
    navigation: () => {
      const screen = app.views.all().find(({ name }) => name === 'RNSScreen');
      const navigation = screen && findNavigation(screen.fiber);
      if (!navigation) throw new Error(`No navigator is rendered. The screen shows: ${texts().join(' | ')}`);
      return navigation;
    },
  };
};

export type Android = Awaited<ReturnType<typeof startAndroid>>;
