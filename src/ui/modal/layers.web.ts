// The stack of open dialogs, lowest first: only the top one is interactive, and focus is restored
// when one closes.

import { restoreFocus } from '@/platform/focus';

interface Layer {
  window: HTMLElement;
  openedFrom: Element | null;
}

const layers: Layer[] = [];

export const APPLICATION_ID = 'application';

const updateInert = () => {
  const surfaces = [document.getElementById(APPLICATION_ID), ...layers.map(({ window }) => window)];
  surfaces.forEach((surface, index) => {
    if (surface) surface.inert = index < surfaces.length - 1;
  });
};

export const openLayer = (window: HTMLElement, openedFrom: Element | null) => {
  layers.push({ window, openedFrom });
  updateInert();
  if (!window.contains(document.activeElement)) window.focus({ preventScroll: true });
};

export const closeLayer = (window: HTMLElement) => {
  const index = layers.findIndex((layer) => layer.window === window);
  const [closed] = layers.splice(index, 1);
  if (!closed) return;
  // Dialogs opened from this one inherit its focus target.
  for (const layer of layers) if (window.contains(layer.openedFrom)) layer.openedFrom = closed.openedFrom;
  updateInert();
  if (index < layers.length) return;
  // The control that opened it may have gone, or be on a screen that is covered now.
  if (closed.openedFrom instanceof HTMLElement) closed.openedFrom.focus({ preventScroll: true });
  restoreFocus(closed.openedFrom);
};
