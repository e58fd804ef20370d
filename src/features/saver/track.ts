import { registerMatomoEvent } from '@/core/reporting/analytics';

/** An action on an existing saver. */
export const track = (action: string) => registerMatomoEvent('Savings', `Coinvale ${action}`);

/** A step of opening a new one. */
export const trackNew = (action: string) => registerMatomoEvent('Coinvale', `New Coinvale ${action}`);
