/*
 * Renders its children through a portal into the page's body, in a fixed strip along the top edge.
 */
import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';

const place = { position: 'fixed', insetInline: 0, top: 0, zIndex: 2000 } as const;

export const AboveWindows = ({ children }: { children: ReactNode }) =>
  createPortal(<div style={place}>{children}</div>, document.body);

/** The portal above needs no outlet. */
export const AboveWindowsOutlet = () => null;
