// A bank that leaves out every field that its schema doesn't promise.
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
type Path = readonly (string | number)[];

/** `onLeft` is called with each place where something has been left out. */
const thin = (
  value: unknown,
  type: GraphQLOutputType,
  { left, path, onLeft }: { left: Left; path: Path; onLeft: (path: Path) => void },
): unknown => {
  const bare = getNullableType(type);
  const at = (...steps: Path) => ({ left, path: [...path, ...steps], onLeft });
  if (isListType(bare)) {
    if (!Array.isArray(value)) return value;
    const lacksFirst = left === 'items' && isObjectType(getNamedType(bare));
    if (lacksFirst) onLeft([...path, 0]);
    const items = value.map((item, index) => thin(item, bare.ofType, at(index + Number(lacksFirst))));
    return lacksFirst ? [null, ...items] : items;
  }
  if (!isObjectType(bare) || typeof value !== 'object' || value === null) return value;
  const fields = bare.getFields();
  return Object.fromEntries(
    Object.entries(value).map(([name, content]) => {
      const field = fields[name];
      if (!field) return [name, content];
      const isRecord = isObjectType(getNamedType(field.type));
      const mayGo = !isNonNullType(field.type) && !isListType(field.type) && !kept.test(name);
      if (!mayGo || left !== (isRecord ? 'records' : 'texts'))
        return [name, thin(content, field.type, at(name))];
      onLeft([...path, name]);
      return [name, null];
    }),
  );
};

/**
 * The bank's answer to a query, without the texts or the records that it needn't send, or the first items of its lists. With
 * `hasErrors` it couldn't read them, and says so.
 */
export const thinOut = async (response: Response, left: Left, hasErrors: boolean) => {
  const answer = await response.json();
  const roots = bankSchema.getQueryType()?.getFields() ?? {};
  const errors: object[] = [];
  const onLeft = (path: Path) => errors.push({ message: '', path });
  const data = Object.entries(answer.data ?? {}).map(([name, value]) => {
    const root = roots[name];
    return [name, root ? thin(value, root.type, { left, path: [name], onLeft }) : value];
  });
  return Response.json({
    ...answer,
    data: answer.data && Object.fromEntries(data),
    errors: hasErrors && errors.length > 0 ? errors : answer.errors,
  });
};
