// The on/off switch, and the settings card built around it.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Paper } from '@/ui/layout/Paper';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { touchArea } from '@/ui/theme/touchArea';

/**
 * Also the size of the loader, so swapping the switch for it moves nothing around it.
 */
const TRACK = { width: 50, height: 30 };
const GAP = 3;
/**
 * The height left between the gaps above and below: 30 - 2 * 3 = 24.
 */
const THUMB = TRACK.height - 2 * GAP;

interface ToggleProps {
  value: boolean;
  /**
   * Receives the opposite of the current value. The switch itself does not flip until the parent
   * passes the new value.
   */
  onChange: (value: boolean) => void;
  /** The change is running. The switch keeps its place, and the focus. */
  loading?: boolean;
  disabled?: boolean;
  automationId?: string;
  /** The accessible name. */
  label?: string;
}

/**
 * Holds no state. While loading, presses are blocked as when disabled, but the switch is not
 * dimmed, and aria-busy tells the two apart for assistive technology.
 */
export const Toggle = ({
  value,
  onChange,
  loading = false,
  disabled = false,
  automationId,
  label,
}: ToggleProps) => {
  const { colorThemeTokens } = useTheme();
  // The same transition goes to the track and the thumb, so the colours and the slide finish
  // together.
  const sliding = useTransition(['transform', 'backgroundColor'], 180);
  const { textIconInteractive, borderBlack200, backgroundWhiteDefault, backgroundThumbOff } =
    colorThemeTokens;
  // When on, the thumb moves by what the track leaves free inside its padding: 50 - 24 - 2 * 3 =
  // 20 pixels. Loading replaces only the content of the Pressable, which itself stays mounted.
  return (
    <Pressable
      role="switch"
      aria-checked={value}
      aria-label={label}
      aria-busy={loading}
      disabled={disabled || loading}
      onPress={() => onChange(!value)}
      style={[touchArea(TRACK.width, TRACK.height), disabled && !loading && styles.dimmed]}
      {...testID(automationId)}
    >
      {loading ? (
        <CustomLoader style={TRACK} />
      ) : (
        <MotionView
          style={[styles.track, { backgroundColor: value ? textIconInteractive : borderBlack200 }, sliding]}
        >
          <MotionView
            style={[
              styles.thumb,
              {
                backgroundColor: value ? backgroundWhiteDefault : backgroundThumbOff,
                transform: [{ translateX: value ? TRACK.width - THUMB - 2 * GAP : 0 }],
              },
              sliding,
            ]}
          />
        </MotionView>
      )}
    </Pressable>
  );
};

interface DecoratedToggleProps {
  /** A translation key or a literal text. */
  title: string;
  /**
   * Left out while the card is disabled.
   */
  details?: string;
  /** Renders the details as a link and lets the title area be pressed. */
  clickableDetails?: boolean;
  /**
   * Has an effect only together with clickableDetails; otherwise the title area is a plain view.
   */
  onOptionDetailPress?: () => void;
  /**
   * Dropped on tiny screens, and dimmed along with the title when the card is disabled.
   */
  image?: ReactNode;
  bubbleDiameter?: number;
  value: boolean;
  /**
   * Handed to the switch as it is, so it too receives the wanted value. Pressing the title area
   * does not call it.
   */
  onUpdate: (value: boolean) => void;
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/**
 * Puts a title, optional details and an optional image beside a switch. The title area and the
 * switch are separate press targets, so opening the details cannot change the setting.
 */
export const DecoratedToggle = ({
  title,
  details,
  clickableDetails = false,
  onOptionDetailPress,
  image,
  bubbleDiameter,
  value,
  onUpdate,
  loading = false,
  disabled = false,
  style,
}: DecoratedToggleProps) => {
  const { colorThemeTokens } = useTheme();
  const { translateMessage } = useTranslation();
  const { textIconSecondary, backgroundInteractiveBlue } = colorThemeTokens;
  // Used as the visible title and as the switch's accessible name, since the switch has no text of
  // its own.
  const name = translateMessage(title);

  // Built once because the same content goes into either a Pressable or a plain view.
  const texts = (
    <>
      <Text variant="P16Bold" style={disabled && styles.dimmed}>
        {name}
      </Text>
      {details && !disabled ? (
        <Text
          variant="P12"
          style={{ color: clickableDetails ? backgroundInteractiveBlue : textIconSecondary }}
        >
          {details}
        </Text>
      ) : null}
    </>
  );

  // With clickableDetails the whole text block becomes the button, title included, and not only
  // the line coloured as a link.
  return (
    <Paper style={[styles.card, style]}>
      {image && !IS_TINY ? (
        <View style={[styles.image, disabled && styles.dimmed]}>
          <SmallBubble diameter={bubbleDiameter}>{image}</SmallBubble>
        </View>
      ) : null}
      {clickableDetails ? (
        <Pressable
          role="button"
          onPress={onOptionDetailPress}
          style={({ pressed }) => [styles.texts, pressed && styles.pressed]}
        >
          {texts}
        </Pressable>
      ) : (
        <View style={styles.texts}>{texts}</View>
      )}
      <View style={styles.toggle}>
        <Toggle
          value={value}
          onChange={onUpdate}
          loading={loading}
          disabled={disabled}
          label={name}
          automationId="online-payment-toggle-btn"
        />
      </View>
    </Paper>
  );
};

/**
 * The track's padding is the gap that the thumb's travel is calculated with, so both must use GAP.
 * Half the height as radius gives the track round ends and makes the thumb a circle. The image and
 * the switch neither grow nor shrink, so in a row the texts take the remaining width.
 */
const styles = StyleSheet.create({
  dimmed: { opacity: 0.5 },
  pressed: { opacity: 0.2 },
  track: { ...TRACK, borderRadius: TRACK.height / 2, padding: GAP },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    boxShadow: '0px 1px 3px rgba(14, 15, 12, 0.25)',
  },
  card: {
    // Beside the switch, a tiny screen leaves no room for whole words.
    flexDirection: IS_TINY ? 'column' : 'row',
    alignItems: IS_TINY ? 'stretch' : 'center',
    justifyContent: 'space-between',
    paddingVertical: Sizing.spacer.medium,
    paddingHorizontal: Sizing.spacer.base,
  },
  image: { flexGrow: 0, flexShrink: 0, paddingRight: Sizing.spacer.medium },
  texts: { flex: 1, minHeight: 44, justifyContent: 'center' },
  toggle: { flexGrow: 0, flexShrink: 0, marginLeft: Sizing.spacer.small, alignItems: 'flex-end' },
});
