import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Destination } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';

/** Closes every deposit screen, and opens the given one over the tab. */
export const useReturnToDeposits = () => {
  const leaveFinished = useLeaveFinished();
  return (...over: Destination[]) => leaveFinished(() => finishFlow({ name: 'moreTab' }, ...over));
};
