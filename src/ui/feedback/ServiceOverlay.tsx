// A notice that covers the whole application.
import WifiOffIcon from 'lucide/dist/esm/icons/wifi-off.mjs';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Announcement } from '@/ui/accessibility/Announcement';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import type { IconSource } from '@/ui/icons/Icon';
import { Logo } from '@/ui/icons/Logo';
import { Paper } from '@/ui/layout/Paper';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Notice } from './Notice';

interface Props {
  /**
   * Defaults to the offline icon, so a notice about anything else should pass its own.
   */
  icon?: IconSource;
  title: string;
  details: string;
  buttonTitle: string;
  /**
   * Only reports the press. The overlay has no state and stays up for as long as it is rendered,
   * so the owner decides when to remove it.
   */
  onRetry: () => void;
  /** Other actions. */
  children?: ReactNode;
}

/**
 * The card is white paper on a coloured layer, hence `onWhite` for the notice. `children` come
 * after the button, inside the card, and scroll with it.
 */
export const ServiceOverlay = ({
  icon = WifiOffIcon,
  title,
  details,
  buttonTitle,
  onRetry,
  children,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Announcement style={[styles.overlay, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />
        <Paper borderRadius={Sizing.borderRadius.largeBase} style={styles.card}>
          <Notice onWhite icon={icon} title={title} details={details} />
          <PrimaryButton title={buttonTitle} leadsOn handleClick={onRetry} style={styles.button} />
          {children}
        </Paper>
      </ScrollView>
    </Announcement>
  );
};

/**
 * `flexGrow` lets the content fill the screen, so a short notice is centred, and still grow past
 * it, so a long one scrolls. A fixed height or `flex: 1` could cut off the button on a small
 * screen or with large text.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 10 },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizing.spacer.large,
    padding: Sizing.spacer.base,
  },
  card: { width: '100%', alignItems: 'center', padding: Sizing.spacer.largeBase },
  button: { width: '100%', marginTop: Sizing.spacer.largeBase },
});
