// The digital saver.
import type { Feature } from '../../server/feature.ts';

export const saver: Feature = {};
