// The GraphQL endpoint: authentication, idempotent retries and localized errors.

import {
  type DocumentNode,
  execute,
  GraphQLError,
  type GraphQLSchema,
  getOperationAST,
  parse,
  validate,
} from 'graphql';
import { retriedOperations } from '../../src/core/graphql/retryList.ts';
import { authenticate } from '../identity/caller.ts';
import type { Person } from '../people/types.ts';
import { createExpiring } from './expiring.ts';
import { type Call, HttpError, type Routes } from './http.ts';
import { isLanguage, type Language, LocalizedError, type LocalizedText } from './language.ts';
import type { RequestContext } from './schema.ts';
import { isRecord, type JsonRecord, textOf } from './values.ts';
import type { World } from './world.ts';

const technical: LocalizedText = { et: 'Tehniline viga', en: 'Technical error', ru: 'Техническая ошибка' };

/** Their errors have the reason for the user beside a technical one. All others have it in its place, and no path. */
const localizedOperations = ['getProfileData', 'getReservations', 'checkModifyDebitCreditCard'];

const toWireError = (language: Language) => (error: GraphQLError) => {
  const { originalError, path } = error;
  const isInvalid = path === undefined;
  if (!isInvalid && !(originalError instanceof LocalizedError)) console.error(originalError);
  const reason = (originalError instanceof LocalizedError ? originalError.texts : technical)[language];
  return {
    ...error.toJSON(),
    ...(localizedOperations.includes(String(path?.[0]))
      ? { message: 'Exception while fetching data', localizedMessage: reason }
      : { message: isInvalid ? error.message : reason, path: null }),
    extensions: {
      classification: isInvalid ? 'ValidationError' : 'DataFetchingException',
      errorCode: originalError instanceof LocalizedError ? originalError.errorCode : undefined,
    },
  };
};

type Reading = { document?: DocumentNode; errors: readonly GraphQLError[] };

const readAnew = (schema: GraphQLSchema, source: string): Reading => {
  try {
    const document = parse(source);
    return { document, errors: validate(schema, document) };
  } catch (error) {
    if (error instanceof GraphQLError) return { errors: [error] };
    throw error;
  }
};

const readings = new Map<string, Reading>();

/** The application sends the same few hundred documents again and again, to all banks of a process. */
const read = (schema: GraphQLSchema, source: string) => {
  const reading = readings.get(source) ?? readAnew(schema, source);
  if (readings.size === 1000) readings.clear();
  readings.set(source, reading);
  return reading;
};

/** Only a file is larger than any form's texts. Others would have to load them, too. */
const LONGEST_TEXT = 20_000;

const hasLongText = (value: unknown, name = ''): boolean => {
  if (typeof value === 'string') return value.length > LONGEST_TEXT && name !== 'contentBase64';
  return Object.entries(Object(value)).some(([key, member]) => hasLongText(member, key));
};

const describeRights = ({ roles }: Person) =>
  JSON.stringify(roles.map(({ customer, ...role }) => [customer.number, role]));

/** In milliseconds: for as long as the application may repeat a request by itself. */
const LONGEST_REPEAT = 110_000;

type Answered = {
  body: string;
  response: Promise<string>;
  rights: string;
  request: NonNullable<RequestContext['request']>;
};

export const graphqlRoutes = (world: World, schema: GraphQLSchema): Routes => {
  /**
   * What the application repeats by itself carries the id of the first request: it is executed once and gets the same
   * response. Nobody is promised that for any other request. What has been read is read again once the person's rights
   * have changed, and a secret always.
   */
  const responses = createExpiring<Answered>(world.now, LONGEST_REPEAT);
  const isRemembered = (name = '') => world.conditions.remembersIds || retriedOperations.has(name);

  const answerTo = async (request: JsonRecord, { document, errors }: Reading, context: RequestContext) => {
    const isValid = document && errors.length === 0;
    const result = isValid
      ? await execute({
          schema,
          document,
          variableValues: isRecord(request.variables) ? request.variables : {},
          operationName: textOf(request, 'operationName') || undefined,
          contextValue: context,
        })
      : { errors };
    return JSON.stringify({
      data: result.data,
      errors: result.errors?.map(toWireError(context.person.language)),
    });
  };

  const handle = async (call: Call) => {
    const caller = authenticate(world, call);
    const { person, deviceId } = caller;
    const language = call.header('language');
    if (isLanguage(language)) person.language = language;
    if (deviceId) world.push.isUsedBy(deviceId, person.personalCode);

    const request = call.body();
    if (!textOf(request, 'query')) throw new HttpError(400, 'A query is required');
    // The caller chooses the names of the variables themselves.
    const values = isRecord(request.variables) ? Object.values(request.variables) : [];
    if (hasLongText({ ...request, variables: values })) throw new HttpError(413, 'A text is too long');
    const body = JSON.stringify(request);
    const requestId = call.header('XRequestID');
    const headerCustomer = call.header('ProfileCustomerNumber');
    const key = `${person.personalCode} ${headerCustomer} ${requestId}`;
    const earlier = requestId ? responses.get(key) : undefined;
    if (earlier && earlier.body !== body)
      throw new HttpError(409, 'This request id belongs to another request');

    const rights = describeRights(person);
    const reading = read(schema, textOf(request, 'query'));
    const { name, operation } =
      (reading.document &&
        getOperationAST(reading.document, textOf(request, 'operationName') || undefined)) ??
      {};
    const holds =
      earlier && !earlier.request.readsSecret && (earlier.rights === rights || operation === 'mutation');
    const answer = () => {
      const attempt = { id: requestId };
      const context = {
        ...caller,
        world,
        origin: call.url.origin,
        headerCustomer,
        request: attempt,
      };
      return { body, rights, request: attempt, response: answerTo(request, reading, context) };
    };
    const answered = holds ? earlier : answer();
    if (requestId && !holds && isRemembered(name?.value)) responses.set(key, answered);
    return new Response(await answered.response, { headers: { 'content-type': 'application/json' } });
  };

  return { 'POST /ib/graphql': handle };
};
