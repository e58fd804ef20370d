// The bank's GraphQL side: who asks, for which customer, and in which words a refusal is told.
import { readFileSync } from 'node:fs';
import { buildSchema, GraphQLError, type GraphQLFieldResolver, isObjectType } from 'graphql';
import { createYoga } from 'graphql-yoga';
import { createExpiring } from './expiring.ts';
import { type Call, Refusal, type Routes } from './http.ts';
import type { Role } from './people/types.ts';
import { isRecord, type JsonRecord, MINUTE } from './values.ts';
import { signedIn, type Visitor } from './visitor.ts';
import type { World } from './world.ts';

const languages = ['et', 'en', 'ru'] as const;
export type Language = (typeof languages)[number];
export type LocalizedText = Record<Language, string>;

export type Asking = Visitor & { deviceId: string; language: Language; headerCustomer: string };

/** Answers to root fields, by name. Those for a customer are only asked once the visitor may act for them. */
export type Answers = {
  forPerson?: Record<string, (args: never, asking: Asking) => unknown>;
  forCustomer?: Record<string, (args: never, role: Role, asking: Asking) => unknown>;
};

/** A failure that the person is told in their language. */
export const localizedError = (texts: LocalizedText) => new GraphQLError(texts.en, { extensions: { texts } });

const noSuchCustomer = {
  et: 'Sul ei ole õigust selle kliendi nimel tegutseda.',
  en: 'You have no right to act for this customer.',
  ru: 'У Вас нет права действовать от имени этого клиента.',
};

const roleFor = (args: JsonRecord, { person, headerCustomer }: Asking) => {
  const number = args.profileCustomerNumber ?? headerCustomer;
  const role = person.roles.find(({ customer }) => customer.number === number);
  const isOwnName = args.username === undefined || args.username === person.username;
  if (!role || !isOwnName) throw localizedError(noSuchCustomer);
  return role;
};

type Resolver = GraphQLFieldResolver<unknown, Asking, JsonRecord>;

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
  const value = isRecord(source) ? source[fieldName] : undefined;
  if (value === undefined) throw new Error(`The bank's data lack ${parentType.name}.${fieldName}`);
  return value;
};

const createSchema = (answers: Answers[]) => {
  const schema = buildSchema(readFileSync(new URL('schema.graphql', import.meta.url), 'utf8'));
  const resolvers = new Map(answers.flatMap(toResolvers));
  const roots = [schema.getQueryType(), schema.getMutationType()];
  for (const type of Object.values(schema.getTypeMap())) {
    if (!isObjectType(type) || type.name.startsWith('__')) continue;
    for (const field of Object.values(type.getFields())) {
      const resolve = roots.includes(type) ? resolvers.get(field.name) : readField;
      if (!resolve) throw new Error(`Nothing answers ${field.name}`);
      field.resolve = resolve;
    }
  }
  return schema;
};

const isLanguage = (text: string): text is Language => languages.some((language) => language === text);

const toLocalizedError = (language: Language) => (error: { extensions?: JsonRecord; message: string }) => {
  const { texts, ...extensions } = error.extensions ?? {};
  const localizedMessage = isRecord(texts) ? texts[language] : error.message;
  return { ...error, localizedMessage, extensions };
};

type Told = { status: number; text: string };

export const createGraphql = (world: World, answers: Answers[]): Routes => {
  const yoga = createYoga<Asking>({
    schema: createSchema(answers),
    graphqlEndpoint: '/ib/graphql',
    graphiql: false,
    landingPage: false,
    logging: 'error',
  });
  /** Resent requests carry the id of the first: it is the same request, done once. */
  const told = createExpiring<{ body: string; answer: Promise<Told> }>(world.now, 10 * MINUTE);

  const ask = async (body: string, asking: Asking): Promise<Told> => {
    const headers = { 'content-type': 'application/json', accept: 'application/json' };
    const response = await yoga.fetch('http://bank/ib/graphql', { method: 'POST', headers, body }, asking);
    const result: unknown = await response.json();
    if (isRecord(result) && Array.isArray(result.errors))
      result.errors = result.errors.map(toLocalizedError(asking.language));
    return { status: response.status, text: JSON.stringify(result) };
  };

  const answer = async (call: Call) => {
    const visitor = signedIn(world, call);
    const language = call.header('language');
    const asking: Asking = {
      ...visitor,
      deviceId: call.header('deviceId'),
      language: isLanguage(language) ? language : 'et',
      headerCustomer: call.header('ProfileCustomerNumber'),
    };
    const body = await call.request.text();
    const requestId = call.header('XRequestID');
    const key = `${visitor.person.personalCode} ${requestId}`;
    const earlier = requestId ? told.get(key) : undefined;
    if (earlier && earlier.body !== body)
      throw new Refusal(409, 'This request id belongs to another request');
    const answered = earlier?.answer ?? ask(body, asking);
    if (requestId && !earlier) told.set(key, { body, answer: answered });
    const { status, text } = await answered;
    return new Response(text, { status, headers: { 'content-type': 'application/json' } });
  };

  return { 'POST /ib/graphql': answer };
};
