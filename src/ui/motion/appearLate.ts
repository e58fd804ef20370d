import { once } from './motion';

const hidden = { opacity: 0 };

/** For loaders: what takes less than 200 ms needs none, which would only flash. Its place is kept. */
export const appearLate = once({ '0%': hidden, '99%': hidden, '100%': { opacity: 1 } }, 200);
