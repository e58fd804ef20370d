// The application's typeface, for the bank's pages and documents. It covers Estonian and Cyrillic.
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import type { Routes } from './http.ts';

/**
 * Resolves as `require` would from this file, wherever the package is installed. It runs on
 * import, so a missing font stops the start and not a later request.
 */
const resolveFont = (weight: string) =>
  createRequire(import.meta.filename).resolve(
    `@expo-google-fonts/nunito-sans/${weight}/NunitoSans_${weight}.ttf`,
  );

export const fontFiles = { regular: resolveFont('400Regular'), bold: resolveFont('700Bold') };

/**
 * These names have no hash, so browsers keep the font for a day (86400 seconds) and not for good.
 */
const fontResponse = async (file: string) =>
  new Response(new Uint8Array(await readFile(file)), {
    headers: { 'content-type': 'font/ttf', 'cache-control': 'public, max-age=86400' },
  });

export const fontRoutes: Routes = {
  'GET /page-fonts/regular.ttf': () => fontResponse(fontFiles.regular),
  'GET /page-fonts/bold.ttf': () => fontResponse(fontFiles.bold),
};
