import { expect, test } from 'vitest';
import { findAftermath } from './aftermath';

const left = { isLeft: true, hasOnlyRead: false };

test.each([
  { what: 'a refusal that the user has seen', ended: { ...left, isLeft: false }, error: 'refused' },
  { what: 'a check of the terms', ended: { ...left, hasOnlyRead: true }, error: 'dropped', told: 'refused' },
  {
    what: 'a change that there was no time to send',
    ended: left,
    error: 'network',
    told: 'refused',
    later: 'refused',
  },
  { what: 'a refusal', ended: left, error: 'refused', told: 'refused', later: 'unknown' },
  { what: 'a lost answer', ended: left, error: 'unknown', told: 'unknown', later: 'unknown' },
  { what: 'another customer’s change', ended: left, error: 'dropped' },
  { what: 'a success', ended: left },
  {
    what: 'a change that was made',
    ended: { ...left, aftermath: 'made' },
    error: 'dropped',
    told: 'made',
    later: 'made',
  },
  { what: 'a draft', ended: { ...left, aftermath: 'prepared' }, error: 'dropped', told: 'prepared' },
] as const)('after $what, the user hears "$told", and after asking for another change "$later"', (row) => {
  const { told, later, error, ended }: { told?: string; later?: string } & typeof row = row;
  const aftermath = 'aftermath' in ended ? { kind: ended.aftermath } : undefined;
  const hear = (hasAskedSince: boolean) =>
    findAftermath({ ...ended, aftermath, error: error && { kind: error }, hasAskedSince })?.kind;
  expect([hear(false), hear(true)]).toEqual([told, later]);
});
