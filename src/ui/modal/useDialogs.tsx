// Modals that offer a choice or explain something. `useConfirmation` asks for yes or no.

import type { ReactNode } from 'react';
import type { IconSource } from '@/ui/icons/Icon';
import { IconMark } from '@/ui/shapes/StatusMark';
import { TextContent } from '@/ui/text/TextContent';
import { ModalHeaderType } from './ModalHeader';
import { useModalProvider } from './ModalProvider';
import type { RegularOptions } from './RegularModal';

/** `body` is a marked-up text or an element. */
type Notice = Partial<RegularOptions> & { title: string; body?: ReactNode };

/** The options of a header with an icon of its own. */
export const iconHeader = (icon: IconSource) => ({
  type: ModalHeaderType.CUSTOM_ICON,
  icon: <IconMark icon={icon} />,
});

export const useDialogs = () => {
  const { showRegularModal } = useModalProvider();

  /** Resolves with the value that the content picks, or with undefined when the modal is dismissed. */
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
    await showRegularModal(createContent, options);
    return picked;
  };

  const inform = ({ body, ...options }: Notice) =>
    void showRegularModal(() => body && <TextContent text={body} />, {
      type: ModalHeaderType.INFO,
      ...options,
    });

  return { choose, inform };
};
