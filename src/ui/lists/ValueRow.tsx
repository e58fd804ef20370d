// A card with one value or action: an icon, a small label over the value, and a chevron or a control.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text, type TextVariant } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import type { Tone } from '@/ui/theme/tones';
import { RightArrowIcon } from './StateWithIcon';

interface Props {
  icon?: IconSource;
  label?: string;
  value: string;
  valueTone?: Tone;
  valueVariant?: TextVariant;
  /** A smaller line under the value. */
  hint?: string;
  hintTone?: Tone;
  /** Replaces the chevron. Not a control, if the row itself can be pressed. */
  right?: ReactNode;
  onPress?: () => void;
  disabled?: boolean;
  /** Shows a loader in place of the chevron, and ignores presses. */
  loading?: boolean;
  /** For a row in a modal or on another card. */
  onWhite?: boolean;
  automationId?: string;
  hintAutomationId?: string;
}

export const ValueRow = (props: Props) => {
  const {
    icon,
    label,
    value,
    valueTone,
    hint,
    hintTone = 'secondary',
    onPress,
    disabled,
    loading,
    onWhite,
  } = props;
  const { backgroundWhiteDefault: white, backgroundChampDefault: grey } = useTheme().colorThemeTokens;
  const card = [styles.row, { backgroundColor: onWhite ? grey : white }, disabled && styles.dimmed];
  const right = props.right ?? (onPress && <RightArrowIcon />);

  const content = (
    <>
      {icon ? (
        <SmallBubble diameter={40} color={onWhite ? white : grey}>
          <Icon icon={icon} size={20} />
        </SmallBubble>
      ) : null}
      <View style={[styles.texts, Boolean(props.right) && styles.besideControl]}>
        {label ? (
          <Text variant="P12" tone="secondary">
            {label}
          </Text>
        ) : null}
        <Text variant={props.valueVariant ?? 'P16Bold'} tone={valueTone}>
          {value}
        </Text>
        {hint ? (
          <Text variant="P12" tone={hintTone} {...testID(props.hintAutomationId)}>
            {hint}
          </Text>
        ) : null}
      </View>
      {loading ? <CustomLoader style={styles.loader} /> : right}
    </>
  );

  if (!onPress) {
    return (
      <View aria-disabled={disabled} style={card} {...testID(props.automationId)}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-busy={loading}
      disabled={disabled}
      onPress={loading ? undefined : onPress}
      style={({ pressed }) => [card, pressed && styles.dimmed]}
      {...testID(props.automationId)}
    >
      {content}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: Sizing.spacer.medium,
    minHeight: 64,
    paddingVertical: Sizing.spacer.medium,
    paddingHorizontal: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
  },
  dimmed: { opacity: 0.5 },
  // With large fonts the icon and the arrow move to lines of their own rather than leave a letter's width.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 64 },
  // On the narrowest phone a button moves under them rather than break their words.
  besideControl: { flexBasis: 96 },
  loader: { width: 32, height: 32 },
});
