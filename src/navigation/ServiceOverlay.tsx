// A notice over the whole application, with one way out.
import { StyleSheet, Text, View } from 'react-native';
import { Bubble } from '../ui/Bubble';
import { Icon } from '../ui/icons/Icon';
import { Logo } from '../ui/Logo';
import { Paper } from '../ui/Paper';
import { PrimaryButton } from '../ui/PrimaryButton';
import { Sizing } from '../ui/sizing';
import { useTheme } from '../ui/theme';
import { Typography } from '../ui/typography';

/**
 * The texts come from the caller, but the icon is fixed: a notice about something other than the
 * connection would still show `wifiOff`.
 */
interface Props {
  title: string;
  details: string;
  buttonTitle: string;
  /**
   * The button does nothing but call this. The overlay keeps no state and can't close itself, so
   * it is gone only when the parent stops rendering it.
   */
  onRetry: () => void;
}

export const ServiceOverlay = ({ title, details, buttonTitle, onRetry }: Props) => {
  const { colorThemeTokens } = useTheme();
  // The alert role has screen readers announce the notice when it appears over what the user was
  // doing.
  return (
    <View role="alert" style={[styles.overlay, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />
      <Paper borderRadius={Sizing.borderRadius.largeBase} style={styles.card}>
        <Bubble sizeConstant={0.4} color={colorThemeTokens.backgroundChampDefault}>
          <Icon name="wifiOff" size={56} color={colorThemeTokens.textIconInteractive} />
        </Bubble>
        <Text role="heading" style={[styles.title, { color: colorThemeTokens.textIconPrimary }]}>
          {title}
        </Text>
        <Text style={[styles.details, { color: colorThemeTokens.textIconSecondary }]}>{details}</Text>
        <PrimaryButton title={buttonTitle} handleClick={onRetry} style={styles.button} />
      </Paper>
    </View>
  );
};

/**
 * The overlay leaves the layout and stretches to the edges of its parent, so it covers the whole
 * application only if that parent does. The `zIndex` of 10 puts it above siblings that have a
 * lower one or none, whatever their order.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizing.spacer.large,
    padding: Sizing.spacer.base,
  },
  card: { width: '100%', alignItems: 'center', padding: Sizing.spacer.largeBase },
  title: {
    ...Typography.paragraphText.P26,
    marginTop: Sizing.spacer.base,
    marginBottom: Sizing.spacer.small,
    textAlign: 'center',
  },
  details: { ...Typography.paragraphText.P14, textAlign: 'center' },
  button: { width: '100%', marginTop: Sizing.spacer.largeBase },
});
