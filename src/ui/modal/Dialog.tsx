import type { ReactNode } from 'react';
import { noop } from '@/core/values';
import type { IconSource } from '@/ui/icons/Icon';
import { IconMark } from '@/ui/shapes/StatusMark';
import { CardModal } from './CardModal';
import { ModalHeader, ModalHeaderType } from './ModalHeader';

interface Props {
  visible: boolean;
  /** The user has dismissed the dialog. The parent then sets `visible` to false. */
  onClose: () => void;
  title?: string;
  icon?: IconSource;
  showCloseButton?: boolean;
  footer?: ReactNode;
  children: ReactNode;
}

/** A bottom card that the parent renders. Unlike the modal service's, it leaves an open sheet in place. */
export const Dialog = ({
  visible,
  onClose,
  title,
  icon,
  showCloseButton = true,
  footer,
  children,
}: Props) => (
  <CardModal
    visible={visible}
    onLeaving={() => visible && onClose()}
    onHidden={noop}
    title={title}
    footer={footer}
    header={
      <ModalHeader
        title={title}
        type={icon && ModalHeaderType.CUSTOM_ICON}
        icon={icon && <IconMark icon={icon} />}
        crossVisible={showCloseButton}
        onClose={onClose}
      />
    }
  >
    {children}
  </CardModal>
);
