// The life of a window that slides: hidden, open, on its way out.
import { useEffect, useRef, useState } from 'react';
import { SLIDE_DURATION } from './surfaces';

interface Options {
  visible: boolean;
  /** A close has begun, whoever asked for it. */
  onLeaving?: () => void;
  /** A close has completed. */
  onHidden?: () => void;
}

type Phase = 'hidden' | 'open' | 'leaving';

export const useModalPhase = ({ visible, onLeaving, onHidden }: Options) => {
  const [phase, setPhase] = useState<Phase>(visible ? 'open' : 'hidden');
  // What holds between two drawings: a second press must find the window leaving.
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
    }, SLIDE_DURATION);
  };

  useEffect(() => {
    Object.assign(life.current, { onLeaving, onHidden });
  }, [onLeaving, onHidden]);

  useEffect(() => {
    if (!visible) {
      life.current.isShown = false;
      close();
    } else if (phase === 'hidden' && !life.current.isShown) {
      // Also reached by a window that was asked for again while it was sliding out.
      life.current.isShown = true;
      enter('open');
    }
  }, [visible, phase]);

  useEffect(() => () => clearTimeout(timer.current), []);

  return { phase, close };
};
