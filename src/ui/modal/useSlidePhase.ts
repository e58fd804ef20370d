// The life of what slides in and out again: hidden, open, on its way out.
import { useEffect, useEffectEvent, useRef, useState } from 'react';

interface Options {
  visible: boolean;
  /** How long the way out takes, in milliseconds. */
  duration: number;
  /** A close has begun, whoever asked for it. */
  onLeaving?: () => void;
  /** A close has completed. */
  onHidden?: () => void;
}

type Phase = 'hidden' | 'open' | 'leaving';

export const useSlidePhase = ({ visible, duration, onLeaving, onHidden }: Options) => {
  const [phase, setPhase] = useState<Phase>(visible ? 'open' : 'hidden');
  // What holds between two drawings: a second press must find it leaving.
  const life = useRef({ phase, isShown: visible, onLeaving, onHidden });
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const enter = (next: Phase) => {
    life.current.phase = next;
    setPhase(next);
  };

  const close = () => {
    if (life.current.phase !== 'open') return;
    enter('leaving');
    life.current.onLeaving?.();
    timer.current = setTimeout(() => {
      enter('hidden');
      life.current.onHidden?.();
    }, duration);
  };

  useEffect(() => {
    Object.assign(life.current, { onLeaving, onHidden });
  }, [onLeaving, onHidden]);

  const followVisible = useEffectEvent(() => {
    if (!visible) {
      life.current.isShown = false;
      close();
    } else if (phase === 'hidden' && !life.current.isShown) {
      // Also reached by what was asked for again while it was sliding out.
      life.current.isShown = true;
      enter('open');
    }
  });
  useEffect(() => followVisible(), [visible, phase]);

  useEffect(() => () => clearTimeout(timer.current), []);

  return { phase, close };
};
