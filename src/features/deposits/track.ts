import { registerMatomoEvent } from '@/core/reporting/analytics';

export const track = (action: string) => registerMatomoEvent('Deposits', action);
