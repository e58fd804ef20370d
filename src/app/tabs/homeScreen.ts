import { lazyScreen } from '@/ui/navigation/lazyScreen';

/** The first thing that a signed-in user sees. */
export const HomeView = lazyScreen(async () => (await import('./HomeView')).HomeView);
