import appConfig from '../../app.config';
import { readManifest } from './manifestRecord';

// The bundler puts the configuration of the build here, without what concerns Android alone.
const built = process.env.APP_MANIFEST;

export const manifest = readManifest(
  built ? { ...JSON.parse(built), android: appConfig.android } : appConfig,
);
