// The application's lifecycle: foreground, background or not running.

const CLOSED = 'phone:closed';

let lifecycle: 'active' | 'background' | 'closed' = localStorage.getItem(CLOSED) ? 'closed' : 'active';
const listeners = new Set<() => void>();
const waitingForStart = new Set<() => void>();

export const isClosed = () => lifecycle === 'closed';

export const isOpen = () => lifecycle === 'active';

/** A hidden page counts as background too. */
export const isInForeground = () => lifecycle === 'active' && document.visibilityState !== 'hidden';

const callAll = (callbacks: Set<() => void>) => {
  for (const callback of [...callbacks]) callback();
};

export const addLifecycleListener = (listener: () => void) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};

/** Runs at once, or when the closed application is opened. */
export const onStart = (begin: () => void) => {
  if (lifecycle === 'closed') waitingForStart.add(begin);
  else begin();
};

/** Brings the application to the foreground, starting it if it isn't running. */
export const openApplication = () => {
  if (lifecycle === 'active') return;
  localStorage.removeItem(CLOSED);
  lifecycle = 'active';
  callAll(waitingForStart);
  waitingForStart.clear();
  callAll(listeners);
};

export const goHome = () => {
  if (lifecycle !== 'active') return;
  lifecycle = 'background';
  callAll(listeners);
};

/** Kills the application. The page keeps showing the phone, from which it can be opened again. */
export const closeApplication = () => {
  localStorage.setItem(CLOSED, 'true');
  location.reload();
};

document.addEventListener('visibilitychange', () => callAll(listeners));
