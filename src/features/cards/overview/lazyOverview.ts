// Prefetched once the profile is known to have cards.
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const CardsOverviewView = lazyScreen(
  async () => (await import('./CardsOverviewView')).CardsOverviewView,
);
