import type { ReactNode } from 'react';

/** Keeps a notice in sight while a modal window is open. On the phone, windows always cover the screen's own content. */
export const AboveWindows = ({ children }: { children: ReactNode }) => children;
