// Renders a PDF document with PDF.js, which is served as static files (see metro.config.cjs), not bundled.
import type { PDFDocumentLoadingTask, PDFPageProxy, RenderTask } from 'pdfjs-dist';
import { fromBase64 } from './base64';

const LIBRARY = '/pdfjs';
/** In pixels. Only pages near the viewport hold a bitmap. */
const MAX_BITMAP_WIDTH = 2048;

let failedLoads = 0;

const loadLibrary = async (): Promise<typeof import('pdfjs-dist')> => {
  // Browsers cache a failed import by its address.
  const address = `${LIBRARY}/pdf.js?attempt=${failedLoads}`;
  try {
    return await import(/* webpackIgnore: true */ /* @vite-ignore */ address);
  } catch (error) {
    failedLoads += 1;
    throw error;
  }
};

const openDocument = async (base64: string) => {
  const { GlobalWorkerOptions, getDocument } = await loadLibrary();
  GlobalWorkerOptions.workerSrc = `${LIBRARY}/pdf.worker.js`;
  return getDocument({
    data: fromBase64(base64),
    isEvalSupported: false,
    standardFontDataUrl: `${LIBRARY}/standard_fonts/`,
    wasmUrl: `${LIBRARY}/wasm/`,
  });
};

/** The page's text is the canvas's fallback content, for screen readers. */
const createCanvas = async (page: PDFPageProxy) => {
  const { width, height } = page.getViewport({ scale: 1 });
  const { items } = await page.getTextContent();
  const canvas = document.createElement('canvas');
  canvas.style.cssText = `width: 100%; aspect-ratio: ${width} / ${height}; contain: size; background: #fff`;
  canvas.textContent = items.map((item) => ('str' in item ? item.str : '')).join(' ');
  return canvas;
};

/** The next power of two: scaled down to less than half its size, a bitmap loses the strokes of letters. */
const bitmapWidthOf = ({ clientWidth }: HTMLCanvasElement) =>
  Math.min(MAX_BITMAP_WIDTH, 2 ** Math.ceil(Math.log2(clientWidth * devicePixelRatio)));

const render = (page: PDFPageProxy, canvas: HTMLCanvasElement, width: number) => {
  const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
  canvas.width = viewport.width;
  canvas.height = viewport.height;
  return page.render({ canvas, viewport });
};

type Options = {
  base64: string;
  /** A page has been drawn. Zooming draws it again. */
  onDrawn: () => void;
  onError: () => void;
};

const renderWhileVisible = (
  page: PDFPageProxy,
  canvas: HTMLCanvasElement,
  { onDrawn, onError }: Pick<Options, 'onDrawn' | 'onError'>,
) => {
  let task: RenderTask | undefined;
  let isVisible = false;
  let renderedWidth = 0;
  const update = () => {
    const width = isVisible ? bitmapWidthOf(canvas) : 0;
    if (width === renderedWidth) return;
    renderedWidth = width;
    task?.cancel();
    canvas.width = 0;
    task = width > 0 ? render(page, canvas, width) : undefined;
    task?.promise.then(onDrawn).catch((error) => error.name === 'RenderingCancelledException' || onError());
  };
  const onChange = (entries: IntersectionObserverEntry[]) => {
    isVisible = Boolean(entries.at(-1)?.isIntersecting);
    update();
  };
  const scroller = canvas.parentElement?.parentElement;
  const observers = [
    new IntersectionObserver(onChange, { root: scroller, rootMargin: '100%' }),
    new ResizeObserver(update),
  ];
  for (const observer of observers) observer.observe(canvas);
  return observers;
};

/** Renders the pages into `container`, the child of a scrolling element. Returns the cleanup function. */
export const showPdf = (container: HTMLElement, { base64, onDrawn, onError }: Options) => {
  let isClosed = false;
  let task: PDFDocumentLoadingTask | undefined;
  const observers: { disconnect: () => void }[] = [];

  const close = () => {
    isClosed = true;
    for (const observer of observers) observer.disconnect();
    task?.destroy().catch(() => undefined);
    container.replaceChildren();
  };
  const fail = () => {
    if (isClosed) return;
    close();
    onError();
  };
  const load = async () => {
    task = await openDocument(base64);
    // A document that is closed while its library loads is rejected, and nobody waits for it.
    task.promise.catch(() => undefined);
    if (isClosed) return task.destroy();
    const pdf = await task.promise;
    for (let number = 1; number <= pdf.numPages; number += 1) {
      const page = await pdf.getPage(number);
      const canvas = await createCanvas(page);
      if (isClosed) return;
      container.append(canvas);
      observers.push(...renderWhileVisible(page, canvas, { onDrawn, onError: fail }));
    }
  };

  // Nothing is downloaded until the view has been laid out.
  const layout = new ResizeObserver(() => {
    if (container.clientWidth === 0) return;
    layout.disconnect();
    load().catch(fail);
  });
  layout.observe(container);
  observers.push(layout);
  return close;
};
