// Standing orders and e-bills.
import type { Feature } from '../../server/feature.ts';

export const standing: Feature = {};
