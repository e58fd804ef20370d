// The action tiles under a card.
import LockIcon from 'lucide/dist/esm/icons/lock.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { IS_NARROW, IS_TINY, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import type { Tone } from '@/ui/theme/tones';

export const TILE_GAP = Sizing.spacer.small;

/** Tiles side by side, equally wide. On a tiny screen, whole words only fit into one under another. */
export const TileRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/** Rows and wide tiles one under another. */
export const TileColumn = ({ children }: { children: ReactNode }) => (
  <View style={styles.column}>{children}</View>
);

export const TileLock = () => (
  <View style={styles.lock}>
    <Icon icon={LockIcon} size={14} tone="secondary" />
  </View>
);

interface Props {
  label: string;
  details?: string;
  icon: IconSource;
  iconTone?: Tone;
  /** Without it the tile only informs. */
  onPress?: () => void;
  /** Renders the icon above the label instead of beside it. */
  tallButton?: boolean;
  /** The user has no right to the action: the tile is dimmed and shows a lock. */
  disabled?: boolean;
  automationId?: string;
}

/** Must be inside a `TileRow`, even on its own. */
export const CardButton = ({
  label,
  details,
  icon,
  iconTone,
  onPress,
  tallButton,
  disabled,
  automationId,
}: Props) => {
  const isTall = tallButton && !IS_TINY;
  const { backgroundWhiteDefault, backgroundChampDefault } = useTheme().colorThemeTokens;
  const isLocked = Boolean(disabled && onPress);
  const align = isTall ? 'center' : 'left';
  const surface = [styles.tile, { backgroundColor: backgroundWhiteDefault }];

  const content = (
    <View style={[isTall ? styles.tall : styles.wide, isLocked && styles.dimmed]}>
      <View style={[styles.bubble, { backgroundColor: backgroundChampDefault }]}>
        <Icon icon={icon} size={20} tone={iconTone} />
      </View>
      <View style={!isTall && styles.texts}>
        <Text variant={IS_NARROW ? 'P12Bold' : 'L13Bold'} align={align}>
          {label}
        </Text>
        {details ? (
          <Text variant="L12Tight" tone="secondary" align={align}>
            {details}
          </Text>
        ) : null}
      </View>
    </View>
  );

  if (!onPress)
    return (
      <View style={surface} {...testID(automationId)}>
        {content}
      </View>
    );
  return (
    <Pressable
      role="button"
      disabled={isLocked}
      onPress={onPress}
      style={({ pressed }) => [surface, pressed && styles.pressed]}
      {...testID(automationId)}
    >
      {content}
      {isLocked ? <TileLock /> : null}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: IS_TINY ? 'column' : 'row', gap: TILE_GAP },
  column: { gap: TILE_GAP },
  tile: { flex: 1, justifyContent: 'center', borderRadius: Sizing.borderRadius.base },
  tall: {
    alignItems: 'center',
    gap: Sizing.spacer.macro,
    paddingVertical: 10,
    paddingHorizontal: Sizing.spacer.macro,
  },
  wide: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: IS_NARROW ? Sizing.spacer.extraSmall : Sizing.spacer.small,
    paddingVertical: Sizing.spacer.medium,
    paddingHorizontal: IS_NARROW ? Sizing.spacer.small : Sizing.spacer.medium,
  },
  texts: { flex: 1 },
  bubble: { padding: IS_NARROW ? 7 : 10, borderRadius: Sizing.borderRadius.max },
  lock: { position: 'absolute', top: 10, right: 10 },
  dimmed: { opacity: 0.4 },
  pressed: { opacity: 0.6 },
});
