// A card at the bottom of the screen with a scrolling body, for long content.

import InfoIcon from 'lucide-react-native/icons/info';
import XIcon from 'lucide-react-native/icons/x';
import { type ReactNode, useRef } from 'react';
import { KeyboardAvoidingView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Events, useEventListener } from '@/core/events';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { IconButton } from '@/ui/buttons/IconButton';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { IconMark } from '@/ui/shapes/StatusMark';
import { Text } from '@/ui/text/Text';
import { SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Backdrop } from './Backdrop';
import { ModalScroll } from './ModalScroll';
import { ModalWindow } from './ModalWindow';
import { useModalPhase } from './openModals';
import { PressShield } from './PressShield';
import { SlidingPane } from './SlidingPane';

export interface ScrollableOptions {
  /** A string, or an element that replaces the whole header. */
  title?: ReactNode;
  /** The accessible name, when the title isn't a string. */
  name?: string;
  /** Shown when there is no title. */
  icon?: ReactNode;
  /**
   * A second, quieter line below the title or the icon. An element given as the title replaces
   * this too.
   */
  headerComment?: string;
  /** Pinned below the scrolling body. */
  bottomButton?: ReactNode;
}

interface Props extends ScrollableOptions {
  visible: boolean;
  children: ReactNode;
  /** Dismissed by the close button, the backdrop, the back button or CLOSE_MODAL. */
  onDismiss: () => void;
  /**
   * Called through the `onHidden` of `useModalPhase`, so it comes after the closing, whereas
   * `onDismiss` is only the request.
   */
  onClosed: () => void;
}

type HeaderProps = Omit<ScrollableOptions, 'bottomButton'> & { onDismiss: () => void };

/**
 * A title wins over the icon, and with neither an info mark is shown. The text column may shrink,
 * so a long title wraps instead of pushing the close button off the row.
 */
const HeaderRow = ({ title, icon, headerComment, onDismiss }: HeaderProps) => {
  const { t } = useTranslation();
  return (
    <View style={styles.headerRow}>
      <View style={styles.titleArea}>
        {title ? (
          <Text role="heading" variant="P16Bold">
            {title}
          </Text>
        ) : (
          (icon ?? <IconMark icon={InfoIcon} />)
        )}
        {headerComment ? (
          <Text variant="L14" tone="secondary" style={styles.comment}>
            {headerComment}
          </Text>
        ) : null}
      </View>
      <IconButton
        icon={XIcon}
        label={t('info.closeButton')}
        onPress={onDismiss}
        automationId={AutomationIds.modal.dismiss}
      />
    </View>
  );
};

/**
 * Doesn't close itself: the close button, the backdrop, the window's close request and CLOSE_MODAL
 * just call `onDismiss`, and the phase follows from `visible`. The parent has to change `visible`
 * in response, or the card stays open.
 */
export const ScrollableModal = ({
  visible,
  children,
  onDismiss,
  onClosed,
  title,
  name,
  bottomButton,
  ...header
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const { phase } = useModalPhase({ visible, onHidden: onClosed });
  // `ModalScroll` passes its remaining props, this ref among them, on to the inner `ScrollView`,
  // so it can be scrolled from here.
  const body = useRef<ScrollViewInstance>(null);
  const { bottom } = useCustomSafeAreaInsets();
  const leaving = phase === 'leaving';
  // A missing or empty title counts as text, so that `HeaderRow` can show the icon in its place.
  // Only an element takes over the header, and then it has to bring its own close button, since
  // the one in `HeaderRow` goes too.
  const isText = typeof title === 'string' || !title;

  // Both listeners stand above the early return because hooks must run in the same order on each
  // render. They are therefore registered in the hidden phase as well, when `body.current` is null
  // and scrolling does nothing.
  useEventListener(Events.CLOSE_MODAL, onDismiss);
  useEventListener(Events.SCROLL_TO_SCROLLABLE_MODAL_TOP, () => {
    body.current?.scrollTo({ y: 0, animated: false });
  });

  // Depends on the phase and not on `visible`, which is already false while the card slides out.
  // Returning null on `visible` would cut that animation off.
  if (phase === 'hidden') return null;
  return (
    <ModalWindow name={typeof title === 'string' ? title : name} leaving={leaving} onRequestClose={onDismiss}>
      <Backdrop leaving={leaving} onPressed={onDismiss}>
        <SlidingPane leaving={leaving} draggable={false}>
          <KeyboardAvoidingView behavior="padding" style={[styles.place, { marginBottom: bottom }]}>
            <PressShield style={[styles.card, { backgroundColor: colorThemeTokens.backgroundWhiteDefault }]}>
              <View style={styles.header}>
                {isText ? <HeaderRow {...header} title={title} onDismiss={onDismiss} /> : title}
              </View>
              <ModalScroll ref={body} nestedScrollEnabled tabIndex={0}>
                {children}
              </ModalScroll>
              {bottomButton}
            </PressShield>
          </KeyboardAvoidingView>
        </SlidingPane>
      </Backdrop>
    </ModalWindow>
  );
};

/**
 * The card grows with its content up to 80% of the screen, for example 640 on a height of 800.
 * Beyond that the scrolling body shrinks, while the header and the bottom button keep their size.
 */
const styles = StyleSheet.create({
  place: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: Sizing.spacer.base },
  card: {
    maxHeight: SCREEN_HEIGHT * 0.8,
    paddingVertical: Sizing.spacer.large,
    borderRadius: Sizing.borderRadius.largeBase,
    overflow: 'hidden',
  },
  header: { paddingHorizontal: Sizing.spacer.largeBase, marginBottom: Sizing.spacer.largeBase },
  headerRow: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  titleArea: { flexShrink: 1 },
  comment: { marginTop: Sizing.spacer.small, maxWidth: '95%' },
});
