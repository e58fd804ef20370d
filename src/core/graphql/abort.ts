// Ends a request, retries included, when the `signal` in its context aborts.
import { ApolloLink } from '@apollo/client';
import { Observable } from 'rxjs';

export const abortLink = new ApolloLink((operation, forward) => {
  const signal: AbortSignal | undefined = operation.getContext().signal;
  if (!signal) return forward(operation);
  return new Observable((observer) => {
    const abort = () => observer.error(new Error('Aborted'));
    if (signal.aborted) return abort();
    signal.addEventListener('abort', abort);
    observer.add(() => signal.removeEventListener('abort', abort));
    return forward(operation).subscribe(observer);
  });
});
