import { useEffect, useState } from 'react';
import { phoneTime } from '@/core/clock';
import { timeUntilRead } from '@/ui/navigation/doubleTap';

/** In milliseconds: a shorter change of a button's look would be missed. */
const SHORTEST_LOOK = 500;

/**
 * Handles a button's presses. An impatient second press in the place of the first is ignored while the button has
 * appeared too recently to be read, unless the button only leads on. With `hasIgnored`, it has to look disabled, but
 * not to be: it would lose the keyboard's focus.
 */
export const useReadPress = (handlePress?: () => void, leadsOn = false) => {
  const [appearedAt] = useState(phoneTime);
  const [ignoresUntil, setIgnoresUntil] = useState(0);

  useEffect(() => {
    if (ignoresUntil === 0) return;
    const timer = setTimeout(() => setIgnoresUntil(0), ignoresUntil - phoneTime());
    return () => clearTimeout(timer);
  }, [ignoresUntil]);

  const onPress = () => {
    const wait = leadsOn ? 0 : timeUntilRead(appearedAt);
    if (wait === 0) handlePress?.();
    else setIgnoresUntil(phoneTime() + Math.max(wait, SHORTEST_LOOK));
  };

  return { onPress, hasIgnored: ignoresUntil > 0 };
};
