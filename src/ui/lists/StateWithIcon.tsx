// The standard list row: an icon in a bubble, a title with details, and content on the right.

import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import ChevronRightIcon from 'lucide/dist/esm/icons/chevron-right.mjs';
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SmallBubbleWithStars, SmallErrorBubbleWithNot } from '@/ui/shapes/BadgedBubble';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Shared with `ValueRow`, so a change of size shows there as well.
 */
export const RightArrowIcon = () => <Icon icon={ChevronRightIcon} size={20} />;

interface Props {
  /** A translation key or an element. */
  title?: ReactNode;
  /** False for a title that is already translated. */
  translateTitle?: boolean;
  numberOfTitleLines?: number;
  titleStyle?: StyleProp<TextStyle>;
  titleIcon?: ReactNode;
  titleRowStyle?: StyleProp<ViewStyle>;
  details?: ReactNode;
  translateDetails?: boolean;
  /**
   * Also colours `extraDetails` and the small arrow. Without it, or with an empty string, the
   * theme's secondary colour is used.
   */
  detailsColor?: string;
  numberOfDetailsLines?: number;
  /**
   * Applies to `extraDetails` as well, where `extradDetailsStyle` comes after it and wins.
   */
  detailsStyle?: StyleProp<TextStyle>;
  detailsRowStyle?: StyleProp<ViewStyle>;
  /** True renders a small downward arrow in the colour of the details. */
  detailsIcon?: ReactNode;
  /**
   * Shown as it is, never translated, unlike `title` and `details`.
   */
  extraDetails?: string;
  extradDetailsStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
  /**
   * Left out, it depends on the screen: shown except on tiny ones. An explicit true shows the icon
   * there too. Without the icon, the marks for `error` and `isNew` are gone as well, since they
   * are part of its bubble.
   */
  showLeftIcon?: boolean;
  /** The icon brings a bubble of its own, and is shown as it is. */
  showBubble?: boolean;
  /**
   * Wins over `isNew` when both are set.
   */
  error?: boolean;
  isNew?: boolean;
  backgroundColor?: string;
  withDarkColor?: boolean;
  bubbleDiameter?: number;
  /**
   * Hides the whole slot at the right end, so `loading` then has no visible effect.
   */
  hideRightIcon?: boolean;
  loading?: boolean;
  /**
   * Stands before the chevron or the loader and doesn't replace them; set `hideRightIcon` for
   * that.
   */
  rightSideElement?: ReactNode;
  /** When false, the row keeps its padded layout where it would be compact. */
  isRegularType?: boolean;
  noPadding?: boolean;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
  titleAutomationId?: string;
  titleTextAutomationId?: string;
  detailsAutomationId?: string;
  extraDetailsAutomationId?: string;
}

/**
 * Picks one bubble by precedence: the icon's own, then error, then new, then plain. With
 * `showBubble`, the colour, the diameter and both marks are ignored.
 */
const LeftIcon = (props: Props) => {
  const { icon, showBubble, error, isNew, backgroundColor, withDarkColor, bubbleDiameter } = props;
  if (showBubble) return icon;
  const bubble = { color: backgroundColor, withDarkColor, diameter: bubbleDiameter, children: icon };
  if (error) return <SmallErrorBubbleWithNot {...bubble} />;
  return isNew ? <SmallBubbleWithStars {...bubble} /> : <SmallBubble {...bubble} />;
};

/**
 * Tries the forms of `details` in order: an element is drawn untouched, an empty value gives
 * nothing, and the rest becomes text. The number 0 counts as empty, so pass it as the string '0'
 * to see it. It gets the row's raw props and hence sets its own default for `translateDetails`.
 */
const Details = (props: Props & { isCompact: boolean }) => {
  const { details, translateDetails = true, detailsIcon } = props;
  const { colorThemeTokens } = useTheme();
  const { translateMessage } = useTranslation();
  if (isValidElement(details)) return <View style={[styles.line, props.detailsRowStyle]}>{details}</View>;
  if (!details) return null;

  // A number such as 12 becomes '12' here, since translation and `Text` work on a string. An array
  // is turned into text as well, so several elements need a fragment around them.
  const text = String(details);
  const color = props.detailsColor || colorThemeTokens.textIconSecondary;
  return (
    <View style={[styles.line, props.detailsRowStyle]}>
      <Text
        numberOfLines={props.numberOfDetailsLines}
        variant="P12"
        style={[{ color }, props.isCompact && styles.lowered, props.detailsStyle]}
        {...testID(props.detailsAutomationId)}
      >
        {translateDetails ? translateMessage(text) : text}
      </Text>
      {detailsIcon === true ? (
        <View style={styles.detailsArrow}>
          <Icon icon={ChevronDownIcon} size={10} color={color} />
        </View>
      ) : (
        detailsIcon
      )}
    </View>
  );
};

/**
 * Lays out a row from left to right: icon, texts, right-hand element, chevron or loader. It
 * handles no presses itself; a parent such as `SettingsRow` wraps it for that. A title that is an
 * element is drawn as it is, without the text style, the line limit or `titleTextAutomationId`.
 */
export const StateWithIcon = (props: Props) => {
  const {
    title,
    translateTitle = true,
    details,
    extraDetails,
    // It takes the room of whole words.
    showLeftIcon = !IS_TINY,
    hideRightIcon = false,
    loading = false,
    rightSideElement,
    isRegularType = true,
    noPadding = false,
    borderRadius = Sizing.borderRadius.base,
  } = props;
  const { colorThemeTokens } = useTheme();
  const { translateMessage } = useTranslation();

  const hasText = Boolean(title || details);
  // Compact means a fixed height of 64, for a row with text and a right-hand element but neither
  // icon nor chevron. As `showLeftIcon` has a default that depends on the screen, the same props
  // can give a compact row on a tiny screen and a padded one elsewhere.
  const isCompact = hideRightIcon && Boolean(rightSideElement) && hasText && !showLeftIcon && isRegularType;
  // With two lines of text, the element is taken out of the flow and placed in the bottom right
  // corner, so it takes no width from them. With a title alone it stays in the flow, centred.
  const isPinned = isCompact && Boolean(title && details);

  return (
    <Paper
      borderRadius={borderRadius}
      automationId={props.automationId}
      style={[styles.row, noPadding && styles.noPadding, isCompact && styles.compact, props.style]}
    >
      {showLeftIcon ? (
        <View style={styles.leftIcon}>
          <LeftIcon {...props} />
        </View>
      ) : null}
      <View style={styles.texts}>
        <View style={[styles.titleLine, props.titleRowStyle]} {...testID(props.titleAutomationId)}>
          {typeof title === 'string' ? (
            <Text
              numberOfLines={props.numberOfTitleLines}
              variant="P16Bold"
              style={[styles.title, isCompact && styles.raised, props.titleStyle]}
              {...testID(props.titleTextAutomationId)}
            >
              {translateTitle ? translateMessage(title) : title}
            </Text>
          ) : (
            title
          )}
          <View>{props.titleIcon}</View>
        </View>
        <Details {...props} isCompact={isCompact} />
        {extraDetails ? (
          <Text
            variant="P12"
            style={[
              { color: props.detailsColor || colorThemeTokens.textIconSecondary },
              props.detailsStyle,
              props.extradDetailsStyle,
            ]}
            {...testID(props.extraDetailsAutomationId)}
          >
            {extraDetails}
          </Text>
        ) : null}
      </View>
      {isPinned ? <View style={styles.pinned}>{rightSideElement}</View> : rightSideElement}
      {!hideRightIcon && (loading ? <CustomLoader style={styles.loader} /> : <RightArrowIcon />)}
    </Paper>
  );
};

/**
 * `raised` and `lowered` move the title and the details 3 points apart in the compact row. The
 * transparent border keeps its place in the layout, so a `style` that only colours it doesn't
 * shift the content.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: Sizing.spacer.medium,
    paddingHorizontal: 15,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  noPadding: { paddingVertical: 0, paddingHorizontal: 0 },
  compact: { height: 64 },
  leftIcon: { flexGrow: 0, flexShrink: 0, paddingRight: Sizing.spacer.medium },
  texts: { flex: 1, paddingRight: Sizing.spacer.small },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, minWidth: 0 },
  raised: { marginTop: -3 },
  lowered: { marginTop: 3 },
  line: { flexDirection: 'row' },
  detailsArrow: { marginTop: 4, marginLeft: 3 },
  loader: { width: 46, height: 46 },
  pinned: { position: 'absolute', right: 17, bottom: 15 },
});
