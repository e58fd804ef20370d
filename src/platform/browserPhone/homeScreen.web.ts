// The phone's home screen, which covers the page while the application isn't open.
import { manifest } from '@/platform/manifest';
import { addLifecycleListener, isOpen, openApplication } from './lifecycle';
import { create, createSurface } from './surface';

let homeScreen: HTMLElement | undefined;
/**
 * Exactly the elements that `draw` made inert, so that it can undo that and nothing else.
 */
let covered: HTMLElement[] = [];

const draw = () => {
  // Nothing to do if the screen already matches: open without a home screen, or closed with one.
  if (isOpen() === !homeScreen) return;
  homeScreen?.remove();
  homeScreen = undefined;
  for (const element of covered) element.inert = false;
  covered = [];
  if (isOpen()) return;
  // Elements that are inert for another reason are left out, or opening the application would wake
  // them.
  covered = [...document.querySelectorAll<HTMLElement>('body > div:not([inert])')];
  for (const element of covered) element.inert = true;
  homeScreen = createSurface('phone-home', 'Home screen');
  const time = new Date().toLocaleTimeString([], { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });
  homeScreen.append(create('time', {}, time), create('button', { onclick: openApplication }, manifest.name));
};

addLifecycleListener(draw);
// The listener hears only of changes, so the first state is drawn here.
draw();
