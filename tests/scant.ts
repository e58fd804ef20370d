// A bank that leaves out all that its schema lets it: what isn't marked as always there.
import {
  type GraphQLOutputType,
  getNamedType,
  getNullableType,
  isListType,
  isNonNullType,
  isObjectType,
} from 'graphql';
import { bankSchema } from '../scripts/bankSchema.ts';

/** Without these, a screen has nothing to show, or leads elsewhere. */
const kept =
  /^(id|\w+(Id|Number)|(can|is|content)\w+|username|permissions|\w*(type|class|state|status|code|rights?|agreement(V2)?))$/i;

/** For `bank.intercept`: no answer has this record. */
export const without =
  (name: string) => async (request: Request, forward: (request: Request) => Promise<Response>) => {
    const response = await forward(request);
    const text = await response.text();
    return new Response(text.replace(new RegExp(`"${name}":\\{[^}]*\\}`, 'g'), `"${name}":null`), response);
  };

type Left = 'texts' | 'records' | 'items';

const thin = (value: unknown, type: GraphQLOutputType, left: Left): unknown => {
  const bare = getNullableType(type);
  if (isListType(bare)) {
    if (!Array.isArray(value)) return value;
    const items = value.map((item) => thin(item, bare.ofType, left));
    return left === 'items' && isObjectType(getNamedType(bare)) ? [null, ...items] : items;
  }
  if (!isObjectType(bare) || typeof value !== 'object' || value === null) return value;
  const fields = bare.getFields();
  return Object.fromEntries(
    Object.entries(value).map(([name, content]) => {
      const field = fields[name];
      if (!field) return [name, content];
      const isRecord = isObjectType(getNamedType(field.type));
      const mayGo = !isNonNullType(field.type) && !isListType(field.type) && !kept.test(name);
      return [
        name,
        mayGo && left === (isRecord ? 'records' : 'texts') ? null : thin(content, field.type, left),
      ];
    }),
  );
};

/** The bank's answer to a query, without the texts or the records that it needn't send, or the first items of its lists. */
export const thinOut = async (response: Response, left: Left) => {
  const answer = await response.json();
  const roots = bankSchema.getQueryType()?.getFields() ?? {};
  const data = Object.entries(answer.data ?? {}).map(([name, value]) => {
    const root = roots[name];
    return [name, root ? thin(value, root.type, left) : value];
  });
  return Response.json({ ...answer, data: answer.data && Object.fromEntries(data) });
};
