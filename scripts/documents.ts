// Reduces a GraphQL document to what the application needs of it, so that it ships neither a parser nor a printer.
import {
  type DocumentNode,
  GraphQLError,
  type GraphQLNamedType,
  type GraphQLOutputType,
  type GraphQLSchema,
  getNamedType,
  getNullableType,
  getOperationAST,
  isLeafType,
  isListType,
  isObjectType,
  Kind,
  type NamedTypeNode,
  parse,
  print,
  type SelectionNode,
  specifiedRules,
  stripIgnoredCharacters,
  type ValidationRule,
  validate,
} from 'graphql';
import type { Reader, Shape } from '../src/core/graphql/normalize.ts';

/** Every bank calls these types by the same name. What its other types are called is its own affair. */
const sharedTypes = ['DebitCard', 'CreditCard', 'Orvandi'];

const findFragment = (document: DocumentNode, name: string) => {
  for (const node of document.definitions) {
    if (node.kind === Kind.FRAGMENT_DEFINITION && node.name.value === name) return node;
  }
  throw new Error(`There is no fragment "${name}"`);
};

/** Writes each fragment out where it is used, and what is selected twice once. */
const writeOut = (selections: readonly SelectionNode[], document: DocumentNode): string => {
  /** By the text in front of its braces, what each field or condition selects. */
  const written = new Map<string, SelectionNode[]>();
  const add = (text: string, selected: readonly SelectionNode[] = []) =>
    written.set(text, [...(written.get(text) ?? []), ...selected]);

  const write = (node: SelectionNode) => {
    if (node.kind === Kind.FIELD) {
      add(print({ ...node, selectionSet: undefined }), node.selectionSet?.selections);
      return;
    }
    const fragment = node.kind === Kind.FRAGMENT_SPREAD ? findFragment(document, node.name.value) : node;
    const type = fragment.typeCondition?.name.value ?? '';
    const conditions = [
      ...(sharedTypes.includes(type) ? [`on ${type}`] : []),
      ...(node.directives ?? []).map(print),
    ];
    if (conditions.length > 0) add(`... ${conditions.join(' ')}`, fragment.selectionSet.selections);
    else fragment.selectionSet.selections.forEach(write);
  };

  selections.forEach(write);
  const texts = Array.from(written, ([text, selected]) =>
    selected.length > 0 ? `${text} ${writeOut(selected, document)}` : text,
  );
  return `{ ${texts.join(' ')} }`;
};

/** The types whose values banks write in several ways, and how the application reads them. */
const readers: Record<string, Reader> = {
  Amount: 'amount',
  DayOrMoment: 'day',
  Moment: 'moment',
  NumberOrText: 'text',
};

/** Joins what two parts of a document read of the same field. */
const join = (one: Shape | undefined, other: Shape): Shape => {
  if (typeof one !== 'object' || typeof other !== 'object') return other;
  const fields = new Map<string, Shape>(Object.entries(one));
  for (const [name, shape] of Object.entries(other)) fields.set(name, join(fields.get(name), shape));
  return Array.isArray(other) ? [...fields.values()] : Object.fromEntries(fields);
};

/** What has to be read in the answer to an operation. */
const describeAnswer = (schema: GraphQLSchema, document: DocumentNode) => {
  const describeFields = (
    parent: GraphQLNamedType | null | undefined,
    selections: readonly SelectionNode[],
  ): Shape | undefined => {
    let fields: Shape | undefined;
    for (const node of selections) {
      let shape: Shape | undefined;
      if (node.kind === Kind.FIELD) {
        const field = isObjectType(parent) ? parent.getFields()[node.name.value] : undefined;
        const value = field && describeType(field.type, node.selectionSet?.selections ?? []);
        shape = value && { [(node.alias ?? node.name).value]: value };
      } else {
        const fragment = node.kind === Kind.FRAGMENT_SPREAD ? findFragment(document, node.name.value) : node;
        const type = fragment.typeCondition ? schema.getType(fragment.typeCondition.name.value) : parent;
        shape = describeFields(type, fragment.selectionSet.selections);
      }
      if (shape) fields = join(fields, shape);
    }
    return fields;
  };

  const describeType = (type: GraphQLOutputType, selections: readonly SelectionNode[]): Shape | undefined => {
    const found = getNullableType(type);
    if (isListType(found)) {
      const items = isLeafType(getNamedType(found)) ? [] : {};
      return [describeType(found.ofType, selections) ?? items].flat();
    }
    return readers[getNamedType(found).name] ?? describeFields(getNamedType(found), selections);
  };

  const operation = getOperationAST(document);
  const root = operation && schema.getRootType(operation.operation);
  return describeFields(root, operation?.selectionSet.selections ?? []);
};

export const describeDocument = (schema: GraphQLSchema, document: DocumentNode) => {
  const operation = getOperationAST(document);
  if (!operation) throw new Error('A document needs exactly one operation');
  const { name, variableDefinitions = [], selectionSet } = operation;
  const text = print(operation).replace(print(selectionSet), () =>
    writeOut(selectionSet.selections, document),
  );
  return {
    name: name?.value ?? '',
    isMutation: operation.operation === 'mutation',
    variables: variableDefinitions.map(({ variable }) => variable.name.value),
    text: stripIgnoredCharacters(text),
    shape: describeAnswer(schema, document),
  };
};

const typeRule: ValidationRule = (context) => {
  const report = (message: string) => context.reportError(new GraphQLError(message));
  const checkName = ({ typeCondition }: { typeCondition?: NamedTypeNode }) => {
    const type = typeCondition?.name.value;
    if (type && !sharedTypes.includes(type)) report(`It needn't have a type "${type}".`);
  };
  return {
    FragmentDefinition: checkName,
    InlineFragment: checkName,
    Field: ({ name, selectionSet }) => {
      const type = getNamedType(context.getType())?.name ?? '';
      if (sharedTypes.includes(type) && selectionSet?.selections.some(({ kind }) => kind === Kind.FIELD))
        report(`Its "${name.value}" may be any card: what is read of it belongs in "... on ${type}".`);
    },
  };
};

/** Why a bank with the same fields, but other names for its types, would refuse the document. */
export const findFaults = (schema: GraphQLSchema, text: string) =>
  validate(schema, parse(text), [...specifiedRules, typeRule]).map(({ message }) => message);
