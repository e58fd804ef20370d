/*
 * Sends card order and credit card offer events to analytics, each under its own category.
 */
import { registerMatomoEvent } from '@/core/reporting/analytics';

export const trackOrder = (action: string) => registerMatomoEvent('Order new card', action);
export const trackOffer = (action: string) => registerMatomoEvent('Credit card offer', action);
