// Prefetched by the cards tab.
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const CardSettingsView = lazyScreen(async () => (await import('./CardSettingsView')).CardSettingsView);
