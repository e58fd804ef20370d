/*
 * Checks which completion event a finished flow reports, given the link that launched the
 * application. Each case stores a start link, ends a flow at a route and compares what reaches the
 * two mocked platform modules.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CardClass, DepositType } from '@/core/enumerations';
import {
  DeepLinkFlowCompletionPath,
  registerDeepLinkFlowEndingEvents,
  rememberStartLink,
} from './deepLinkFlows';

/**
 * `vi.mock` factories are moved above the imports, so the mocks they return must be hoisted as
 * well.
 */
const { logCustomEvent, trackEvent } = vi.hoisted(() => ({
  logCustomEvent: vi.fn(),
  trackEvent: vi.fn(async () => {}),
}));
vi.mock('@/platform/customerMessaging', () => ({ logCustomEvent }));
vi.mock('@/platform/analytics', () => ({ trackEvent }));

afterEach(() => {
  vi.clearAllMocks();
});

const { CARDS, TERM_DEPOSIT, MORE } = DeepLinkFlowCompletionPath;

// CREDIT_OFFER has no entry of its own and gets the route's `other` event. An empty list means
// that the link doesn't contain the route.
test.each([
  ['/Cards', CARDS, CardClass.DEBIT, ['debit_ordered']],
  ['/Cards', CARDS, CardClass.CREDIT_OFFER, ['card_ordered']],
  ['/More', MORE, DepositType.CHILD_DEPOSIT, ['child_deposit_created']],
  ['/ChildCreateDeposit', TERM_DEPOSIT, undefined, ['term_deposit_created']],
  ['/More', CARDS, CardClass.DEBIT, []],
  ['/', CARDS, CardClass.DEBIT, []],
])('launched by the link "%s", a flow ending at %s (%s) logs %j', async (path, route, kind, events) => {
  rememberStartLink(path);
  await registerDeepLinkFlowEndingEvents(route, kind);
  expect(logCustomEvent.mock.calls.flat()).toEqual(events);
  expect(trackEvent).toHaveBeenCalledTimes(events.length);
});
