// What the two surfaces under every modal are given, on the phone and in the browser alike.
import type { ReactNode } from 'react';

export interface ModalWindowProps {
  children?: ReactNode;
  /** What a screen reader calls the window. */
  name?: string;
  /** The window is on its way out: its content takes no more presses. */
  leaving?: boolean;
  /** The back button. */
  onRequestClose?: () => void;
}

export interface SlidingPaneProps {
  children?: ReactNode;
  leaving: boolean;
  /** What the pane is dragged by. Without a handle, it is dragged by any part that doesn't scroll. */
  handle?: ReactNode;
  draggable: boolean;
  /** Called when a drag ends; answers whether the pane leaves now. Otherwise it returns to its place. */
  onDragEnd?: (distance: number, paneHeight: number) => boolean;
  automationId?: string;
}

export const SLIDE_DURATION = 250;
