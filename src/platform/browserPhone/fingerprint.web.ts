// The system's fingerprint prompt.
import { type KeyFailure, KeyFailures, KeyStoreError, type PromptTexts } from '@/platform/keyStore';
import { addLifecycleListener, isInForeground } from './lifecycle';
import { create, openSheet } from './surface';

const TIME_LIMIT = 60_000;
/**
 * The fifth wrong finger ends the prompt with `LOCKOUT`. The count starts at zero again with each
 * prompt.
 */
const MOST_ATTEMPTS = 5;

/**
 * Shared by all calls, since there is one sensor. A second call rejects at once and leaves the
 * open prompt alone.
 */
let isOpen = false;

/** Resolves once the fingerprint is recognised; rejects with a `KeyStoreError`. */
export const askForFingerprint = ({ promptMessage, cancelButtonText }: PromptTexts) =>
  new Promise<void>((resolve, reject) => {
    if (isOpen) {
      reject(new KeyStoreError(KeyFailures.SENSOR_BUSY));
      return;
    }
    isOpen = true;
    // Stands if the sheet closes without `end`, which then counts as a cancellation by the user.
    let outcome: KeyFailure | undefined = KeyFailures.USER_CANCELED;
    let failedAttempts = 0;

    // Only records the outcome and closes the sheet; the promise is settled in the close listener.
    // Called without an argument, it clears the outcome, which means success.
    const end = (newOutcome?: KeyFailure) => {
      outcome = newOutcome;
      sheet.close();
    };
    const onWrongFinger = () => {
      failedAttempts += 1;
      hint.textContent = 'Not recognised. Try again.';
      if (failedAttempts === MOST_ATTEMPTS) end(KeyFailures.LOCKOUT);
    };

    const hint = create('p', { role: 'status' }, 'Touch the fingerprint sensor');
    const sheet = openSheet(
      promptMessage,
      hint,
      create(
        'div',
        { className: 'phone-buttons' },
        create('button', { onclick: () => end(KeyFailures.USER_CANCELED) }, cancelButtonText),
        create('button', { onclick: onWrongFinger }, 'Wrong finger'),
        create('button', { className: 'phone-chief', onclick: () => end() }, 'Touch sensor'),
      ),
    );
    const timer = setTimeout(() => end(KeyFailures.TIMEOUT), TIME_LIMIT);
    const life = addLifecycleListener(() => {
      if (!isInForeground()) end(KeyFailures.SYSTEM_CANCELED);
    });
    // Every way out ends here, so the flag, the timer and the lifecycle listener are cleared in
    // one place, whatever the outcome.
    sheet.addEventListener('close', () => {
      isOpen = false;
      clearTimeout(timer);
      life.remove();
      if (outcome) reject(new KeyStoreError(outcome));
      else resolve();
    });
  });
