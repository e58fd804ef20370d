import { noop } from '@/core/values';
import { trackEvent } from '@/platform/analytics';

/** Records what the user did. Nobody waits for it, and nobody hears when it fails. */
export const registerMatomoEvent = (category: string, action: string, name = '', value = 0) => {
  trackEvent({ category, action, name, value }).catch(noop);
};
