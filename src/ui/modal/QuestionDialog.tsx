import type { ComponentProps } from 'react';
import { Dialog } from './Dialog';
import { ModalFooter } from './ModalFooter';

type Footer = ComponentProps<typeof ModalFooter>;

interface Props extends Omit<ComponentProps<typeof Dialog>, 'onClose' | 'footer'>, Footer {
  onDecline: () => void;
  /** Closed without an answer. Defaults to `onDecline`. */
  onDismiss?: () => void;
}

/** Asks for as long as its parent says, for instance while a request runs. Otherwise, `useDialogs` does. */
export const QuestionDialog = ({
  buttons,
  confirmTitle,
  declineTitle,
  disabled,
  onConfirm,
  onDecline,
  onDismiss = onDecline,
  ...dialog
}: Props) => (
  <Dialog
    showCloseButton={false}
    {...dialog}
    onClose={onDismiss}
    footer={<ModalFooter {...{ buttons, confirmTitle, declineTitle, disabled, onConfirm, onDecline }} />}
  />
);
