import { useEffect, useEffectEvent, useState } from 'react';

/**
 * For what acts on a typed text. Android hands over a key and the "Done" that follows it at once, before the screen has
 * been rendered with that key: the action would miss the last digit of an amount.
 */
export const useOnceRendered = (action: () => void) => {
  const [isDue, setDue] = useState(false);
  const act = useEffectEvent(action);

  useEffect(() => {
    if (!isDue) return;
    setDue(false);
    act();
  }, [isDue]);

  return () => setDue(true);
};
