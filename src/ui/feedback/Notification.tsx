// Inline notices, in four kinds.

import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import ChevronUpIcon from 'lucide/dist/esm/icons/chevron-up.mjs';
import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import CircleAlertIcon from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { RightArrowIcon } from '@/ui/lists/StateWithIcon';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

/**
 * Used like an enum: the object gives the values, and the type of the same name is the union 0 | 1
 * | 2 | 3. `INFO` is 0 and therefore falsy, so a check for a missing type must compare with
 * undefined.
 */
export const NotificationType = { INFO: 0, ERROR: 1, WARN: 2, SUCCESS: 3 } as const;
export type NotificationType = (typeof NotificationType)[keyof typeof NotificationType];

/**
 * `content` and `background` are names of theme tokens, not colours. That lets the table live
 * outside the components, which look the names up in the current theme as they render.
 */
type Look = { icon: IconSource; content: keyof ColorTokens; background: keyof ColorTokens };

/**
 * Keyed by plain numbers, so a lookup can come back undefined. `NotificationIcon` then renders
 * nothing, and `Notification` falls back to a white background.
 */
const looks = new Map<number, Look>([
  [NotificationType.INFO, { icon: InfoIcon, content: 'infoContent', background: 'infoBackground' }],
  [NotificationType.ERROR, { icon: CircleAlertIcon, content: 'errorContent', background: 'errorBackground' }],
  [
    NotificationType.WARN,
    { icon: TriangleAlertIcon, content: 'warningContent', background: 'warningBackground' },
  ],
  [
    NotificationType.SUCCESS,
    { icon: CircleCheckIcon, content: 'successContent', background: 'successBackground' },
  ],
]);

export const NotificationIcon = ({ type }: { type: NotificationType }) => {
  const { colorThemeTokens } = useTheme();
  const look = looks.get(type);
  return look ? (
    <View>
      <Icon icon={look.icon} color={colorThemeTokens[look.content]} />
    </View>
  ) : null;
};

interface NotificationProps {
  title: string;
  type: NotificationType;
  /** The action's label. */
  buttonText?: string;
  /**
   * Makes the message pressable. Without it the message has no button role, is left out of the tab
   * order and doesn't dim when pressed. With it but no `buttonText`, an arrow at the end of the
   * row hints at the action.
   */
  buttonAction?: () => void;
  /**
   * The close button is rendered only when this is given. The notice doesn't hide itself, so the
   * owner has to stop rendering it here.
   */
  onClose?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The close button sits beside the pressable message, not inside it, so closing doesn't also run
 * `buttonAction`. The background comes after `containerStyle` in the style list, so callers can
 * change margins and the like but not the colour of the type.
 */
export const Notification = ({
  title,
  type,
  buttonText,
  buttonAction,
  onClose,
  containerStyle,
}: NotificationProps) => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const background = looks.get(type)?.background;
  return (
    <Paper
      style={[
        styles.banner,
        containerStyle,
        { backgroundColor: background ? colorThemeTokens[background] : Colors.primary.white },
      ]}
    >
      <Pressable
        role={buttonAction ? 'button' : undefined}
        tabIndex={buttonAction ? 0 : -1}
        onPress={buttonAction}
        style={({ pressed }) => [styles.message, pressed && buttonAction && styles.pressed]}
      >
        <NotificationIcon type={type} />
        <View style={styles.texts}>
          <Text variant="P14">{title}</Text>
          {buttonText ? (
            <Text variant="L12Bold" style={styles.action}>
              {buttonText}
            </Text>
          ) : null}
        </View>
        {buttonAction && !buttonText ? (
          <View style={styles.arrow}>
            <RightArrowIcon />
          </View>
        ) : null}
      </Pressable>
      {onClose ? <IconButton icon={XIcon} label={t('info.closeButton')} onPress={onClose} /> : null}
    </Paper>
  );
};

/**
 * A string gets the text style, with its margin and `flex: 1`. An element is rendered as it is, so
 * it must bring its own spacing from the icon and its own way to wrap.
 */
export const YellowNotification = ({ text }: { text: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Paper style={[styles.warning, { backgroundColor: colorThemeTokens.warningBackground }]}>
      <NotificationIcon type={NotificationType.WARN} />
      {typeof text === 'string' ? (
        <Text variant="P14" style={styles.warningText}>
          {text}
        </Text>
      ) : (
        text
      )}
    </Paper>
  );
};

/**
 * Turns a number of lines into a height, so it must belong to the same variant as the text in
 * `FoldingNotification`. With another variant the fold would cut through a line.
 */
const LINE_HEIGHT = Typography.paragraphText.P14.lineHeight;

interface FoldingNotificationProps {
  text: string;
  /** The number of lines shown while collapsed. Defaults to all. */
  linesToSee?: number;
}

/**
 * The text is laid out at its natural height inside a box that clips it. `onLayout` reports that
 * height, and the box is then set to either the full or the folded one. The measuring must stay on
 * the text: on the box it would return the height that was just set, and the notice could never
 * unfold.
 */
export const FoldingNotification = ({ text, linesToSee }: FoldingNotificationProps) => {
  const { colorThemeTokens } = useTheme();
  const [isOpen, setIsOpen] = useState(false);
  // Zero until the first layout. Both heights are then zero too, so the notice starts as not
  // foldable, with no arrow or button role, until the text has been measured.
  const [fullHeight, setFullHeight] = useState(0);
  // Shared by the box and the fade, so that the height and the opacity change over the same time.
  const folding = useTransition(['height', 'opacity'], 300);

  // `Math.min` keeps a short text from getting empty space below it. If a line were 20 high and
  // `linesToSee` 2, a text of 100 would fold to 40, while a text of 20 would stay at 20 and not be
  // foldable. Leaving out `linesToSee`, or passing 0, shows the full text.
  const foldedHeight = linesToSee ? Math.min(linesToSee * LINE_HEIGHT, fullHeight) : fullHeight;
  const isFoldable = foldedHeight < fullHeight;
  // The gradient ends in the notice's own background, so the cut-off line seems to dissolve into
  // it. When open, the fade stays mounted at opacity 0, because removing it would leave nothing to
  // animate.
  const { infoBackground, infoBackgroundTransparent } = colorThemeTokens;

  return (
    <Pressable
      role={isFoldable ? 'button' : undefined}
      aria-expanded={isFoldable ? isOpen : undefined}
      tabIndex={isFoldable ? 0 : -1}
      onPress={() => setIsOpen(!isOpen)}
      style={[styles.folding, { backgroundColor: infoBackground }]}
    >
      <NotificationIcon type={NotificationType.INFO} />
      <MotionView style={[styles.foldingText, { height: isOpen ? fullHeight : foldedHeight }, folding]}>
        <Text onLayout={({ nativeEvent }) => setFullHeight(nativeEvent.layout.height)} variant="P14">
          {text}
        </Text>
        {isFoldable ? (
          <MotionView
            style={[
              styles.fade,
              { backgroundImage: `linear-gradient(${infoBackgroundTransparent}, ${infoBackground})` },
              { opacity: isOpen ? 0 : 1 },
              folding,
            ]}
          />
        ) : null}
      </MotionView>
      {isFoldable ? (
        <View style={styles.foldingArrow}>
          <Icon icon={isOpen ? ChevronUpIcon : ChevronDownIcon} size={16} />
        </View>
      ) : null}
    </Pressable>
  );
};

/**
 * In `message`, the padding of 10 and the margin of -10 cancel out: the press area reaches 10
 * further up and down while the text stays in place. Its minimum height of 44 therefore takes up
 * only 24 in the banner. Changing one of the two values means changing the other.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: Sizing.spacer.base,
    marginBottom: Sizing.spacer.base,
  },
  message: { flex: 1, flexDirection: 'row', minHeight: 44, marginVertical: -10, paddingVertical: 10 },
  pressed: { opacity: 0.5 },
  texts: { flexShrink: 1, maxWidth: '95%', marginLeft: Sizing.spacer.small, paddingTop: 2 },
  arrow: { alignSelf: 'center', marginLeft: 'auto', paddingLeft: Sizing.spacer.small },
  action: { marginTop: Sizing.spacer.small, textDecorationLine: 'underline' },
  warning: { flexDirection: 'row', width: '100%', padding: Sizing.spacer.base },
  warningText: { flex: 1, marginLeft: Sizing.spacer.small, paddingTop: 2 },
  folding: {
    flexDirection: 'row',
    padding: Sizing.spacer.base,
    marginVertical: Sizing.spacer.small,
    borderRadius: Sizing.borderRadius.base,
  },
  foldingText: { flex: 1, overflow: 'hidden', marginHorizontal: Sizing.spacer.small },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 32 },
  foldingArrow: { marginTop: 6 },
});
