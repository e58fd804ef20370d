// The bodies of the modals that report a confirmed payment. Showing one reloads the balances.
import BookmarkIcon from 'lucide-react-native/icons/bookmark';
import { useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PaymentClass, PaymentType } from '@/banking/statements/transactionVocabulary';
import { Events, emit } from '@/core/events';
import { formatAmountForUser } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { testID } from '@/core/testID';
import type { Translate } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  payment: PaymentOrder;
  /**
   * Expected to close the modal that holds the view.
   */
  onClose: () => void;
}

/**
 * An empty amount is returned as it is and no sentence is made, so callers must allow for a result
 * without text.
 */
export const paymentDoneText = ({ beneficiaryName, amount }: PaymentOrder, t: Translate) =>
  amount.value &&
  t('paymentConfirmForm.details', {
    receiver: beneficiaryName,
    amount: { value: formatAmountForUser(amount.value), currency: amount.currency },
  });

/**
 * The empty dependency list makes this run when the view mounts, not on each render. The effect
 * also returns whatever `emit` returns, and React would call a function returned there on unmount,
 * so mind this place if the result of `emit` changes.
 */
const useProfileReload = () => useEffect(() => emit(Events.RELOAD_PROFILE), []);

const SavePaymentRow = ({ payment, onClose }: Props) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();

  // The order matters: the modal is told to close first, and the event is left to
  // `afterModalCloses`, so that a listener which opens something doesn't do so while this modal is
  // still up. The callback holds on to `payment`, so it doesn't need the row to be mounted by
  // then.
  const onSave = () => {
    onClose();
    afterModalCloses(() => emit(Events.SAVE_PAYMENT, payment));
  };

  return (
    <Pressable
      role="button"
      onPress={onSave}
      style={({ pressed }) => [
        styles.action,
        { backgroundColor: colorThemeTokens.backgroundChampDefault },
        pressed && styles.pressed,
      ]}
      {...testID('save-payment-btn')}
    >
      <Text variant="P16Bold">{t('paymentConfirmForm.savePayment')}</Text>
      <Icon icon={BookmarkIcon} size={20} tone="interactive" />
    </Pressable>
  );
};

export const PaymentDoneView = ({
  showBottomPart = true,
  ...props
}: Props & { showBottomPart?: boolean }) => {
  const { t } = useTranslation();
  const { payment } = props;
  useProfileReload();
  // Recorded once per mount, so opening the view again for the same payment counts again.
  // `PaymentConfirmedView` records no success, as its payment still waits for a signature.
  useEffect(() => {
    registerMatomoEvent('Payments', 'Payment successful');
  }, []);

  // Both conditions must hold: an e-bill can't be saved whatever its type, nor can an outgoing
  // foreign payment of any class. For these the row is left out even when `showBottomPart` is
  // true.
  const canBeSaved = payment.clazz !== PaymentClass.EBILL && payment.type !== PaymentType.OUTGOINGFOREIGN;
  return (
    <View style={styles.body} {...testID('modal-container')}>
      <Text {...testID('modal-desc')}>{paymentDoneText(payment, t)}</Text>
      {showBottomPart && canBeSaved && <SavePaymentRow {...props} />}
    </View>
  );
};

/** For a payment that waits for a second signatory. */
export const PaymentConfirmedView = (props: Props) => {
  // The sentence below is the one that `ConfirmationNotAllowedPanel` shows for a signed payment,
  // so a change to its translation appears in both places.
  const { t } = useTranslation();
  useProfileReload();
  return (
    <View style={styles.body} {...testID('modal-window')}>
      <Text {...testID('modal-desc')}>{t('paymentConfirmForm.paymentConfirmed.description')}</Text>
      <SavePaymentRow {...props} />
    </View>
  );
};

const styles = StyleSheet.create({
  body: { gap: Sizing.spacer.largeBase },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
  },
  pressed: { opacity: 0.5 },
});
