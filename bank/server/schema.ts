// Builds the executable schema from every .graphql file under bank/ and the features' resolvers.

import {
  assertValidSchema,
  buildASTSchema,
  defaultFieldResolver,
  type GraphQLField,
  type GraphQLOutputType,
  type GraphQLSchema,
  isListType,
  isObjectType,
  type Source,
} from 'graphql';
import type { Resolvers } from '../schema.generated.ts';
import { roleFor } from './access.ts';
import type { Context } from './context.ts';
import { startOf } from './days.ts';
import { LocalizedError } from './language.ts';
import type { Amount } from './money.ts';
import { joinSchemaParts } from './schemaFiles.ts';
import { isoTime, isRecord, type JsonRecord } from './values.ts';

/**
 * Joins the schema parts, attaches a guarded resolver to each field that a feature supplies, and
 * then alters how some values are written. At request time a wrapped field first checks the
 * customer, then the use of biometrics, and only then calls the feature's resolver with a context
 * whose role is looked up on reading. The order in `createSchema` matters: fields are attached,
 * root fields are checked for gaps, and the output changes come last.
 */
export type RequestContext = Omit<Context, 'role' | 'customer'> & { headerCustomer: string };

type Resolver = (source: unknown, args: JsonRecord, context: Context, info: unknown) => unknown;

/**
 * A field marked `personal` is exempt even if it has the argument; its role is then looked up only
 * if the resolver reads it.
 */
const namesCustomer = ({ args, astNode }: GraphQLField<unknown, RequestContext>) =>
  args.some(({ name }) => name === 'profileCustomerNumber') &&
  !astNode?.directives?.some(({ name }) => name.value === 'personal');

const notByKey = {
  et: 'Biomeetriaga ei saa seda allkirjastada. Allkirjasta Smart-ID või Mobiil-IDga.',
  en: 'This cannot be signed with biometrics. Sign with Smart-ID or Mobile-ID.',
  ru: 'Это нельзя подписать с помощью биометрии. Подпишите по Smart-ID или Mobiil-ID.',
};

/** Without a signature by the key, which a resolver would verify, the key confirms card payments alone. */
const refuseUnsignedBiometrics = (
  { signRequest, signChannel, authenticationMethod, biometricSignature }: JsonRecord,
  { world, person, deviceId }: RequestContext,
) => {
  // A `signRequest` object decides alone: with one present, `signChannel` is not looked at.
  const isSigning = (isRecord(signRequest) ? signRequest.channel : signChannel) === 'BIO';
  // Signing and authenticating by `BIO` both need the key below, but only signing is then refused.
  // A request that carries a signature skips all of this.
  if (biometricSignature || !(isSigning || authenticationMethod === 'BIO')) return;
  world.biometricKeys.require(person.personalCode, deviceId);
  if (isSigning) throw new LocalizedError(notByKey);
};

/** A field that names a customer is refused before its resolver runs; any other when it reads the role. */
const attach = (field: GraphQLField<unknown, RequestContext>, resolve: Resolver) => {
  const isChecked = namesCustomer(field);
  field.resolve = (source, args: JsonRecord, request, info) => {
    // The customer number in the arguments wins over the one from the header, which serves when
    // the argument is missing or null.
    const getRole = () =>
      roleFor(request.person, args.profileCustomerNumber ?? request.headerCustomer, args.username);
    if (isChecked) getRole();
    refuseUnsignedBiometrics(args, request);
    const context = {
      ...request,
      // A getter, so a resolver that needs no role is not refused for a wrong header. Spreading or
      // destructuring the context reads it and triggers the check.
      get role() {
        return getRole();
      },
      get customer() {
        return getRole().customer;
      },
    };
    return resolve(source, args, context, info);
  };
};

const write = (value: unknown, type: GraphQLOutputType) => {
  // Compares the whole written type, so `Unread!` or `[Unread]` would not match.
  if (String(type) === 'Unread') return null;
  // A list declared non-null is not a list type here but a wrapper round one, so it keeps its
  // empty list; null would be an error there.
  return isListType(type) && Array.isArray(value) && value.length === 0 ? null : value;
};

/**
 * Other banks leave out a list without items, and what nobody reads, and write some values in other ways. So does this
 * one.
 */
const beUnkind = (schema: GraphQLSchema) => {
  // A type that the schema lacks is passed over, here and below, by assigning to a throwaway
  // object. Small test schemas rely on that.
  const amountType = schema.getType('Amount');
  if (isObjectType(amountType))
    Object.assign(amountType.getFields().value ?? {}, {
      // Needs a decimal part to be there already: "12.50" goes out as "12.500", the same amount.
      resolve: ({ value }: Amount) => value && `${value}0`,
    });
  Object.assign(schema.getType('NumberOrText') ?? {}, { serialize: Number });
  Object.assign(schema.getType('Moment') ?? {}, { serialize: (time: string) => time.replace('Z', '') });
  Object.assign(schema.getType('DayOrMoment') ?? {}, { serialize: (day: string) => isoTime(startOf(day)) });
  // Introspection types are left out: the library shares them between schemas, so wrapping their
  // fields would reach beyond this one.
  const fields = Object.values(schema.getTypeMap()).flatMap((type) =>
    isObjectType(type) && !type.name.startsWith('__') ? Object.values(type.getFields()) : [],
  );
  for (const field of fields) {
    const { resolve = defaultFieldResolver, type } = field;
    if (!isListType(type) && String(type) !== 'Unread') continue;
    field.resolve = (...request) => {
      const value = resolve(...request);
      // A promise must be awaited first, or an empty list inside it would go out unchanged.
      return value instanceof Promise ? value.then((late) => write(late, type)) : write(value, type);
    };
  }
};

/** Throws for a type, field or resolver defined twice, a resolver without a field, and a root field without one. */
export const createSchema = (parts: Source[], resolvers: Resolvers[]) => {
  const schema = buildASTSchema(joinSchemaParts(parts));
  assertValidSchema(schema);

  for (const [typeName, fields] of resolvers.flatMap((table) => Object.entries(table))) {
    const type = schema.getType(typeName);
    for (const [name, resolve] of Object.entries<Resolver>(fields as Record<string, Resolver>)) {
      // An unknown type ends in the same error as an unknown field.
      const field = isObjectType(type) ? type.getFields()[name] : undefined;
      if (!field) throw new Error(`${typeName}.${name} has a resolver but is not in the schema`);
      // A schema built from text has no resolvers yet, so one found here came from an earlier
      // table.
      if (field.resolve) throw new Error(`${typeName}.${name} has two resolvers`);
      attach(field, resolve);
    }
  }

  // Only root fields need a resolver. Elsewhere the default one reads the property of the same
  // name from the parent.
  for (const root of [schema.getQueryType(), schema.getMutationType()]) {
    const missing = Object.values(root?.getFields() ?? {}).find(({ resolve }) => !resolve);
    if (missing)
      throw new Error(
        `${root?.name}.${missing.name} has no resolver. Is its feature in bank/features/features.ts?`,
      );
  }
  // Has to follow the check above, since it gives list fields a `resolve` even where none was
  // attached, which would hide a missing one.
  beUnkind(schema);
  return schema;
};
