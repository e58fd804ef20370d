// Lets asynchronous work check whether the session in which it began is still the current one.
import { onAction } from '@/core/store/onAction';

let endedSessions = 0;

onAction(({ type }) => {
  if (type === 'LOGOUT') endedSessions += 1;
});

/** Changes with every sign-out. */
export const currentSession = () => endedSessions;
