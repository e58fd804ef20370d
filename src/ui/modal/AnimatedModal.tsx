// A modal that slides in from the bottom edge and can be dragged away.
import type { ReactNode } from 'react';
import { Events, useEventListener } from '@/core/events';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Backdrop } from './Backdrop';
import { isDraggedAway } from './dragging';
import { ModalWindow } from './ModalWindow';
import { useModalPhase } from './openModals';
import { SlidingPane } from './SlidingPane';

export interface AnimatedModalProps {
  visible: boolean;
  /** The exit animation has ended. The parent then sets `visible` to false. */
  onHidden?: () => void;
  /** The exit animation starts. */
  onLeaving?: () => void;
  children?: ReactNode;
  /** Accessible name; defaults to that of the control that opened the modal. */
  name?: string;
  /** The id of what describes the modal. */
  describedBy?: string;
  disableCloseOnBackdropPress?: boolean;
  /** Also keeps the back button from closing. */
  disableCloseOnDrag?: boolean;
  disableHardwareBackButton?: boolean;
  /** What the back button does in place of closing. */
  onBackPress?: () => void;
}

export const AnimatedModal = ({
  visible,
  onHidden,
  onLeaving,
  children,
  name,
  describedBy,
  disableCloseOnBackdropPress = false,
  disableCloseOnDrag = false,
  disableHardwareBackButton = false,
  onBackPress,
}: AnimatedModalProps) => {
  const { phase, close } = useModalPhase({ visible, onHidden, onLeaving });
  const leaving = phase === 'leaving';

  useEventListener(Events.CLOSE_MODAL, close);

  const closeByBackPress = () => {
    if (!disableCloseOnDrag && !disableHardwareBackButton) close();
  };

  const onDragEnd = (distance: number, height: number) => {
    const isClosing = !disableCloseOnDrag && isDraggedAway(distance, height);
    if (isClosing) close();
    return isClosing;
  };

  if (phase === 'hidden') return null;
  return (
    <ModalWindow
      name={name}
      describedBy={describedBy}
      leaving={leaving}
      onRequestClose={onBackPress ?? closeByBackPress}
    >
      <Backdrop leaving={leaving} onPressed={close} disablePressHandling={disableCloseOnBackdropPress}>
        <SlidingPane
          leaving={leaving}
          draggable
          onDragEnd={onDragEnd}
          automationId={AutomationIds.modal.animatedWindow}
        >
          {children}
        </SlidingPane>
      </Backdrop>
    </ModalWindow>
  );
};
