// Reduces a GraphQL document to what the application needs of it, so that it ships neither a parser nor a printer.
import { type DocumentNode, getOperationAST, print, stripIgnoredCharacters } from 'graphql';

export const describeDocument = (document: DocumentNode) => {
  const operation = getOperationAST(document);
  if (!operation) throw new Error('A document needs exactly one operation');
  return {
    name: operation.name?.value ?? '',
    isMutation: operation.operation === 'mutation',
    variables: (operation.variableDefinitions ?? []).map(({ variable }) => variable.name.value),
    text: stripIgnoredCharacters(print(document)),
  };
};
