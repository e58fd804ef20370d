/*
 * Shows a dialog with a radio group and a confirm button, and keeps the pending choice to itself
 * until it is confirmed. The caller draws the options through `children`, which receives the
 * pending choice and its setter. Confirming or closing only calls back: the dialog stays until the
 * caller changes `visible`.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Dialog } from '@/ui/modal/Dialog';
import { ModalFooter } from '@/ui/modal/ModalFooter';
import { Sizing } from '@/ui/theme/sizing';

interface Props<Choice> {
  visible: boolean;
  title: string;
  /** Where the pending choice starts each time the dialog opens. */
  selected: Choice;
  isComplete?: (choice: Choice) => boolean;
  onConfirm: (choice: Choice) => void;
  onDismiss: () => void;
  children: (choice: Choice, choose: (choice: Choice) => void) => ReactNode;
}

/** A choice that takes effect only when it is confirmed. */
export const ChoiceDialog = <Choice extends string>({
  visible,
  title,
  selected,
  isComplete,
  onConfirm,
  onDismiss,
  children,
}: Props<Choice>) => {
  const [choice, setChoice] = useState(selected);
  const [wasVisible, setWasVisible] = useState(visible);
  const { t } = useTranslation();

  // Done while rendering, not in an effect, so a reopened dialog doesn't first show the old
  // choice. With 'a' selected, picking 'b' and dismissing leaves 'b' pending, and the next opening
  // starts from 'a' again.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setChoice(selected);
  }

  return (
    <Dialog
      visible={visible}
      title={title}
      onClose={onDismiss}
      footer={
        <ModalFooter
          buttons="confirmOnly"
          confirmTitle={t('confirmation.confirm.yes')}
          disabled={isComplete && !isComplete(choice)}
          onConfirm={() => onConfirm(choice)}
        />
      }
    >
      <View role="radiogroup" aria-label={title} style={styles.options}>
        {children(choice, setChoice)}
      </View>
    </Dialog>
  );
};

const styles = StyleSheet.create({
  // The rows reach into this padding.
  options: { paddingHorizontal: Sizing.spacer.medium, gap: Sizing.spacer.macro },
});
