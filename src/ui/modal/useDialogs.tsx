// Modals as steps of an async flow: each resolves with the user's answer and never rejects.
import type { ReactNode } from 'react';
import { noop } from '@/core/values';

import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Circle } from '@/ui/shapes/Circle';
import { TextContent } from '@/ui/text/TextContent';
import type { ConfirmDismissOptions } from './ConfirmDismissModal';
import { ModalHeaderType } from './ModalHeader';
import { useModalProvider } from './ModalProvider';
import type { RegularOptions } from './RegularModal';
import type { Answer } from './useConfirmation';
import { ModalType } from './vocabulary';

/** `body` is a marked-up text or an element. */
type WithBody<Options> = Partial<Options> & { title: string; body?: ReactNode };

/** The options of a header with an icon of its own. */
export const iconHeader = (icon: IconSource) => ({
  type: ModalHeaderType.CUSTOM_ICON,
  icon: (
    <Circle>
      <Icon icon={icon} size={18} />
    </Circle>
  ),
});

export const useDialogs = () => {
  const { showConfirmDismissModal, showRegularModal } = useModalProvider();

  /** A question with buttons of its own; `useConfirmation` asks for yes or no. */
  const ask = ({ body, ...options }: WithBody<ConfirmDismissOptions>) =>
    showConfirmDismissModal(() => body && <TextContent text={body} />, {
      layoutType: ModalType.TWO_BUTTONS,
      type: ModalHeaderType.WARNING,
      showCloseButton: false,

      ...options,
    }).then(
      (): Answer => 'yes',
      (isDeclined): Answer => (isDeclined ? 'no' : 'dismissed'),
    );

  /** Resolves with the value that the content picks, or with nothing when the modal is closed. */
  const choose = async <Value,>(
    renderContent: (pick: (value: Value) => void) => ReactNode,
    options: Partial<RegularOptions>,
  ) => {
    let picked: Value | undefined;
    const createContent = ({ onClose }: { onClose: () => void }) =>
      renderContent((value) => {
        picked = value;
        onClose();
      });
    await showRegularModal(createContent, options).catch(noop);
    return picked;
  };

  const inform = ({ body, ...options }: WithBody<RegularOptions>) =>
    void showRegularModal(() => body && <TextContent text={body} />, {
      type: ModalHeaderType.INFO,
      ...options,
    });

  return { ask, choose, inform };
};
