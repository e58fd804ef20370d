import type { PointerEvent, PropsWithChildren } from 'react';

type Props = PropsWithChildren<{ onTouch: () => void }>;

// A modal window stands elsewhere in the page; only React's own events find their way here from there.
export const TouchObserver = ({ onTouch, children }: Props) => {
  const onMove = ({ buttons }: PointerEvent) => {
    if (buttons > 0) onTouch();
  };
  return (
    <div style={{ display: 'contents' }} onPointerDownCapture={onTouch} onPointerMoveCapture={onMove}>
      {children}
    </div>
  );
};
