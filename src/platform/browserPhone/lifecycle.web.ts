// The application's lifecycle: foreground, background or not running.
import { manifest } from '@/platform/manifest';
import { create, createSurface } from './surface';

const CLOSED = 'phone:closed';

let lifecycle: 'active' | 'background' | 'closed' = localStorage.getItem(CLOSED) ? 'closed' : 'active';
const listeners = new Set<() => void>();
const waitingForStart = new Set<() => void>();
let homeScreen: HTMLElement | undefined;

export const isClosed = () => lifecycle === 'closed';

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

let covered: HTMLElement[] = [];

const coverPage = () => {
  covered = [...document.querySelectorAll<HTMLElement>('body > div:not([inert])')];
  for (const element of covered) element.inert = true;
};

const uncoverPage = () => {
  for (const element of covered) element.inert = false;
};

const showHomeScreen = () => {
  coverPage();
  homeScreen = createSurface('phone-home', 'Home screen');
  const time = new Date().toLocaleTimeString([], { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });
  homeScreen.append(create('time', {}, time), create('button', { onclick: openApplication }, manifest.name));
};

/** Brings the application to the foreground, starting it if it isn't running. */
export const openApplication = () => {
  if (lifecycle === 'active') return;
  localStorage.removeItem(CLOSED);
  lifecycle = 'active';
  homeScreen?.remove();
  uncoverPage();
  callAll(waitingForStart);
  waitingForStart.clear();
  callAll(listeners);
};

export const goHome = () => {
  if (lifecycle !== 'active') return;
  lifecycle = 'background';
  showHomeScreen();
  callAll(listeners);
};

/** Kills the application. The page keeps showing the phone, from which it can be opened again. */
export const closeApplication = () => {
  localStorage.setItem(CLOSED, 'true');
  location.reload();
};

document.addEventListener('visibilitychange', () => callAll(listeners));
if (lifecycle === 'closed') showHomeScreen();
