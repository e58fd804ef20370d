/*
 * Reports credit settings actions to Matomo under one shared category.
 */
import { registerMatomoEvent } from '@/core/reporting/analytics';

export const trackCredit = (action: string, name?: string) =>
  registerMatomoEvent('Credit card credit settings', action, name);
