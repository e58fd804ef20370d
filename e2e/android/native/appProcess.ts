// One run of the release bundle over the simulated native side.
import { globSync, readFileSync } from 'node:fs';
import { setImmediate as nextTurn } from 'node:timers/promises';
import vm from 'node:vm';
import type { Device, ModulesByPackage, Native } from './device';
import { EventEmitter, expoModules, expoRuntime } from './expoModules';
import { createHermesContext } from './hermes';
import { type Clock, createTimers } from './timers';
import { lenient, turboModules } from './turboModules';
import { createViewTree } from './viewTree';

export type ProcessOptions = Pick<Native, 'config' | 'hasFirebase' | 'fetch'> & {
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

export const startProcess = ({ clock, linked, ...options }: ProcessOptions) => {
  const faults = new Set<string>();
  /** Every native call, as "Module.method". */
  const calls = new Set<string>();
  const requests = new Set<Promise<unknown>>();
  const callableModules = new Map<string, () => { emit: (name: string, event: unknown) => void }>();
  const timers = createTimers(clock);
  const context = createHermesContext(() => clock.now);
  const modules = countModules(context);

  const native: Native = {
    ...options,
    ...timers.globals,
    now: () => clock.now,
    fault: (description) => void faults.add(description),
    error: (code) => Object.assign(new context.Error(code), { code }),
    fetch: (request) => {
      const response = options.fetch(request);
      requests.add(response);
      return response.finally(() => requests.delete(response));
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
      modules: link(expoModules(native), (members) => Object.assign(new EventEmitter(), members)),
    },
  });

  const onRejection = (error: unknown) => native.fault(`Unhandled rejection: ${describe(error)}`);
  const guard = (run: () => void) => {
    try {
      run();
    } catch (error) {
      native.fault(`Uncaught: ${describe(error)}`);
    }
  };
  const settle = async () => {
    await nextTurn();
    while (requests.size > 0) {
      await Promise.allSettled(requests);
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
    context.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  });

  return {
    views,
    faults,
    calls,
    evaluatedModules: modules.evaluated,
    guard,
    /** Sends an event of the system, such as a press of the back key. */
    emit: (name: string, event: unknown) =>
      guard(() => callableModules.get('RCTDeviceEventEmitter')?.().emit(name, event)),
    /** Lets simulated time pass. Requests take none. */
    advance: async (milliseconds: number) => {
      const limit = clock.now + milliseconds;
      await settle();
      for (let run = timers.takeNext(limit); run; run = timers.takeNext(limit)) {
        guard(run);
        await settle();
      }
      clock.now = limit;
    },
    stop: () => void process.off('unhandledRejection', onRejection),
  };
};
