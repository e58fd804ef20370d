/*
 * Reports deposit events to analytics under one category, leaving out failures whose kind is
 * 'dropped'.
 */
import type { Failure } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';

export const track = (action: string) => registerMatomoEvent('Deposits', action);

/** What was dropped has not failed. */
export const trackFailure = (action: string, { error }: Failure) => {
  if (error.kind !== 'dropped') track(action);
};
