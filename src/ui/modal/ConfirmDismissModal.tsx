// A card with confirm and decline buttons.
import type { ReactNode } from 'react';
import { CardModal } from './CardModal';
import { ModalFooter } from './ModalFooter';
import { ModalHeader } from './ModalHeader';
import type { RegularOptions } from './RegularModal';
import type { ModalType } from './vocabulary';

export interface ConfirmDismissOptions extends RegularOptions {
  layoutType?: ModalType;
  confirmButtonTitle?: string;
  declineButtonTitle?: string;
  buttonIcon?: ReactNode;
  headerComment?: string;
  submitButtonId?: string;
}

/**
 * The three answers stay apart: the two footer buttons call `onConfirm` and `onDecline`, and the
 * header's cross calls `onDismiss`, so a caller can tell a refusal from a closed card.
 */
interface Props extends ConfirmDismissOptions {
  visible: boolean;
  children: ReactNode;
  onConfirm: () => void;
  onDecline: () => void;
  /** The close button was pressed. */
  onDismiss: () => void;
  /**
   * Handed on unchanged to the `AnimatedModal` inside the card, as is `onClosed`, which goes down
   * under the name `onHidden`.
   */
  onLeaving: () => void;
  onClosed: () => void;
}

/**
 * Holds no state: it builds a header and a footer and lets `CardModal` lay them out around the
 * children. With `withoutHeader` the header is `false`, which also removes the margin above the
 * body. The title still reaches `CardModal` then, so the window keeps its accessible name.
 */
export const ConfirmDismissModal = ({
  visible,
  children,
  title,
  icon,
  type,
  headerComment,
  showCloseButton,
  withoutHeader,
  layoutType,
  confirmButtonTitle,
  declineButtonTitle,
  buttonIcon,
  submitButtonId,
  onConfirm,
  onDecline,
  onDismiss,
  onLeaving,
  onClosed,
}: Props) => (
  <CardModal
    visible={visible}
    onLeaving={onLeaving}
    onHidden={onClosed}
    title={title}
    header={
      !withoutHeader && (
        <ModalHeader
          title={title}
          icon={icon}
          type={type}
          headerComment={headerComment}
          crossVisible={showCloseButton}
          onClose={onDismiss}
        />
      )
    }
    footer={
      <ModalFooter
        layoutType={layoutType}
        title={confirmButtonTitle}
        secondaryTitle={declineButtonTitle}
        buttonIcon={buttonIcon}
        submitButtonId={submitButtonId}
        onConfirm={onConfirm}
        onDecline={onDecline}
      />
    }
  >
    {children}
  </CardModal>
);
