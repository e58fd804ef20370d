import type { ReactNode } from 'react';
import { noop } from '@/core/values';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Sizing } from '@/ui/theme/sizing';
import { CardModal } from './CardModal';
import { ModalHeader, ModalHeaderType } from './ModalHeader';

interface Props {
  visible: boolean;
  /** The user has dismissed the dialog. The parent then sets `visible` to false. */
  onClose: () => void;
  title: string;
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
    borderRadius={Sizing.borderRadius.large}
    snackBar={null}
    footer={footer}
    header={
      <ModalHeader
        title={title}
        type={icon && ModalHeaderType.CUSTOM_ICON}
        icon={
          icon && (
            <SmallBubble diameter={56}>
              <Icon icon={icon} tone="interactive" />
            </SmallBubble>
          )
        }
        crossVisible={showCloseButton}
        onClose={onClose}
      />
    }
  >
    {children}
  </CardModal>
);
