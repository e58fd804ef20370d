// Developers see every component of the interface at `/#gallery`. The flag is read right here, so that the bundler sees
// that a release never gets there and leaves it all out.
import { developmentFeatures } from '@/core/network/endpoints';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const Gallery =
  process.env.EXPO_PUBLIC_DEVELOPMENT === '1' &&
  developmentFeatures &&
  globalThis.location?.hash === '#gallery'
    ? lazyScreen(async () => (await import('@/ui/gallery/Gallery')).Gallery)
    : undefined;
