/*
 * Renders a modal dialog into the document body, over the whole browser window, for as long as its
 * tree is shown. On mounting, it registers its element as a layer, together with the element that
 * had focus, and it takes the layer off on unmounting. Back presses go through a single listener
 * to the parent's latest close callback. While the dialog is leaving, its content is inert but
 * still drawn.
 */
import { useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { addBackPressListener } from '@/platform/backButton';
import { useDecision } from '@/ui/navigation/decisions';
import { isPressPaused } from '@/ui/navigation/pressPause';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { closeLayer, openLayer } from './layers';
import { ShownTree } from './shownTree';
import type { ModalWindowProps } from './surfaces';

const fillsScreen = { position: 'fixed', inset: 0, display: 'flex', zIndex: 1000, outline: 'none' } as const;
const content = { display: 'flex', flex: 1, minWidth: 0 } as const;

/** An unnamed dialog takes the name of the control that opened it. */
const nameOf = (opener: Element | null) =>
  opener && opener !== document.body ? (opener.ariaLabel ?? opener.textContent) : document.title;

const OpenWindow = ({ children, name, describedBy, leaving = false, onRequestClose }: ModalWindowProps) => {
  const dialog = useRef<HTMLDivElement>(null);
  // Read once, during the first render, so that the fallback name and the layer keep pointing to
  // the opener after focus has moved.
  const [openedFrom] = useState(() => document.activeElement);
  const requestClose = useRef(onRequestClose);
  useDoubleTapGuard();
  useDecision();

  useLayoutEffect(() => {
    const window = dialog.current;
    if (!window) return;
    openLayer(window, openedFrom);
    return () => closeLayer(window);
  }, [openedFrom]);

  // The back listener is registered only once, so it reads the callback from this ref. Without the
  // update it would go on calling the one from the first render.
  useEffect(() => {
    requestClose.current = onRequestClose;
  }, [onRequestClose]);

  useEffect(() => {
    const backPress = addBackPressListener(() => {
      if (!isPressPaused()) requestClose.current?.();
      return true;
    });
    return () => backPress.remove();
  }, []);

  return createPortal(
    <div
      ref={dialog}
      role="dialog"
      aria-modal
      aria-label={name || nameOf(openedFrom) || undefined}
      aria-describedby={describedBy}
      tabIndex={-1}
      style={fillsScreen}
    >
      <div inert={leaving} style={content}>
        {children}
      </div>
    </div>,
    document.body,
  );
};

export const ModalWindow = (props: ModalWindowProps) =>
  useContext(ShownTree) ? <OpenWindow {...props} /> : null;
