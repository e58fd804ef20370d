// The component gallery at `/#gallery`. The flag is read inline, so that the bundler drops the gallery from
// release builds.
import { developmentFeatures } from '@/core/network/endpoints';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const Gallery =
  process.env.EXPO_PUBLIC_DEVELOPMENT === '1' &&
  developmentFeatures &&
  globalThis.location?.hash === '#gallery'
    ? lazyScreen(async () => (await import('@/ui/gallery/Gallery')).Gallery)
    : undefined;
