/*
 * Lays out a payment order for the user to check: a notice if they can't confirm it, the receiver,
 * the amount with the paying account, and a list of further facts. The order comes in as a prop,
 * while the accounts and the customer's name come from the profile in the store. Nothing here
 * changes or sends the order. The notice is exported as well, so a caller that places it elsewhere
 * can turn off the one in the pane.
 */
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import { StyleSheet, View } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { systemCurrency } from '@/core/money/basics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { Facts } from '@/ui/lists/Facts';
import { LabelValue } from '@/ui/lists/LabelValue';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Beneficiary } from './Beneficiary';
import { confirmationRows } from './confirmationRows';
import { PaymentAmount } from './PaymentAmount';
import { PaymentBubble } from './PaymentBubble';
import { offers } from './paymentLists';
import { PaymentActions } from './paymentRecords';

/** `isSigned`: one signatory has confirmed the payment, and only another can. */
export const ConfirmationNotAllowedPanel = ({ isSigned = false }) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  // The key is put together from the flag: `paymentConfirmForm.paymentConfirmed.description` when
  // signed, otherwise `paymentConfirmForm.confirmationNotAllowed`. A search for either full key
  // won't find this use, so keep both when clearing out translations.
  return (
    <View style={[styles.notice, { backgroundColor: colorThemeTokens.warningBackground }]}>
      <Icon icon={InfoIcon} size={20} />
      <Text variant="P14" style={styles.noticeText}>
        {t(`paymentConfirmForm.${isSigned ? 'paymentConfirmed.description' : 'confirmationNotAllowed'}`)}
      </Text>
    </View>
  );
};

interface Props {
  payment: PaymentOrder;
  /**
   * On unless set to false. It only permits the notice, which still depends on the order's
   * actions.
   */
  shouldShowConfirmationNotAllowedPanel?: boolean;
}

/** The facts of an order before it is confirmed: the content of a `Screen`. */
export const PaymentConfirmationPane = ({ payment, shouldShowConfirmationNotAllowedPanel = true }: Props) => {
  // The notice appears only when the order lists its available actions and APPROVE isn't among
  // those offered. An order without `availableActions` gets none, as nothing is known then about
  // what the user may do. A `signedByName` in its state selects the wording for a payment that has
  // one signature.
  const { t } = useTranslation();
  const { accounts, customerName } = useProfileSelector();
  const { amount, beneficiaryName, remitterAccount } = payment;

  // An order without a currency is labelled with the system's. The bubble relies on the defaults
  // of `PaymentBubble`, so it shows the receiver's initials and an outgoing arrow. In the list of
  // facts the label is the React key, so `confirmationRows` has to give each row a different one.
  return (
    <View style={styles.pane}>
      {shouldShowConfirmationNotAllowedPanel &&
        payment.availableActions &&
        !offers(payment, PaymentActions.APPROVE) && (
          <ConfirmationNotAllowedPanel isSigned={Boolean(payment.state?.signedByName)} />
        )}
      <View>
        <Text variant="L13" tone="secondary" align="center">
          {t('paymentConfirmForm.receiver')}
        </Text>
        <Beneficiary
          beneficiary={beneficiaryName}
          beneficiaryAccount={payment.beneficiaryAccount.accountNumber}
          beneficiaryAgent={payment.beneficiaryAgentName}
        />
      </View>
      <View style={styles.bubble}>
        <PaymentBubble name={beneficiaryName}>
          <Text variant="L13" tone="secondary" align="center">
            {amount.currency || systemCurrency}
          </Text>
          <PaymentAmount amount={amount.value} />
          <Text variant="L13" tone="secondary" align="center">
            {getAccountLabel(accounts, remitterAccount.accountNumber, remitterAccount.currency)}
          </Text>
        </PaymentBubble>
      </View>
      <Facts>
        {confirmationRows(payment, customerName, t).map(({ value, ...row }) => (
          <LabelValue key={row.label} value={value} {...row} />
        ))}
      </Facts>
    </View>
  );
};

const styles = StyleSheet.create({
  pane: { gap: Sizing.spacer.base },
  notice: {
    flexDirection: 'row',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
  },
  noticeText: { flex: 1 },
  bubble: { alignItems: 'center' },
});
