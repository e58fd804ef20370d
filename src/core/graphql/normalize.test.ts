/*
 * Checks how `normalize` rewrites a bank's answer to fit a shape. Single deposits go through
 * `read`, which wraps them in an answer and unwraps the result; the later tests pass whole lists,
 * with and without errors. The clock stands still throughout, because a time written without an
 * offset is read by its distance from now.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { normalize, type Shape } from './normalize';

const shape: Shape = {
  deposits: [{ id: 'text', sum: 'amount', endsOn: 'day', changedAt: 'moment', cards: [] }],
  interest: { total: 'amount' },
};

beforeAll(() => void vi.setSystemTime('2026-03-15T10:00:00Z'));
afterAll(() => void vi.useRealTimers());

/**
 * No errors are passed, so a list that the deposit lacks comes back as an empty one.
 */
const read = (deposit: object) => normalize({ data: { deposits: [deposit] } }, shape).data?.deposits[0];

test.each([
  [{ sum: { value: '500.000', currency: 'EUR' } }, { sum: { value: '500.00', currency: 'EUR' } }],
  [{ sum: { value: '10000.1234' } }, { sum: { value: '10000.12' } }],
  [{ sum: { value: '-12.5' } }, { sum: { value: '-12.50' } }],
  [{ sum: { value: '7' } }, { sum: { value: '7.00' } }],
  [{ sum: { value: '' } }, { sum: { value: '' } }],
  [{ sum: { value: null } }, { sum: { value: null } }],
  [{ sum: null }, { sum: null }],
  [{ endsOn: '2026-03-15' }, { endsOn: '2026-03-15' }],
  [{ endsOn: '2026-03-14T22:00:00.000Z' }, { endsOn: '2026-03-15' }],
  [{ endsOn: '2026-07-14T21:00:00Z' }, { endsOn: '2026-07-15' }],
  [{ endsOn: '2026-03-15T00:00:00' }, { endsOn: '2026-03-15' }],
  [{ changedAt: '2026-03-15T10:00:20' }, { changedAt: '2026-03-15T10:00:20.000Z' }],
  [{ changedAt: '2026-03-15T15:00:20' }, { changedAt: '2026-03-15T15:00:20.000Z' }],
  [{ changedAt: '2026-03-15 12:00:20' }, { changedAt: '2026-03-15T10:00:20.000Z' }],
  [{ changedAt: '2026-03-15T12:00:00+02:00' }, { changedAt: '2026-03-15T12:00:00+02:00' }],
  [
    { id: 17, name: 17 },
    { id: '17', name: 17 },
  ],
  [{ cards: ['4081'] }, { cards: ['4081'] }],
])('%j is read as %j', (written, expected) => {
  // Each field of the shape is filled in, so a deposit with only a `sum` also gets `cards: []`.
  // `toMatchObject` lets such extras pass.
  expect(read(written)).toMatchObject(expected);
});

// `cards` has the shape `[]`, a list without a reader, so it is returned as it came, with its
// null. `deposits` has a record's shape and drops its nulls.
test.each([
  ['leave the others in their list', [null, { cards: [null, '4081'] }], [{ cards: [null, '4081'] }]],
  ['leave a failed list, not an empty one, where there are no others', [null, null], null],
])('records that the bank can’t read %s', (_, deposits, expected) => {
  expect(normalize({ data: { deposits } }, shape).data).toEqual({ deposits: expected });
});

test('an error’s path counts only the records that are left in the list', () => {
  const deposits = [null, { id: 1 }, null, { id: 2, sum: null }];
  // Indexes refer to the list as received. Index 0 is a null itself and becomes -1; index 3 has
  // one readable record before it and becomes 1.
  const errors = [
    { message: '', path: ['deposits', 0, 'id'] },
    { message: '', path: ['deposits', 3, 'sum'] },
    { message: '' },
  ];
  expect(normalize({ data: { deposits }, errors }, shape)).toMatchObject({
    data: { deposits: [{ id: '1' }, { id: '2' }] },
    errors: [{ path: ['deposits', -1, 'id'] }, { path: ['deposits', 1, 'sum'] }, {}],
  });
});

// Each step into the data keeps the errors whose path starts with that step, and cuts it off.
// `['deposits', 0, 'cards']` is used up on arrival, but still counts as an error here. No path, or
// a null one, matches every step.
test.each<[string, { path?: (string | number)[] | null }[] | undefined, unknown[] | null]>([
  ['empty', undefined, []],
  ['failed, where an error may be about anything', [{}], null],
  ['failed, where an error says that it has no place', [{ path: null }], null],
  ['failed, where an error is about it', [{ path: ['deposits', 0, 'cards'] }], null],
  ['empty, where the error is about another record', [{ path: ['deposits', 1, 'cards'] }], []],
  ['empty, where the error is about another field', [{ path: ['interest', 'total'] }], []],
])('a missing list is %s', (_, errors, cards) => {
  const answer = {
    data: { deposits: [{ cards: null }] },
    errors: errors?.map((error) => ({ message: 'Down', ...error })),
  };
  expect(normalize<typeof answer.data>(JSON.parse(JSON.stringify(answer)), shape).data?.deposits[0]).toEqual({
    cards,
  });
});
