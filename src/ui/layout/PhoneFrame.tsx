import type { ReactNode } from 'react';

/** Renders a phone-sized frame in the browser. A pass-through on Android. */
export const PhoneFrame = ({ children }: { children: ReactNode }) => children;
