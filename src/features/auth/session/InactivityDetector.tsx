import { type PropsWithChildren, useEffect, useEffectEvent, useRef } from 'react';
import { ActivityObserver } from './ActivityObserver';

type Props = PropsWithChildren<{
  /** In milliseconds. Zero or less disables the detection. */
  idleTime: number;
  /** Called with false each time the idle time elapses, and with true as soon as the user does something after that. */
  onChange: (isActive: boolean) => void;
}>;

export const InactivityDetector = ({ idleTime, onChange, children }: Props) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isIdle = useRef(false);

  const restart = () => {
    clearTimeout(timer.current);
    if (idleTime <= 0) return;
    timer.current = setTimeout(() => {
      isIdle.current = true;
      onChange(false);
      // A screen reader user can confirm without a touch event, so the timer must restart here.
      restart();
    }, idleTime);
  };

  const startIdleTimer = useEffectEvent(() => {
    restart();
    return () => clearTimeout(timer.current);
  });
  useEffect(() => startIdleTimer(), [idleTime]);

  const onActivity = () => {
    restart();
    if (!isIdle.current) return;
    isIdle.current = false;
    onChange(true);
  };

  return <ActivityObserver onActivity={onActivity}>{children}</ActivityObserver>;
};
