/*
 * Shows an order's payee as one pressable row with a pencil, and an error beneath it. It keeps no
 * state of its own: PaymentForm decides when the row stands in for the input fields, and a press
 * only calls back, which there brings the fields in. The ref lands on the row itself, so the place
 * that PaymentForm keeps for a missing account is this row while the account field isn't rendered.
 */
import PencilIcon from 'lucide/dist/esm/icons/pencil.mjs';
import type { Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { Beneficiary } from '@/banking/payments/Beneficiary';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Pressable } from '@/ui/buttons/Pressable';
import { FieldError } from '@/ui/form/FieldError';
import { Icon } from '@/ui/icons/Icon';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  order: PaymentOrder;
  error?: string | false;
  onPress: () => void;
  ref?: Ref<ViewInstance>;
}

/** Replaces the recipient's fields until it is pressed. */
export const RecipientSummary = ({ order, error, onPress, ref }: Props) => {
  // The pencil is an image without text, so it needs a spoken label to tell a screen reader that
  // the payee can be edited.
  const spoken = useSpokenText();
  return (
    <View>
      <Pressable
        ref={ref}
        role="button"
        onPress={onPress}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Beneficiary
          beneficiary={order.beneficiaryName}
          beneficiaryAccount={order.beneficiaryAccount.accountNumber}
          beneficiaryAgent={order.beneficiaryAgentName}
        />
        <View role="img" aria-label={spoken('edit')} style={styles.icon}>
          <Icon icon={PencilIcon} size={20} tone="interactive" />
        </View>
      </Pressable>
      <FieldError error={error} />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: 48, paddingHorizontal: Sizing.spacer.large },
  pressed: { opacity: 0.5 },
  icon: { position: 'absolute', top: Sizing.spacer.macro, right: Sizing.spacer.macro },
});
