import type { PropsWithChildren } from 'react';

/** Around what loads after the first screen. `FirstSafeArea` has measured it. */
export const LaterSafeArea = ({ children }: PropsWithChildren) => children;
