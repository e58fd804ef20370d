// Gives each request its id. The bank executes an id once, so a mutation that the user repeats unchanged after a
// lost response keeps its id and can't take effect twice.
import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import { onSignOut } from '@/core/store/onSignOut';
import { randomUUID } from '@/platform/cryptography';

/** Sent without the user's doing, also between a lost response and its repeat. It undoes nothing. */
const BACKGROUND_MUTATION = 'setPushNotificationToken';

/** Only the latest mutation: after another one, the same variables may mean a new change. */
let unanswered: { key: string; id: string } | undefined;

const forget = () => {
  unanswered = undefined;
};
onSignOut(forget);

export const requestIdLink = new ApolloLink((operation, forward) => {
  const send = (id: string) => {
    operation.setContext(({ headers }) => ({ headers: { ...headers, XRequestID: id } }));
    return forward(operation);
  };
  if (operation.operationType !== 'mutation' || operation.operationName === BACKGROUND_MUTATION)
    return send(randomUUID());

  const key = JSON.stringify([operation.operationName, operation.variables]);
  const request = { key, id: unanswered?.key === key ? unanswered.id : randomUUID() };
  forget();
  const remember = () => {
    unanswered = request;
  };
  return send(request.id).pipe(tap({ error: remember }));
});
