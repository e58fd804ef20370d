import { render, screen } from '@testing-library/react';
import { until } from '@tests/clock';
import { connectBank } from '@tests/connectBank';
import { Text } from 'react-native';
import { afterEach, beforeEach, test, vi } from 'vitest';
import { AuthenticatedApolloProvider } from '@/core/graphql/AuthenticatedApolloProvider';
import { logout } from '@/core/store/authentication';
import { selectProfile } from '@/core/store/profile';
import { emptyProfile } from '@/core/store/profileRecords';
import { dispatch } from '@/core/store/store';
import { GetStatementDocument } from './statement.generated';
import { useStatement } from './statementQueries';

beforeEach(() => {
  vi.useFakeTimers();
  dispatch(selectProfile({ ...emptyProfile, customerNumber: '241170' }));
});
afterEach(() => {
  dispatch(logout());
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const Statement = () => {
  const march = { startDate: '2026-03-01', endDate: '2026-03-31' };
  const { data = [], error } = useStatement(
    { accountNumber: 'EE12', currency: 'EUR', cardNumber: '' },
    march,
  );
  return <Text>{`${data.map(({ amount }) => amount.value).join(' and ')}${error ? ', failed' : ''}`}</Text>;
};

const open = () =>
  render(
    <AuthenticatedApolloProvider id="phone">
      <Statement />
    </AuthenticatedApolloProvider>,
  );
const see = (text: string) => until(() => screen.getByText(text));

/** The fields of every booking: the bank returns all that were requested. */
const fields = GetStatementDocument.definitions.flatMap((definition) =>
  definition.kind === 'FragmentDefinition'
    ? definition.selectionSet.selections.map((field) => (field.kind === 'Field' ? field.name.value : ''))
    : [],
);

test('a payment and its fee stay two bookings though they share an id', async () => {
  const booking = (value: string, contextCode: string) => ({
    ...Object.fromEntries(fields.map((field) => [field, null])),
    __typename: 'StatementRecord',
    id: '1',
    contextCode,
    amount: { value, currency: 'EUR' },
  });
  const bookings = [booking('-40.00', 'PAYMENT'), booking('-0.38', 'CHARGES')];
  connectBank().intercept(async () => Response.json({ data: { getStatement: bookings } }));
  open();
  await see('-40.00 and -0.38');
});

test('a refusal is told from an empty month', async () => {
  const refusal = { data: { getStatement: null }, errors: [{ message: 'Closed' }] };
  connectBank().intercept(async () => Response.json(refusal));
  open();
  await see(', failed');
});
