// Turns this phone's long session on or off.

import LockIcon from 'lucide/dist/esm/icons/lock.mjs';
import { useEffect, useRef, useState } from 'react';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { currentSession } from '@/core/store/session';
import { wait } from '@/core/wait';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { getClientId } from '@/features/auth/tokens/clientId';
import {
  deleteLongSessionToken,
  getActiveLongSessionToken,
  isLongSessionAllowed,
} from '@/features/auth/tokens/longSession';
import { SettingsToggle } from '@/features/settings/SettingsToggle';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useIsRooted } from './useIsRooted';

/** A sign-in may still be storing its renewed token. */
const SECOND_READ_DELAY = 500;

/**
 * A read that fails counts as no long session, so this promise does not reject and its callers
 * need no handler.
 */
const hasLongSession = () => getActiveLongSessionToken().then(Boolean, () => false);

/**
 * A token found at once is reported without delay. Otherwise the answer comes from a second read
 * 500 ms later, and that one is final.
 */
const readLongSession = async () => {
  if (await hasLongSession()) return true;
  await wait(SECOND_READ_DELAY);
  return hasLongSession();
};

export const LogInSettingsPane = () => {
  const { createLongSessionToken } = useAuthenticationApi();
  const { showTechnicalError } = useErrorMessages();
  const isRooted = useIsRooted();
  // Undefined until the first read ends; meanwhile the switch shows as off and loading.
  const [isOn, setIsOn] = useState<boolean>();
  // Changes run in order, so the last position of the switch wins.
  const queue = useRef(Promise.resolve());
  const { t } = useTranslation();

  useEffect(() => {
    void readLongSession().then(setIsOn);
  }, []);

  const turnOn = async () => {
    // A check that fails counts as not allowed, and no token is requested then.
    if (await isLongSessionAllowed().catch(() => false)) {
      await createLongSessionToken(await getClientId());
      return;
    }
    // The switch already shows on, because onUpdate moves it before the change runs, so it is put
    // back before the user is led away.
    setIsOn(false);
    emit(Events.CLOSE_MODAL);
    rootNavigation.navigate('ExtendedLoginNotAllowed');
  };

  const onUpdate = (value: boolean) => {
    registerMatomoEvent('Long session', 'Long session toggle interaction', `to ${value}`);
    setIsOn(value);
    // Taken at the press, so that a failure arriving after this session has ended neither moves
    // the switch nor shows an error.
    const session = currentSession();
    // The catch keeps the queue usable: a failed change resolves, and the next one still runs.
    // After on, off, on, a failure of the first finds the third in the queue, so it shows the
    // error but leaves the position alone. A failure of the last one sets the switch from what is
    // really stored.
    const change = queue.current.then(value ? turnOn : deleteLongSessionToken).catch(async () => {
      if (session.aborted) return;
      const isStored = await hasLongSession();
      // A later change decides the position itself.
      if (queue.current === change) setIsOn(isStored);
      showTechnicalError();
    });
    queue.current = change;
  };

  return (
    <StepLayout>
      <SettingsToggle
        icon={LockIcon}
        title="settings.longSession.toggleTitle"
        details={t('settings.longSession.toggleDetails')}
        value={isOn ?? false}
        loading={isOn === undefined}
        disabled={isRooted}
        onUpdate={onUpdate}
      />
    </StepLayout>
  );
};
