import { readManifest } from './manifestRecord';

// The bundler inlines the build configuration here, without its Android section.
const built = JSON.parse(process.env.APP_MANIFEST ?? '{}');

export const manifest = readManifest({ ...built, android: built.extra?.installed });
