// Loads what the first screen needs, starting before any rendering code has been evaluated.
import { loadConfiguration } from '@/core/configuration/configurationRecord';
import { getDeviceId } from '@/core/device/device';
import { reportIfOverdue } from '@/core/scripts';
import { log } from '@/core/values';
import { activateIntroTexts, setLanguageFromStorage } from '@/i18n/languages';
import { loadFonts } from '@/platform/fonts';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const Application = lazyScreen(async () => (await import('@/app/Application')).Application);

const loadPrerequisites = async () => {
  const { tourHasShown } = await loadConfiguration();
  const firstScreen = tourHasShown ? [setLanguageFromStorage(), reportIfOverdue(Application.prefetch())] : [];
  const [deviceId] = await Promise.all([
    getDeviceId(),
    // Also for a returning user: it sets the language while the texts are loading.
    activateIntroTexts(),
    // If the fonts fail to load, the system font is used.
    loadFonts().catch(log),
    Promise.all(firstScreen).catch(log),
  ]);
  preparedId = deviceId;
  return deviceId;
};

let preparedId: string | undefined;
let preparation: Promise<string> | undefined;

/** The device id, once preparation has finished. */
export const getPreparedId = () => preparedId;

/** Starts on the first call. Resolves with the device id. */
export const prepare = () => {
  preparation ??= loadPrerequisites();
  return preparation;
};
