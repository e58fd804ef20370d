import { createRequire } from 'node:module';
import { vi } from 'vitest';

/** For a screen test that downloads a PDF: the bank's PDF library mistakes the simulated document for a browser's. */
export const loadPdfLibrary = () => {
  vi.stubGlobal('document', undefined);
  createRequire(import.meta.filename)('pdfkit');
  vi.unstubAllGlobals();
};
