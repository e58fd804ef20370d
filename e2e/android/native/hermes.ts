// A JavaScript context with only what Hermes has.
import vm from 'node:vm';

export const MISSING_IN_HERMES = [
  'Array.prototype.toSorted',
  'Array.fromAsync',
  'RegExp.escape',
  'Uint8Array.fromBase64',
  'Intl.DisplayNames',
  'Intl.ListFormat',
  'Intl.Locale',
  'Intl.PluralRules',
  'Intl.RelativeTimeFormat',
  'Intl.Segmenter',
  'globalThis.WebAssembly',
];

/** `now` replaces the system's clock. */
export const createHermesContext = (now: () => number) => {
  const context = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  vm.runInContext(MISSING_IN_HERMES.map((name) => `delete ${name};`).join(''), context);
  return Object.assign(context, {
    atob,
    btoa,
    TextEncoder,
    TextDecoder,
    HermesInternal: { hasPromise: () => true },
    Date: new Proxy(context.Date, {
      construct: (RealDate, values, target) =>
        Reflect.construct(RealDate, values.length > 0 ? values : [now()], target),
      get: (RealDate, name) => (name === 'now' ? now : RealDate[name]),
    }),
  });
};
