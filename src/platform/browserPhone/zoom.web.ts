// Zoom for the content of a scrolling element: pinch, double tap, Ctrl with the wheel, and the + and - keys.
const DOUBLE_TAP_ZOOM = 2.5;
/**
 * Minus is the exact inverse of plus: 1 becomes 1.5 and then 1 again. The equals sign shares a key
 * with plus on many keyboards, so Shift isn't needed.
 */
const keyFactors: Partial<Record<string, number>> = { '+': 1.5, '=': 1.5, '-': 1 / 1.5 };

type Point = { clientX: number; clientY: number };

/**
 * The midpoint and distance of the first two fingers, or undefined with fewer than two.
 */
const readPinch = ({ touches }: TouchEvent) => {
  const [first, second] = touches;
  if (!first || !second) return undefined;
  return {
    clientX: (first.clientX + second.clientX) / 2,
    clientY: (first.clientY + second.clientY) / 2,
    distance: Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY),
  };
};

/** Returns the function that removes the listeners and resets the zoom. */
export const addZoom = (scroller: HTMLElement, content: HTMLElement, maxZoom: number) => {
  let zoom = 1;
  let pinch: ReturnType<typeof readPinch>;

  /** Keeps the content under `focus` in place. */
  const zoomTo = (requested: number, focus?: Point) => {
    const next = Math.min(maxZoom, Math.max(1, requested));
    const { left, top, width, height } = scroller.getBoundingClientRect();
    const x = focus ? focus.clientX - left : width / 2;
    const y = focus ? focus.clientY - top : height / 2;
    // Read before the width changes, because narrower content can make the browser reduce the
    // scroll position.
    const { scrollLeft, scrollTop } = scroller;
    // The content has to grow before the scroll, which is otherwise limited to the old size.
    content.style.width = `${next * 100}%`;
    // From zoom 1 to 2 with scrollLeft 100 and x 50, the point at 150 moves to 300; scrolling to
    // 300 - 50 = 250 leaves it at x 50.
    scroller.scrollTo(((scrollLeft + x) * next) / zoom - x, ((scrollTop + y) * next) / zoom - y);
    zoom = next;
  };
  const onTouch = (event: TouchEvent) => {
    const next = readPinch(event);
    // Compares with the previous event, not the start of the pinch: fingers moving from 100 to 120
    // apart multiply the zoom by 1.2. A zero distance is skipped, as it can't be divided by.
    if (pinch?.distance && next) zoomTo((zoom * next.distance) / pinch.distance, next);
    pinch = next;
  };
  const onWheel = (event: WheelEvent) => {
    if (!event.ctrlKey) return;
    event.preventDefault();
    // Exponential, so that equal turns in opposite directions cancel out, unless a limit was
    // reached.
    zoomTo(zoom * Math.exp(-event.deltaY / 200), event);
  };
  const onKey = ({ key, ctrlKey, metaKey }: KeyboardEvent) => {
    const factor = keyFactors[key];
    if (factor && !ctrlKey && !metaKey) zoomTo(zoom * factor);
  };

  const listeners = new AbortController();
  const { signal } = listeners;
  for (const name of ['touchstart', 'touchmove', 'touchend'] as const) {
    scroller.addEventListener(name, onTouch, { signal, passive: true });
  }
  // Not passive, or preventDefault couldn't stop the browser from zooming the whole page.
  scroller.addEventListener('wheel', onWheel, { signal, passive: false });
  scroller.addEventListener('keydown', onKey, { signal });
  scroller.addEventListener('dblclick', (event) => zoomTo(zoom > 1 ? 1 : DOUBLE_TAP_ZOOM, event), { signal });
  return () => {
    listeners.abort();
    content.style.width = '';
  };
};
