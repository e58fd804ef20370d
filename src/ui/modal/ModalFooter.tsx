// The buttons of a confirm-dismiss modal.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Sizing } from '@/ui/theme/sizing';
import { ModalType } from './vocabulary';

interface Props {
  layoutType?: ModalType;
  title?: string;
  secondaryTitle?: string;
  onConfirm?: () => void;
  onDecline?: () => void;
  buttonIcon?: ReactNode;
  /** The automation id of the only button of the layout CONFIRM. */
  submitButtonId?: string;
  disabled?: boolean;
}

export const ModalFooter = ({
  layoutType,
  title = '',
  secondaryTitle = '',
  onConfirm,
  onDecline,
  buttonIcon,
  submitButtonId,
  disabled,
}: Props) => {
  const confirm = {
    title,
    icon: buttonIcon,
    disabled,
    handleClick: () => onConfirm?.(),
    automationId: AutomationIds.confirmBtn,
  };
  const decline = {
    title: secondaryTitle,
    disabled,
    handleClick: () => onDecline?.(),
    automationId: AutomationIds.declineBtn,
  };

  switch (layoutType) {
    case ModalType.CONFIRM:
      return (
        <View style={styles.footer}>
          <PrimaryButton {...confirm} automationId={submitButtonId ?? AutomationIds.confirmBtn} />
        </View>
      );
    case ModalType.TWO_BUTTONS:
      return (
        <View style={styles.footer}>
          <PrimaryButton {...confirm} />
          <TransparentButton {...decline} style={styles.below} />
        </View>
      );
    case ModalType.CONFIRMATION:
      return (
        <View style={[styles.footer, styles.sideBySide]}>
          <SecondaryButton {...decline} style={styles.half} />
          <PrimaryButton {...confirm} style={styles.half} />
        </View>
      );
    default:
      return null;
  }
};

const styles = StyleSheet.create({
  footer: { marginTop: Sizing.spacer.largeBase },
  below: { marginTop: Sizing.spacer.small, marginBottom: -Sizing.spacer.small },
  // Titles too long for one row stack, the primary button on top.
  sideBySide: { flexDirection: 'row', flexWrap: 'wrap-reverse', gap: Sizing.spacer.small },
  half: { flexGrow: 1, minWidth: 104, maxWidth: '100%' },
});
