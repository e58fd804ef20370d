// The bank's GraphQL side: who asks, for which customer, and in which words a refusal is told.
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { buildSchema, type GraphQLError, type GraphQLFieldResolver, graphql } from 'graphql';
import { createExpiring } from './expiring.ts';
import { type Call, Refusal, type Routes } from './http.ts';
import type { Role } from './people/types.ts';
import { isRecord, type JsonRecord, MINUTE, textOf } from './values.ts';
import { signedIn, type Visitor } from './visitor.ts';
import type { World } from './world.ts';

const languages = ['et', 'en', 'ru'] as const;
export type Language = (typeof languages)[number];
export type LocalizedText = Record<Language, string>;

/** Who asks, and the customer whose data they have on the screen. */
export type Asking = Visitor & { headerCustomer: string };

/** Answers to root fields, by name. Those for a customer are only asked once the visitor may act for them. */
export type Answers = {
  /**
   * Arguments are typed `never` so that an answer can declare the argument shape of its own field;
   * `toResolvers` casts what GraphQL passes in. The schema has checked those arguments by then,
   * not this type.
   */
  forPerson?: Record<string, (args: never, asking: Asking) => unknown>;
  forCustomer?: Record<string, (args: never, role: Role, asking: Asking) => unknown>;
};

/** A failure that the person is told in their language. */
export class Told extends Error {
  readonly texts: LocalizedText;

  /**
   * The English text becomes the `Error` message, while `toWireError` later picks from `texts` by
   * the person's language.
   */
  constructor(texts: LocalizedText) {
    super(texts.en);
    this.texts = texts;
  }
}

const technical: LocalizedText = { et: 'Tehniline tõrge', en: 'Technical error', ru: 'Техническая ошибка' };

const noSuchCustomer = {
  et: 'Sul ei ole õigust selle kliendi nimel tegutseda.',
  en: 'You have no right to act for this customer.',
  ru: 'У Вас нет права действовать от имени этого клиента.',
};

/**
 * An explicit `profileCustomerNumber` wins over the customer in the header, and a null or absent
 * one falls back to it. The number must belong to one of the person's own roles, and a `username`,
 * if given, must be their own. Either mismatch gets the same message.
 */
const roleFor = (args: JsonRecord, { person, headerCustomer }: Asking) => {
  const number = args.profileCustomerNumber ?? headerCustomer;
  const role = person.roles.find(({ customer }) => customer.number === number);
  const isOwnName = args.username === undefined || args.username === person.username;
  if (!role || !isOwnName) throw new Told(noSuchCustomer);
  return role;
};

type Resolver = GraphQLFieldResolver<unknown, Asking, JsonRecord>;

/**
 * For a customer's field, `roleFor` runs while the arguments of `answer` are evaluated, so when it
 * throws, the answer is never called.
 */
const toResolvers = ({ forPerson = {}, forCustomer = {} }: Answers): [string, Resolver][] => [
  ...Object.entries(forPerson).map(([name, answer]): [string, Resolver] => [
    name,
    (_, args, asking) => answer(args as never, asking),
  ]),
  ...Object.entries(forCustomer).map(([name, answer]): [string, Resolver] => [
    name,
    (_, args, asking) => answer(args as never, roleFor(args, asking), asking),
  ]),
];

/** Every record holds every field that the schema promises, if only as null: a forgotten one is an error. */
const readField: Resolver = (source, _, __, { fieldName, parentType }) => {
  // `fieldName` is the schema's name even where the query uses an alias, so records need only the
  // schema's names. Null passes through; undefined, or a source that is no record, throws.
  const value = isRecord(source) ? source[fieldName] : undefined;
  if (value === undefined) throw new Error(`The bank's data lack ${parentType.name}.${fieldName}`);
  return value;
};

const createSchema = (answers: Answers[]) => {
  const schema = buildSchema(readFileSync(join(import.meta.dirname, 'schema.graphql'), 'utf8'));
  // Queries and mutations share one map keyed by bare field name. If two answers use the same
  // name, the later one in the list wins.
  const resolvers = new Map(answers.flatMap(toResolvers));
  for (const root of [schema.getQueryType(), schema.getMutationType()]) {
    for (const field of Object.values(root?.getFields() ?? {})) {
      // Only root fields get a resolver of their own; fields below them go through `readField`. A
      // root field without an answer stops `createGraphql` itself, before any request is served.
      field.resolve = resolvers.get(field.name);
      if (!field.resolve) throw new Error(`Nothing answers ${field.name}`);
    }
  }
  return schema;
};

export const isLanguage = (text: string): text is Language => languages.some((language) => language === text);

/** The application shows either of the two messages, so both speak the user's language. */
const toWireError = (language: Language) => (error: GraphQLError) => {
  // Errors that GraphQL raises itself, such as for syntax or an unknown field, have no original
  // error. Those keep their own message, which tells the caller what is wrong with the query; what
  // resolvers throw gets the localized one. Only unexpected errors are logged, since a `Told` is
  // an ordinary answer.
  const { originalError } = error;
  const isInvalid = originalError === undefined;
  if (!isInvalid && !(originalError instanceof Told)) console.error(originalError);
  const localizedMessage = (originalError instanceof Told ? originalError.texts : technical)[language];
  return {
    ...error.toJSON(),
    message: isInvalid ? error.message : localizedMessage,
    localizedMessage,
    extensions: { classification: isInvalid ? 'ValidationError' : 'DataFetchingException' },
  };
};

export const createGraphql = (world: World, answers: Answers[]): Routes => {
  const schema = createSchema(answers);
  /** Resent requests carry the id of the first: it is the same request, done once. */
  const told = createExpiring<{ body: string; answer: Promise<string> }>(world.now, 10 * MINUTE);

  const ask = async (body: string, asking: Asking) => {
    const request: unknown = JSON.parse(body);
    if (!isRecord(request)) throw new Refusal(400, 'Not a question');
    const { data, errors } = await graphql({
      schema,
      source: textOf(request, 'query'),
      variableValues: isRecord(request.variables) ? request.variables : {},
      operationName: textOf(request, 'operationName') || undefined,
      contextValue: asking,
      fieldResolver: readField,
    });
    // The language is read after execution, so a change made by the request itself already counts.
    // Without errors, `errors` is undefined and `JSON.stringify` leaves it out.
    return JSON.stringify({ data, errors: errors?.map(toWireError(asking.person.language)) });
  };

  const answer = async (call: Call) => {
    const visitor = signedIn(world, call);
    const { person } = visitor;
    const [language, deviceId] = [call.header('language'), call.header('deviceId')];
    // An absent or unknown language leaves the person's stored one as it was.
    if (isLanguage(language)) person.language = language;
    if (deviceId) world.push.isUsedBy(deviceId, person.personalCode);
    const asking = { ...visitor, headerCustomer: call.header('ProfileCustomerNumber') };
    // The body is kept as raw text, because a resent request is recognised by comparing it
    // exactly.
    const body = await call.request.text();
    const requestId = call.header('XRequestID');
    // The personal code is part of the key, so equal request ids from two people don't meet.
    const key = `${person.personalCode} ${requestId}`;
    const earlier = requestId ? told.get(key) : undefined;
    if (earlier && earlier.body !== body)
      throw new Refusal(409, 'This request id belongs to another request');
    // The promise is stored, not its result, and nothing is awaited between the lookup and `set`.
    // A repeat that arrives while the first is still running therefore waits for that same run,
    // and a mutation isn't made twice. A request without an id runs each time.
    const answered = earlier?.answer ?? ask(body, asking);
    if (requestId && !earlier) told.set(key, { body, answer: answered });
    // Each call gets a new `Response` around the shared text, since a response body can be read
    // only once.
    return new Response(await answered, { headers: { 'content-type': 'application/json' } });
  };

  return { 'POST /ib/graphql': answer };
};
