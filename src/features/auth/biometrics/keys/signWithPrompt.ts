import { BiometricsType } from '@/core/enumerations';
import { t } from '@/i18n/i18n';
import { createBiometricSignature, getBiometricsType } from './deviceBiometrics';

const prompts = {
  [BiometricsType.faceId]: 'settings.biometrics.signaturePromptFaceID',
  [BiometricsType.touchId]: 'settings.biometrics.signaturePromptTouchID',
  [BiometricsType.android]: 'settings.biometrics.signaturePromptBiometrics',
  [BiometricsType.none]: 'settings.biometrics.signaturePromptBiometrics',
} as const;

/** Signs the text with the biometric key, after the prompt that fits the phone's sensor. */
export const signWithPrompt = async (
  payload: string,
  cancelText = t('settings.biometrics.cancelButtonText'),
) => {
  const prompt = prompts[await getBiometricsType()];
  return createBiometricSignature(payload, t(prompt), cancelText);
};
