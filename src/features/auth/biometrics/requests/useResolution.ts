import { useRef, useState } from 'react';
import { noteDecision } from './pushedRequest';

/** A request resolves once: confirmed, declined or timed out, whichever comes first. That one gets true. */
export const useResolution = (sessionId: string) => {
  const isClaimed = useRef(false);
  const [isResolved, setIsResolved] = useState(false);
  const claimResolution = () => {
    const isFirst = !isClaimed.current;
    isClaimed.current = true;
    setIsResolved(true);
    noteDecision(sessionId);
    return isFirst;
  };
  return { isResolved, claimResolution };
};
