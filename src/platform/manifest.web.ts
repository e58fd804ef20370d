import appConfig from '../../app.config';
import { readManifest } from './manifestRecord';

// The bundler inlines the build configuration here, without its Android section.
const built = process.env.APP_MANIFEST;

export const manifest = readManifest(
  built ? { ...JSON.parse(built), android: appConfig.android } : appConfig,
);
