// One run of the release bundle over the simulated native side.
import { globSync, readFileSync } from 'node:fs';
import { setImmediate as nextTurn } from 'node:timers/promises';
import vm from 'node:vm';
import type { PushMessage } from '@/platform/pushMessage';
import type { Device, ModulesByPackage, Native } from './device';
import { EventEmitter, expoModules, expoRuntime } from './expoModules';
import { createHermesContext } from './hermes';
import { createHost, type Intent, type SavedState } from './host';
import { type Clock, createTimers } from './timers';
import { lenient, turboModules } from './turboModules';
import { createViewTree } from './viewTree';

export type ProcessOptions = Pick<Native, 'config' | 'update' | 'hasFirebase' | 'fetch'> & {
  device: Device;
  clock: Clock;
  /** The packages whose native side exists. */
  linked: Set<string>;
};

export const readBundle = () => {
  const [path] = globSync('dist-android/_expo/static/js/android/*.js');
  if (!path) throw new Error('There is no Android bundle: run `npm run bundle-android` first');
  return { path, code: readFileSync(path, 'utf8') };
};

/** From the activity's return until its window has the focus. */
const TIME_TO_FOCUS = 100;

/** React tells the roots of an application from its other views by their last digit. */
const ROOT_TAG_STEP = 10;

type Define = (factory: (...members: unknown[]) => void, ...rest: unknown[]) => void;

let script: vm.Script | undefined;

const compileBundle = () => {
  const { path, code } = readBundle();
  return new vm.Script(code, { filename: path });
};

const describe = (error: unknown) =>
  String(Object(error).stack ?? error)
    .split('\n')
    .slice(0, 6)
    .join('\n')
    .slice(0, 1200);

/** Counts the modules that the bundle evaluates: it defines each of them through `__d`. */
const countModules = (context: object) => {
  let evaluated = 0;
  let defineModule: Define | undefined;
  Object.defineProperty(context, '__d', {
    set: (define: Define) => {
      defineModule = (factory, ...rest) =>
        define(
          (...members) => {
            evaluated += 1;
            factory(...members);
          },
          ...rest,
        );
    },
    get: () => defineModule,
  });
  return { evaluated: () => evaluated };
};

/** Starts JavaScript. It renders only once there is an activity. */
export const startProcess = ({ clock, linked, ...options }: ProcessOptions) => {
  const host = createHost();
  const faults = new Set<string>();
  /** Every native call, as "Module.method". */
  const calls = new Set<string>();
  const requests = new Set<Promise<unknown>>();
  /** Of the answers that are on their way. */
  const arrivals: (() => void)[] = [];
  const callableModules = new Map<string, () => { emit: (name: string, event: unknown) => void }>();
  const timers = createTimers(clock, host.areTimersRunning);
  const context = createHermesContext(() => clock.now + options.device.clockAhead);
  const modules = countModules(context);

  const guard = (run: () => void) => {
    try {
      run();
    } catch (error) {
      faults.add(`Uncaught: ${describe(error)}`);
    }
  };
  const emit = (name: string, event: unknown) =>
    guard(() => callableModules.get('RCTDeviceEventEmitter')?.().emit(name, event));

  const native: Native = {
    ...options,
    ...timers.globals,
    host,
    emit,
    said: [],
    now: () => clock.now,
    fault: (description) => void faults.add(description),
    error: (code) => Object.assign(new context.Error(code), { code }),
    fetch: async (request) => {
      const response = options.fetch(request);
      requests.add(response);
      await Promise.allSettled([response]);
      await new Promise<void>((arrive) => {
        arrivals.push(arrive);
      });
      requests.delete(response);
      return response;
    },
  };
  const views = createViewTree(native, linked);

  const recordCalls = (moduleName: string, module: object) =>
    new Proxy(module, {
      get: (target, name) => {
        calls.add(`${moduleName}.${String(name)}`);
        return Reflect.get(target, name);
      },
    });
  const link = (packages: ModulesByPackage, wrap: (members: object) => object) =>
    Object.fromEntries(
      Object.entries(packages)
        .filter(([packageName]) => linked.has(packageName))
        .flatMap(([, modules]) => Object.entries(modules))
        .map(([name, members]) => [name, recordCalls(name, wrap(members))]),
    );

  Object.assign(context, timers.globals, {
    RN$Bridgeless: true,
    RN$registerCallableModule: callableModules.set.bind(callableModules),
    RN$LegacyInterop_UIManager_getConstants: () => ({}),
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    __nativeComponentRegistry__hasComponent: () => true,
    nativeFabricUIManager: lenient(views.uiManager),
    nativeLoggingHook: (text: string, level: number) =>
      level > 1 && native.fault(`Logged: ${describe(text)}`),
    nativeModuleProxy: link(turboModules(native, context, views.dom), lenient),
    expo: {
      ...expoRuntime,
      reloadAppAsync: async () => void calls.add('expo.reloadAppAsync'),
      modules: link(expoModules(native), (members) => Object.assign(new EventEmitter(), members)),
    },
  });

  const onRejection = (error: unknown) => native.fault(`Unhandled rejection: ${describe(error)}`);
  const settle = async () => {
    await nextTurn();
    while (requests.size > 0) {
      await Promise.allSettled(requests);
      for (const arrive of arrivals.splice(0)) arrive();
      await nextTurn();
    }
  };

  process.on('unhandledRejection', onRejection);
  script ??= compileBundle();
  guard(() => {
    script?.runInContext(context);
    // The release build silences the console, where React and the navigator report their errors.
    context.console.error = (...values: unknown[]) =>
      native.fault(`Logged: ${values.map(describe).join(' ')}`);
  });

  let rootTag = 1;
  const pause = () => {
    host.hasFocus = false;
    emit('appStateFocusChange', false);
    host.isResumed = false;
    emit('appStateDidChange', { app_state: 'background' });
  };
  const resume = () => {
    host.resume();
    emit('appStateDidChange', { app_state: 'active' });
    native.setTimeout(() => {
      host.hasFocus = host.isResumed;
      emit('appStateFocusChange', host.hasFocus);
    }, TIME_TO_FOCUS);
  };

  return {
    views,
    said: native.said,
    faults,
    calls,
    evaluatedModules: modules.evaluated,
    guard,
    /** Sends an event of the system, such as a press of the back key. */
    emit,
    hasActivity: () => host.intent !== undefined,
    saveState: host.saveState,
    openActivity: (intent: Intent, savedState?: SavedState) => {
      host.createActivity(intent, savedState);
      rootTag += ROOT_TAG_STEP;
      guard(() => context.RN$AppRegistry.runApplication('main', { rootTag, initialProps: {}, fabric: true }));
      resume();
    },
    /** As after a change of the font size. The old activity's view ends only once the new one has been resumed. */
    recreateActivity: () => {
      const oldTag = rootTag;
      pause();
      host.createActivity(host.intent ?? {}, host.saveState());
      rootTag += ROOT_TAG_STEP;
      guard(() => context.RN$AppRegistry.runApplication('main', { rootTag, initialProps: {}, fabric: true }));
      resume();
      native.setTimeout(() => guard(() => context.RN$stopSurface(oldTag)), TIME_TO_FOCUS);
    },
    /** JavaScript goes on without it. */
    closeActivity: () => {
      pause();
      host.intent = undefined;
      guard(() => context.RN$stopSurface(rootTag));
    },
    /** Brings the activity back, with what has been tapped meanwhile. */
    reopenActivity: (intent?: Intent) => {
      if (intent) {
        host.intent = intent;
        host.isStartUsed = false;
        if (intent.link) emit('url', { url: intent.link });
        for (const tell of host.onNewIntent) tell(intent);
      }
      resume();
    },
    pauseActivity: pause,
    receivePush: (message: PushMessage) => {
      if (message.messageId && message.notification) host.received.set(message.messageId, message);
      if (host.isResumed) return emit('rnfb_messaging_message_received', message);
      host.startTask();
      guard(() =>
        context.RN$AppRegistry.startHeadlessTask(1, 'ReactNativeFirebaseMessagingHeadlessTask', message),
      );
    },
    /** Lets simulated time pass. Requests take none. */
    advance: async (milliseconds: number) => {
      const limit = clock.now + milliseconds;
      await settle();
      for (let run = timers.takeNext(limit); run; run = timers.takeNext(limit)) {
        guard(run);
        // Timers that were due in the background all run before any answer can arrive.
        await (timers.isLate() ? nextTurn() : settle());
      }
      clock.now = limit;
    },
    stop: () => void process.off('unhandledRejection', onRejection),
  };
};
