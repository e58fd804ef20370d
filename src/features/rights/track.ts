/*
 * Reports events to Matomo under one fixed category, so callers pass just an action and perhaps a
 * name.
 */
import { registerMatomoEvent } from '@/core/reporting/analytics';

export const track = (action: string, name?: string) =>
  registerMatomoEvent('Limits and rights', action, name);
