import type { MouseEvent, PropsWithChildren } from 'react';

type Props = PropsWithChildren<{ stopsTouch: () => boolean }>;

// In a browser a press is a click, with a finger as well as with the keyboard.
export const TouchGate = ({ stopsTouch, children }: Props) => {
  const onClick = (event: MouseEvent) => {
    if (!stopsTouch()) return;
    event.preventDefault();
    event.stopPropagation();
  };
  return (
    <div style={{ display: 'contents' }} onClickCapture={onClick}>
      {children}
    </div>
  );
};
