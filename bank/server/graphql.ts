// The GraphQL endpoint: authentication, idempotent retries and localized errors.

import { type GraphQLError, type GraphQLSchema, graphql } from 'graphql';
import { authenticate } from '../identity/caller.ts';
import { createExpiring } from './expiring.ts';
import { type Call, HttpError, type Routes } from './http.ts';
import { isLanguage, type Language, LocalizedError, type LocalizedText } from './language.ts';
import type { RequestContext } from './schema.ts';
import { isRecord, type JsonRecord, MINUTE, textOf } from './values.ts';
import type { World } from './world.ts';

const technical: LocalizedText = { et: 'Tehniline tõrge', en: 'Technical error', ru: 'Техническая ошибка' };

/** The application shows either of the two messages, so both are in the user's language. */
const toWireError = (language: Language) => (error: GraphQLError) => {
  const { originalError, path } = error;
  const isInvalid = path === undefined;
  if (!isInvalid && !(originalError instanceof LocalizedError)) console.error(originalError);
  const localizedMessage = (originalError instanceof LocalizedError ? originalError.texts : technical)[
    language
  ];
  return {
    ...error.toJSON(),
    message: isInvalid ? error.message : localizedMessage,
    localizedMessage,
    extensions: {
      classification: isInvalid ? 'ValidationError' : 'DataFetchingException',
      errorCode: originalError instanceof LocalizedError ? originalError.errorCode : undefined,
    },
  };
};

export const graphqlRoutes = (world: World, schema: GraphQLSchema): Routes => {
  /** A retry carries the id of the first request: it is executed once and gets the same response. */
  const responses = createExpiring<{ body: string; response: Promise<string> }>(world.now, 10 * MINUTE);

  const execute = async (request: JsonRecord, context: RequestContext) => {
    const { data, errors } = await graphql({
      schema,
      source: textOf(request, 'query'),
      variableValues: isRecord(request.variables) ? request.variables : {},
      operationName: textOf(request, 'operationName') || undefined,
      contextValue: context,
    });
    return JSON.stringify({ data, errors: errors?.map(toWireError(context.person.language)) });
  };

  const handle = async (call: Call) => {
    const caller = authenticate(world, call);
    const { person } = caller;
    const [language, deviceId] = [call.header('language'), call.header('deviceId')];
    if (isLanguage(language)) person.language = language;
    if (deviceId) world.push.isUsedBy(deviceId, person.personalCode);

    const request = call.body();
    if (!textOf(request, 'query')) throw new HttpError(400, 'A query is required');
    const body = JSON.stringify(request);
    const requestId = call.header('XRequestID');
    const headerCustomer = call.header('ProfileCustomerNumber');
    const key = `${person.personalCode} ${headerCustomer} ${requestId}`;
    const earlier = requestId ? responses.get(key) : undefined;
    if (earlier && earlier.body !== body)
      throw new HttpError(409, 'This request id belongs to another request');

    const response =
      earlier?.response ??
      execute(request, { ...caller, world, deviceId, origin: call.url.origin, headerCustomer });
    if (requestId && !earlier) responses.set(key, { body, response });
    return new Response(await response, { headers: { 'content-type': 'application/json' } });
  };

  return { 'POST /ib/graphql': handle };
};
