// The tall sheet that larger flows open in, over the screen they belong to.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Events, useEventListener } from '@/core/events';
import { BackSteps, useBackSteps } from '@/ui/flow/backSteps';
import { LeaveQuestion } from '@/ui/flow/LeaveQuestion';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Backdrop } from './Backdrop';
import { ModalWindow } from './ModalWindow';
import { useModalPhase } from './openModals';
import { SlidingPane } from './SlidingPane';

/**
 * Both heights add up to the `noticeTop` given to `useModalPhase`: 100 + 68 = 168. A change to the
 * paddings or the handle in `top` should be matched in HEADER_HEIGHT.
 */
const GAP_ABOVE = 100;
const HEADER_HEIGHT = 68;

interface SheetProps {
  /** Accessible name; defaults to that of the control that opened the sheet. */
  name?: string;
  visible: boolean;
  /** The sheet has closed, whatever closed it. */
  onHidden?: () => void;
  onLeaving?: () => void;
  children?: ReactNode;
}

/**
 * The phase decides what is rendered, and `back` stands between the user and `close`. The window's
 * close request takes `goBack`, a long enough drag takes `back.close`, and the steps are handed to
 * the children through context. While `back` is locked, the pane can't be dragged and the handle
 * is invisible.
 */
export const Sheet = ({ name, visible, onHidden, onLeaving, children }: SheetProps) => {
  const { colorThemeTokens } = useTheme();
  const { phase, close } = useModalPhase({
    visible,
    noticeTop: GAP_ABOVE + HEADER_HEIGHT,
    onHidden,
    onLeaving,
  });
  const back = useBackSteps(close);
  const leaving = phase === 'leaving';
  const fill = { backgroundColor: colorThemeTokens.backgroundChampDefault };

  // Calls `close` directly and doesn't go through `back`, unlike the back button and the drag.
  useEventListener(Events.CLOSE_MODAL, close);

  // The sheet has to be dragged down by more than a quarter of its height: with 600, a distance of
  // 150 slides back and 151 asks `back` to close. A falsy result, also from `back.close`, makes
  // the pane return to its place.
  const onDragEnd = (distance: number, height: number) => distance > height / 4 && back.close();

  if (phase === 'hidden') return null;
  return (
    <ModalWindow name={name} leaving={leaving} onRequestClose={back.goBack}>
      <Backdrop leaving={leaving}>
        <View style={styles.place}>
          <SlidingPane
            leaving={leaving}
            draggable={!back.isLocked}
            onDragEnd={onDragEnd}
            handle={
              <View style={[styles.top, fill, { borderColor: colorThemeTokens.borderChamp400 }]}>
                <View style={[styles.handle, back.isLocked && styles.invisible]} />
              </View>
            }
          >
            <View style={[styles.content, fill]}>
              <BackSteps value={back.steps}>{children}</BackSteps>
            </View>
          </SlidingPane>
        </View>
      </Backdrop>
      <LeaveQuestion {...back.question} />
    </ModalWindow>
  );
};

/**
 * The top border's 1 is taken off the padding below it, so the handle stays where it would be
 * without a border. A locked handle is only made transparent, which keeps the header's height.
 */
const styles = StyleSheet.create({
  place: { flex: 1, marginTop: GAP_ABOVE },
  top: {
    alignItems: 'center',
    paddingTop: Sizing.spacer.small - 1,
    paddingBottom: Sizing.spacer.large,
    // In the dark theme the sheet is nearly as dark as its backdrop.
    borderTopWidth: 1,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  handle: { width: 36, height: 4, borderRadius: 2, backgroundColor: '#CCCCCC' },
  invisible: { opacity: 0 },
  content: { flex: 1 },
});
