/*
 * Two opacity animations of 250 ms, each the other in reverse.
 */
import { once } from './motion';

const clear = { opacity: 0 };
const opaque = { opacity: 1 };

export const fadeIn = once({ '0%': clear, '100%': opaque }, 250);
export const fadeOut = once({ '0%': opaque, '100%': clear }, 250);
