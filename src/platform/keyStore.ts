// Types shared by the key stores of both platforms.
export type Sensor = { available: boolean; kind?: 'face' | 'touch' | 'biometrics' };

export type PromptTexts = { promptMessage: string; cancelButtonText: string };

/** Why signing failed. The key stays usable after all but the last two. */
export const KeyFailures = {
  USER_CANCELED: 'USER_CANCELED',
  SYSTEM_CANCELED: 'SYSTEM_CANCELED',
  TIMEOUT: 'TIMEOUT',
  SENSOR_BUSY: 'SENSOR_BUSY',
  LOCKOUT: 'LOCKOUT',
  KEY_INVALIDATED: 'KEY_INVALIDATED',
  FAILED: 'FAILED',
} as const;
export type KeyFailure = (typeof KeyFailures)[keyof typeof KeyFailures];

export class KeyStoreError extends Error {
  code: KeyFailure;

  constructor(code: KeyFailure) {
    super(code);
    this.name = 'KeyStoreError';
    this.code = code;
  }
}
