/*
 * Registers settings as a feature that contributes no screens.
 */
import type { Feature } from '@/banking/navigation/routes';

export const settings: Feature = {
  screens: {},
};
