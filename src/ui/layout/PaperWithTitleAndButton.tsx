// The rounded card at the bottom of the screen: a title, a cross, and a body that scrolls.
import XIcon from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import {
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { IconButton } from '@/ui/buttons/IconButton';
import { PressShield } from '@/ui/modal/PressShield';
import { Text } from '@/ui/text/Text';
import { SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { InputModalWrapper } from './keyboard';

interface Props {
  /**
   * A string becomes a heading. An element is rendered as it is, so it has to bring its own
   * heading role.
   */
  title?: ReactNode;
  /** Called by the close button and by a press outside the card. */
  onClose: () => void;
  children?: ReactNode;
  /** Rendered between the details and the body. */
  separatorLine?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  detailsStyle?: StyleProp<TextStyle>;
  /**
   * Puts the body in a plain view with the same height limit. The content must then fit or scroll
   * by itself, since the card clips what goes beyond its edge.
   */
  noScrollView?: boolean;
  /**
   * Drops the padding under the card and adds a gap below both the header and the details.
   */
  compact?: boolean;
  /**
   * Removes the padding at the end of the body, unless `scrollPaddingBottom` sets one.
   */
  compactBottom?: boolean;
  /**
   * The row for this text is rendered even without it, but then has no gap of its own.
   */
  details?: string;
  /** Rendered above the title. */
  icon?: ReactNode;
  /**
   * Comes last among the card's styles, so it can override the background, the padding and the
   * height limit.
   */
  style?: StyleProp<ViewStyle>;
  scrollPaddingBottom?: number;
}

/**
 * The pressable fills the whole area and is rendered before the card, so it lies behind it and
 * gets only the presses beside it. It closes as soon as a press begins. It is kept out of the tab
 * order and away from screen readers, whose users have the close button. In the scrolling body,
 * taps reach the children while the keyboard is open and don't dismiss it.
 */
export const PaperWithTitleAndButton = ({
  title,
  onClose,
  children,
  separatorLine,
  headerStyle,
  detailsStyle,
  noScrollView = false,
  compact = false,
  compactBottom = false,
  details,
  icon,
  style,
  scrollPaddingBottom,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const { backgroundWhiteDefault } = colorThemeTokens;
  // A `scrollPaddingBottom` of 0 counts as not given, so only `compactBottom` leads to no padding.
  // With both 24 and `compactBottom` the result is 24.
  const paddingBottom = scrollPaddingBottom || (compactBottom ? 0 : Sizing.spacer.base);

  return (
    <InputModalWrapper>
      <View style={styles.area}>
        <Pressable accessible={false} tabIndex={-1} onPressIn={onClose} style={styles.outside} />
        <PressShield
          style={[
            styles.card,
            { backgroundColor: backgroundWhiteDefault },
            !compact && styles.bottomPadding,
            style,
          ]}
        >
          <View
            style={[styles.header, compact && styles.compactGap, headerStyle]}
            {...testID(AutomationIds.modal.window)}
          >
            <View style={styles.titleBlock}>
              {icon ? <View style={styles.icon}>{icon}</View> : null}
              {typeof title === 'string' ? (
                <Text role="heading" variant="P16Bold">
                  {title}
                </Text>
              ) : (
                title
              )}
            </View>
            <IconButton
              icon={XIcon}
              label={t('info.closeButton')}
              onPress={onClose}
              automationId={AutomationIds.modal.dismiss}
            />
          </View>
          <View style={[styles.details, Boolean(details) && styles.detailsGap, compact && styles.compactGap]}>
            {details ? (
              <Text variant="L14" tone="secondary" style={detailsStyle}>
                {details}
              </Text>
            ) : null}
          </View>
          {separatorLine}
          {noScrollView ? (
            <View style={[styles.body, { paddingBottom }]}>{children}</View>
          ) : (
            <ScrollView
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="always"
              style={styles.body}
              contentContainerStyle={{ paddingBottom }}
            >
              {children}
            </ScrollView>
          )}
        </PressShield>
      </View>
    </InputModalWrapper>
  );
};

/**
 * The height limits are computed once, when the module loads. On a screen 800 high the card gets
 * at most 672 and the body 470, which leaves 202 for the header, the details and the padding.
 * `flexShrink` on the area, the card and the body lets them become smaller still when there is
 * less room.
 */
const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1, justifyContent: 'flex-end' },
  outside: StyleSheet.absoluteFill,
  card: {
    flexShrink: 1,
    maxHeight: SCREEN_HEIGHT - 128,
    borderRadius: Sizing.borderRadius.largeBase,
    overflow: 'hidden',
  },
  bottomPadding: { paddingBottom: Sizing.spacer.base },
  header: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: Sizing.spacer.largeBase,
    marginHorizontal: Sizing.spacer.largeBase,
    marginBottom: Sizing.spacer.small,
  },
  compactGap: { paddingBottom: Sizing.spacer.largeBase },
  titleBlock: { flex: 1, paddingRight: Sizing.spacer.base },
  icon: { marginBottom: Sizing.spacer.largeBase },
  details: { flexDirection: 'row', alignItems: 'center', marginHorizontal: Sizing.spacer.largeBase },
  detailsGap: { paddingTop: Sizing.spacer.small, paddingBottom: Sizing.spacer.largeBase },
  body: { flexShrink: 1, maxHeight: SCREEN_HEIGHT - 330 },
});
