// Developers see every component of the interface at `/#gallery`. The flag is read right here, so that the bundler sees
// that a release never gets there and leaves it all out.
import { developmentFeatures } from '../core/endpoints';
import { screen } from './screen';

export const Gallery =
  process.env.EXPO_PUBLIC_DEVELOPMENT === '1' &&
  developmentFeatures &&
  globalThis.location?.hash === '#gallery'
    ? screen(async () => (await import('../ui/Gallery')).Gallery)
    : undefined;
