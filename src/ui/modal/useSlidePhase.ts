// The phases of a sliding element: hidden, open, leaving.
import { useEffect, useEffectEvent, useRef, useState } from 'react';

interface Options {
  visible: boolean;
  /** Duration of the exit animation, in milliseconds. */
  duration: number;
  /** A close has started. */
  onLeaving?: () => void;
  /** A close has completed. */
  onHidden?: () => void;
}

type Phase = 'hidden' | 'open' | 'leaving';

export const useSlidePhase = ({ visible, duration, onLeaving, onHidden }: Options) => {
  const [phase, setPhase] = useState<Phase>(visible ? 'open' : 'hidden');
  // Updated synchronously, so that a second press before the next render is ignored.
  const latest = useRef({ phase, isShown: visible, onLeaving, onHidden });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const enter = (next: Phase) => {
    latest.current.phase = next;
    setPhase(next);
  };

  const close = () => {
    if (latest.current.phase !== 'open') return;
    enter('leaving');
    latest.current.onLeaving?.();
    timer.current = setTimeout(() => {
      enter('hidden');
      latest.current.onHidden?.();
    }, duration);
  };

  useEffect(() => {
    Object.assign(latest.current, { onLeaving, onHidden });
  }, [onLeaving, onHidden]);

  const followVisible = useEffectEvent(() => {
    if (!visible) {
      latest.current.isShown = false;
      close();
    } else if (phase === 'hidden' && !latest.current.isShown) {
      // Also reopens what became visible again during its exit animation.
      latest.current.isShown = true;
      enter('open');
    }
  });
  useEffect(() => followVisible(), [visible, phase]);

  useEffect(() => () => clearTimeout(timer.current), []);

  return { phase, close };
};
