import type { PropsWithChildren } from 'react';

/** A page has no bars over it, so the first screen needn't wait for what measures them: see `LaterSafeArea`. */
export const FirstSafeArea = ({ children }: PropsWithChildren) => children;
