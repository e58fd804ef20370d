/*
 * Lays out the confirm and decline buttons of a card in one of four arrangements. The props of
 * both buttons are built first, whatever the arrangement, and the switch then spreads them into
 * the button components it needs. This way titles, handlers, the disabled state and automation ids
 * stay the same in each layout, and just the styling and order differ.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Sizing } from '@/ui/theme/sizing';

export interface FooterOptions {
  buttons?: 'sideBySide' | 'stacked' | 'confirmOnly' | 'none';
  /** Yes and No, unless given. */
  confirmTitle?: string;
  declineTitle?: string;
}

interface Props extends FooterOptions {
  onConfirm: () => void;
  /**
   * Optional because `confirmOnly` and `none` draw no decline button. The other two arrangements
   * draw it even when no handler is given.
   */
  onDecline?: () => void;
  disabled?: boolean;
}

/** The buttons of a card that asks something. */
export const ModalFooter = ({
  buttons = 'sideBySide',
  confirmTitle,
  declineTitle,
  onConfirm,
  onDecline,
  disabled,
}: Props) => {
  const { t } = useTranslation();
  // The default title applies to a missing title alone: `??` lets an empty string through as it
  // is.
  const confirm = {
    title: confirmTitle ?? t('confirmation.yesno.yes'),
    disabled,
    handleClick: onConfirm,
    automationId: AutomationIds.confirmBtn,
  };
  const decline = {
    title: declineTitle ?? t('confirmation.yesno.no'),
    disabled,
    handleClick: onDecline,
    automationId: AutomationIds.declineBtn,
  };

  // Each member of the `buttons` union has its case and returns, so a new arrangement needs a case
  // here too.
  switch (buttons) {
    case 'none':
      return null;
    case 'confirmOnly':
      return (
        <View style={styles.footer}>
          <PrimaryButton {...confirm} />
        </View>
      );
    case 'stacked':
      return (
        <View style={styles.footer}>
          <PrimaryButton {...confirm} />
          <TransparentButton {...decline} style={styles.below} />
        </View>
      );
    // Decline comes first, to stand on the left. When the row wraps, `wrap-reverse` puts the later
    // line above the earlier one, which brings the confirm button to the top without changing the
    // order here.
    case 'sideBySide':
      return (
        <View style={[styles.footer, styles.sideBySide]}>
          <SecondaryButton {...decline} style={styles.half} />
          <PrimaryButton {...confirm} style={styles.half} />
        </View>
      );
  }
};

/**
 * `below` takes back with its negative bottom margin what its top margin adds. `half` lets both
 * buttons grow into the spare width, but never below 104 or beyond the full row.
 */
const styles = StyleSheet.create({
  footer: { marginTop: Sizing.spacer.largeBase },
  below: { marginTop: Sizing.spacer.small, marginBottom: -Sizing.spacer.small },
  // Titles too long for one row stack, the primary button on top.
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: Sizing.spacer.small },
  half: { flexGrow: 1, minWidth: 104, maxWidth: '100%' },
});
