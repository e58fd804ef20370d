// Sends requests with the session's access token, which may end early, and be renewed meanwhile.
import { Events, emitAndWait } from '@/core/events';
import { onAction } from '@/core/store/onAction';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';

type RequestHeaders = Record<string, string>;

export const bearer = (token: string) => ({ authorization: `Bearer ${token}` });

/** The header that carries the latest token; none while nobody is signed in. */
export const readAuthorization = () => {
  const { accessToken } = getState().tokens;
  return accessToken ? bearer(accessToken) : undefined;
};

/** All tokens that this session has had. A request with another one, such as a sign-in's, keeps it. */
const used = new Set<string | undefined>();
onAction((action) => {
  if (action.type === 'LOGOUT') used.clear();
  if (action.type === 'REFRESH_TOKENS') used.add(bearer(action.payload.accessToken ?? '').authorization);
});

/** Sends a request of the session with its latest token, and once more when the bank no longer takes that. */
export const sendWithToken = async (
  headers: RequestHeaders,
  send: (headers: RequestHeaders) => Promise<Response>,
) => {
  if (!used.has(headers.authorization)) return send(headers);
  const session = currentSession();
  const token = readAuthorization()?.authorization;
  const response = await send({ ...headers, ...readAuthorization() });
  if (response.status !== 401 || session.aborted) return response;
  if (token === readAuthorization()?.authorization) await emitAndWait(Events.TOKEN_REFUSED);
  return session.aborted ? response : send({ ...headers, ...readAuthorization() });
};
