// In place of the drawing of PDF pages, which the simulated browser can't do.
import { vi } from 'vitest';

export const showPdf = vi.fn((_: HTMLElement, { onDrawn }: { onDrawn: () => void }) => {
  const drawing = setTimeout(onDrawn);
  return () => clearTimeout(drawing);
});
