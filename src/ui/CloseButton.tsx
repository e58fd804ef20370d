// The cross that closes what it stands on.
import { Pressable, StyleSheet } from 'react-native';
import { testID } from '../core/testID';
import { useTranslation } from '../i18n/useTranslation';
import { AutomationIds } from './automationIds';
import { Icon } from './icons/Icon';
import { Colors } from './palette';
import { useTheme } from './theme';

interface Props {
  /**
   * Without it the cross is drawn but a press does nothing.
   */
  onClose?: () => void;
  automationId?: string;
  /** Draws the cross on a small round translucent pad. */
  withBackground?: boolean;
  /**
   * The size of the cross itself, without the pad. Zero counts as not given.
   */
  width?: number;
  fill?: string;
}

const DEFAULT_WIDTH = 24;

/**
 * `hitSlop` takes touches 20 points beyond each edge, as far as the parent's bounds allow: a cross
 * of 24 without a pad can be hit across 64. An empty `fill` falls back to the theme's colour, like
 * a missing one.
 */
export const CloseButton = ({
  onClose,
  automationId = AutomationIds.closeBtn,
  withBackground = false,
  width,
  fill,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  return (
    <Pressable
      role="button"
      aria-label={t('info.closeButton')}
      hitSlop={20}
      onPress={onClose}
      style={withBackground && styles.pad}
      {...testID(automationId)}
    >
      <Icon name="close" size={width || DEFAULT_WIDTH} color={fill || colorThemeTokens.textBlackToBlack} />
    </Pressable>
  );
};

/**
 * The padding makes the pad of a default cross 24 + 2 × 4 = 32 points wide. A radius of 30 keeps
 * it a circle for crosses of up to 52 points; larger ones get a rounded square.
 */
const styles = StyleSheet.create({
  pad: { borderRadius: 30, padding: 4, backgroundColor: Colors.secondary.buttonBackgroundWhite },
});
