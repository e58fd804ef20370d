// Props shared by the native and web implementations of ModalWindow and SlidingPane.
import type { ReactNode } from 'react';

export interface ModalWindowProps {
  children?: ReactNode;
  /** Accessible name. */
  name?: string;
  /** The id of what describes it. */
  describedBy?: string;
  /** The modal is closing: its content ignores presses. */
  leaving?: boolean;
  /** The back button. */
  onRequestClose?: () => void;
}

export interface SlidingPaneProps {
  children?: ReactNode;
  leaving: boolean;
  /** The drag handle. Without one, any part that doesn't scroll starts a drag. */
  handle?: ReactNode;
  draggable: boolean;
  /** Returns true to close the pane; otherwise it snaps back. */
  onDragEnd?: (distance: number, paneHeight: number) => boolean;
  automationId?: string;
}

export const SLIDE_DURATION = 250;
