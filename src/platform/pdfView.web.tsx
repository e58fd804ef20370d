/*
 * Draws a PDF document into a div whose content React doesn't manage. One effect hands that div to
 * the drawing and zoom helpers, and starts over when the bytes change. The loader shows until the
 * current bytes are drawn.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showPdf } from './browserPhone/pdfPages';
import { addZoom } from './browserPhone/zoom';
import { MAX_ZOOM, type PdfViewProps } from './pdfDocument';

const styles = {
  view: { position: 'relative', display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 },
  scroller: { position: 'absolute', inset: 0, overflow: 'auto', touchAction: 'pan-x pan-y' },
  pages: { display: 'grid', gap: 16 },
} as const;

export const PdfView = ({ base64, label, loader, onDrawn, onError }: PdfViewProps) => {
  const scroller = useRef<HTMLDivElement>(null);
  const pages = useRef<HTMLDivElement>(null);
  // The bytes drawn last, not a flag: when `base64` changes, the comparison fails in that same
  // render and the loader returns without a reset.
  const [drawn, setDrawn] = useState<string>();
  // Effect events call the parent's latest callbacks, so new function props don't reopen the
  // document.
  const reportError = useEffectEvent(onError);
  const reportDrawn = useEffectEvent(() => {
    setDrawn(base64);
    onDrawn();
  });

  useEffect(() => {
    if (!scroller.current || !pages.current) return;
    const removeZoom = addZoom(scroller.current, pages.current, MAX_ZOOM);
    const close = showPdf(pages.current, {
      base64,
      onDrawn: () => reportDrawn(),
      onError: () => reportError(),
    });
    return () => {
      removeZoom();
      close();
    };
  }, [base64]);

  return (
    <div style={styles.view}>
      {drawn !== base64 && loader}
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the keyboard scrolls and zooms it */}
      <div ref={scroller} role="document" aria-label={label} tabIndex={0} style={styles.scroller}>
        <div ref={pages} style={styles.pages} />
      </div>
    </div>
  );
};
