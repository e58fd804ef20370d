import type { ReactNode } from 'react';

/** In a browser, holds the application in a phone-sized frame. A phone needs none. */
export const PhoneFrame = ({ children }: { children: ReactNode }) => children;
