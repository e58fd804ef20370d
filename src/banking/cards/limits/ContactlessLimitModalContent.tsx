/*
 * Edits the contactless limit in a dialog and gives the parent a single change. The typed text
 * stays in local state until it is saved, and on each render it is merged into a copy of the card
 * to check it against the bank's range. The button and the keyboard's submit share one guarded
 * `save`, which passes the change on and then closes. Closing drops the typed text.
 */
import NfcIcon from 'lucide/dist/esm/icons/nfc.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { toWholeAmount } from '@/core/money/typedAmount';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { AmountField } from '@/ui/form/AmountField';
import { useMissing } from '@/ui/form/useMissing';
import { Dialog } from '@/ui/modal/Dialog';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { type CardWithLimits, isWithinRange, type Limits, withLimits } from './limitRules';

interface Props {
  visible: boolean;
  card: CardWithLimits;
  /** Called before `onClose`. */
  onSave: (change: Limits) => void;
  onClose: () => void;
}

export const ContactlessLimitModalContent = ({ visible, card, onSave, onClose }: Props) => {
  const { t } = useTranslation();
  // `undefined` means untouched, so the card's value shows. An emptied field is an empty string,
  // which `??` keeps, so the old value doesn't jump back in.
  const [typed, setTyped] = useState<string>();

  const { value = '', currency = systemCurrency } = card.contractLimits.contactlessLimit ?? {};
  const text = typed ?? value;
  // The same object is checked below and passed to `onSave`, so what is saved is what was checked.
  const change = { contactlessLimit: { value: toWholeAmount(text), currency } };
  const title = t('cardsView.settings.readOnlyLimits.contactlessLimit');
  const { contactlessLimitMin: min, contactlessLimitMax: max } = card.minMaxLimits ?? {};
  // Needs a maximum; a missing or empty minimum counts as 0.
  const range =
    max?.value &&
    t('cardsView.settings.readOnlyLimits.inRange', {
      min: formatDecimal(min?.value || 0),
      max: formatDecimal(max.value),
    });

  // An empty or unreadable amount is invalid even when the bank sends no bounds. `true` then
  // stands in for the range text as the reason.
  const missing = useMissing({
    limit: !isWithinRange(withLimits(card, change), 'contactlessLimit') && (range || true),
  });
  const { ref } = missing.at('limit');

  // The dialog stays mounted while hidden, so without this reset a cancelled text would still be
  // there on reopening.
  const close = () => {
    setTyped(undefined);
    onClose();
  };
  const save = missing.guard(() => {
    onSave(change);
    close();
  });

  return (
    <Dialog
      visible={visible}
      onClose={close}
      title={title}
      icon={NfcIcon}
      footer={
        <PrimaryButton
          title={t('cardsView.contactlessPaymentsLimit.confirmButton')}
          incomplete={missing.isIncomplete}
          handleClick={save}
          style={styles.button}
        />
      }
    >
      <Text variant="P14" tone="secondary" style={styles.comment}>
        {t('cardsView.settings.readOnlyLimits.setContactlessLimit')}
      </Text>
      <AmountField
        ref={ref}
        label={title}
        value={text}
        onChange={setTyped}
        onSubmit={save}
        currency={currency}
        hasNoCents
        helperText={range}
        error={missing.isIncomplete && (range || t('missingField.required'))}
        onDarkBackground={false}
      />
    </Dialog>
  );
};

const styles = StyleSheet.create({
  comment: { marginBottom: Sizing.spacer.medium },
  button: { marginTop: Sizing.spacer.base },
});
