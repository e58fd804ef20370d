import type { PointerEvent, PropsWithChildren } from 'react';

type Props = PropsWithChildren<{ onTouch: () => void }>;

// Modals render in a portal, so only React's synthetic events bubble here from them.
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
