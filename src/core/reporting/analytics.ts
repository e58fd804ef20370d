import { noop } from '@/core/values';
import { trackEvent } from '@/platform/analytics';

/** Tracks an analytics event. Fire and forget. */
export const registerMatomoEvent = (category: string, action: string, name = '', value = 0) => {
  trackEvent({ category, action, name, value }).catch(noop);
};
