import { type PropsWithChildren, useRef } from 'react';

type Props = PropsWithChildren<{ onChange: (isPressed: boolean) => void }>;

/** In milliseconds: a busy browser sends the click long after the finger has left. A press that slid away has none. */
const LONGEST_CLICK_DELAY = 1000;

export const PressTracker = ({ onChange, children }: Props) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const onStart = () => {
    clearTimeout(timer.current);
    onChange(true);
  };
  const endIn = (delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => onChange(false), delay);
  };
  // The button's own handler runs after these, before any timer.
  const onEnd = () => endIn(0);
  return (
    <div
      style={{ display: 'contents' }}
      onPointerDownCapture={onStart}
      onPointerUpCapture={() => endIn(LONGEST_CLICK_DELAY)}
      onPointerCancelCapture={onEnd}
      onClickCapture={onEnd}
    >
      {children}
    </div>
  );
};
