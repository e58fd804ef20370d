// Loads what the first screen needs, starting before any rendering code has been evaluated.
import { loadConfiguration } from '@/core/configuration/configurationRecord';
import { restoreTheme } from '@/core/device/systemTheme';
import { reportIfOverdue } from '@/core/scripts';
import { getParsedItem, LONG_SESSION_ENABLED } from '@/core/storage';
import { log, noop } from '@/core/values';
import { activateFirstTexts, setLanguageFromStorage } from '@/i18n/languages';
import { loadFonts } from '@/platform/fonts';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { findFirstScreen } from './firstScreen';

export const Application = lazyScreen(async () => (await import('@/app/Application')).Application);

type Preparation = { hasLongSession: boolean };

const loadPrerequisites = async () => {
  const configuration = await loadConfiguration();
  const hasLongSession = Boolean(await getParsedItem(LONG_SESSION_ENABLED).catch(noop));
  const rest = findFirstScreen(configuration, hasLongSession)
    ? []
    : [setLanguageFromStorage(), reportIfOverdue(Application.prefetch())];
  await Promise.all([
    // Also without a first screen: it sets the language while the texts are loading.
    activateFirstTexts(),
    restoreTheme().catch(log),
    // If the fonts fail to load, the system font is used.
    loadFonts().catch(log),
    Promise.all(rest).catch(log),
  ]);
  prepared = { hasLongSession };
  return prepared;
};

let prepared: Preparation | undefined;
let preparation: Promise<Preparation> | undefined;

/** Its result, once preparation has finished. */
export const getPrepared = () => prepared;

/** Starts on the first call. */
export const prepare = () => {
  preparation ??= loadPrerequisites();
  return preparation;
};
