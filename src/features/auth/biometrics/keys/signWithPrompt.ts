import { BiometricsType } from '@/core/enumerations';
import { t } from '@/i18n/i18n';
import { beginDecision } from '@/ui/navigation/decisions';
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
  // What opened under the prompt would be taken for what it signs.
  const end = beginDecision();
  try {
    const prompt = prompts[await getBiometricsType()];
    return await createBiometricSignature(payload, t(prompt), cancelText);
  } finally {
    end();
  }
};
