// A card with a header and the caller's content.
import type { ReactNode } from 'react';
import { Events, useEventListener } from '@/core/events';
import { CardModal } from './CardModal';
import { ModalHeader, type ModalHeaderType } from './ModalHeader';

export interface RegularOptions {
  title?: ReactNode;
  icon?: ReactNode;
  showCloseButton: boolean | null;
  type?: ModalHeaderType;
  withoutHeader: boolean;
  /** The content brings its own `ModalScroll`, to pin a button below it. */
  hasOwnScroll?: boolean;
}

interface Props extends RegularOptions {
  visible: boolean;
  children: ReactNode;
  /** The close button was pressed, or CLOSE_MODAL was emitted. */
  onCloseRequested: () => void;
  onLeaving: () => void;
  onClosed: () => void;
}

export const RegularModal = ({
  visible,
  children,
  title,
  icon,
  showCloseButton,
  type,
  withoutHeader,
  hasOwnScroll,
  onCloseRequested,
  onLeaving,
  onClosed,
}: Props) => {
  useEventListener(Events.CLOSE_MODAL, onCloseRequested);
  return (
    <CardModal
      visible={visible}
      onLeaving={onLeaving}
      onHidden={onClosed}
      title={title}
      hasOwnScroll={hasOwnScroll}
      header={
        !withoutHeader && (
          <ModalHeader
            title={title}
            icon={icon}
            type={type}
            crossVisible={showCloseButton}
            onClose={onCloseRequested}
          />
        )
      }
    >
      {children}
    </CardModal>
  );
};
