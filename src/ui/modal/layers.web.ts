// The windows that stand over the page, lowest first: which of them the user can reach, and where the focus
// goes when one closes.

interface Layer {
  window: HTMLElement;
  openedFrom: Element | null;
}

const layers: Layer[] = [];

export const APPLICATION_ID = 'application';

const coverAllButTheTop = () => {
  const surfaces = [document.getElementById(APPLICATION_ID), ...layers.map(({ window }) => window)];
  surfaces.forEach((surface, index) => {
    if (surface) surface.inert = index < surfaces.length - 1;
  });
};

export const openLayer = (window: HTMLElement, openedFrom: Element | null) => {
  layers.push({ window, openedFrom });
  coverAllButTheTop();
  if (!window.contains(document.activeElement)) window.focus({ preventScroll: true });
};

export const closeLayer = (window: HTMLElement) => {
  const index = layers.findIndex((layer) => layer.window === window);
  const [closed] = layers.splice(index, 1);
  if (!closed) return;
  // Whoever was opened from inside this window returns to where this window came from.
  for (const layer of layers) if (window.contains(layer.openedFrom)) layer.openedFrom = closed.openedFrom;
  coverAllButTheTop();
  const isTop = index === layers.length;
  if (isTop && closed.openedFrom instanceof HTMLElement) closed.openedFrom.focus({ preventScroll: true });
};
