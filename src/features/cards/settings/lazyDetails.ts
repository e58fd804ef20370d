// Prefetched by the card's settings.
import { lazyScreen } from '@/ui/navigation/lazyScreen';

/**
 * The import sits inside the callback, so the module is loaded when lazyScreen calls it; a static
 * import would load it at once.
 */
export const DigitalizedServicesView = lazyScreen(
  async () => (await import('./DigitalizedServicesView')).DigitalizedServicesView,
);

export const LimistReadonlyView = lazyScreen(
  async () => (await import('./LimistReadonlyView')).LimistReadonlyView,
);

export const LimitsView = lazyScreen(async () => (await import('./LimitsView')).LimitsView);
