import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Destination } from '@/banking/navigation/routes';

/** Closes every deposit screen, and opens the given one over the tab. */
export const returnToDeposits = (...over: Destination[]) => finishFlow({ name: 'moreTab' }, ...over);
