import type { ReactElement } from 'react';

export const MAX_ZOOM = 4;

export type PdfViewProps = {
  /** The file's bytes, without a "data:" prefix. */
  base64: string;
  /** The accessible name. */
  label: string;
  /** Shown until the document has opened. */
  loader?: ReactElement;
  /** The first page has been drawn. */
  onDrawn: () => void;
  /** The document can't be shown. Remount the view to retry. */
  onError: () => void;
};
