// The tall sheet that larger flows open in, over the screen they belong to.
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Events, useEventListener } from '@/core/events';
import { SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Backdrop } from './Backdrop';
import { useModalPhase } from './closing';
import { ModalWindow } from './ModalWindow';
import { SlidingPane } from './SlidingPane';

const GAP_ABOVE = 100;

export interface SheetProps {
  visible: boolean;
  /** The sheet has closed, whatever closed it. */
  onHidden?: () => void;
  onLeaving?: () => void;
  children?: ReactNode;
}

/** Sheet settings that features change through events. They persist until changed again. */
export const useSheetSettings = () => {
  const [isSwipeDisabled, setIsSwipeDisabled] = useState(false);
  useEventListener(Events.DISABLE_SHEET_SWIPE, setIsSwipeDisabled);
  return { isSwipeDisabled };
};

type SheetSettings = ReturnType<typeof useSheetSettings>;

export const StyledSheet = ({
  visible,
  onHidden,
  onLeaving,
  children,
  isSwipeDisabled,
}: SheetProps & SheetSettings) => {
  const { colorThemeTokens } = useTheme();
  const { phase, close } = useModalPhase({ visible, onHidden, onLeaving });
  const leaving = phase === 'leaving';
  const fill = { backgroundColor: colorThemeTokens.backgroundChampDefault };

  useEventListener(Events.CLOSE_MODAL, close);

  const onDragEnd = (distance: number, height: number) => {
    const isClosing = distance > height / 4;
    if (isClosing) close();
    return isClosing;
  };

  if (phase === 'hidden') return null;
  return (
    <ModalWindow leaving={leaving} onRequestClose={isSwipeDisabled ? undefined : close}>
      <Backdrop leaving={leaving}>
        <View style={styles.place}>
          <SlidingPane
            leaving={leaving}
            draggable={!isSwipeDisabled}
            onDragEnd={onDragEnd}
            handle={
              <View style={[styles.top, fill, { borderColor: colorThemeTokens.borderChamp400 }]}>
                <View style={[styles.handle, isSwipeDisabled && styles.invisible]} />
              </View>
            }
          >
            <View style={[styles.content, fill]}>{children}</View>
          </SlidingPane>
        </View>
      </Backdrop>
    </ModalWindow>
  );
};

export const Sheet = (props: SheetProps) => <StyledSheet {...props} {...useSheetSettings()} />;

const styles = StyleSheet.create({
  place: { height: SCREEN_HEIGHT - GAP_ABOVE, marginTop: 'auto' },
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
