// Lets asynchronous work notice that the session in which it began has ended.
import { onAction } from './onAction';

let session = new AbortController();

onAction(({ type }) => {
  if (type !== 'LOGOUT') return;
  const ended = session;
  session = new AbortController();
  ended.abort();
});

/** The current session's signal. It aborts when the user signs out. */
export const currentSession = () => session.signal;
