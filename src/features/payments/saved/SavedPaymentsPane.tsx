/*
 * Lists the saved payments, each of which can be paid, changed or deleted from its row. One query
 * feeds the rows, the loading or empty state in the header and the pull to refresh. Paying hands
 * the payment over through the store, while changing hands over just its id. Deleting goes to the
 * bank from the row itself, after a confirmation.
 */
import { useNavigation } from '@react-navigation/native';
import BookmarkIcon from 'lucide/dist/esm/icons/bookmark.mjs';
import PencilIcon from 'lucide/dist/esm/icons/pencil.mjs';
import TrashIcon from 'lucide/dist/esm/icons/trash.mjs';
import { StyleSheet, View } from 'react-native';
import { PayeeAvatar } from '@/banking/payments/PayeeAvatar';
import { useAction } from '@/banking/requests/useAction';
import { formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { dispatch } from '@/core/store/store';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Pressable } from '@/ui/buttons/Pressable';
import { QueryView } from '@/ui/feedback/QueryView';
import { HeaderIconButton } from '@/ui/headers/HeaderRow';
import { Icon } from '@/ui/icons/Icon';
import { usePullToRefresh } from '@/ui/layout/usePullToRefresh';
import { RowList } from '@/ui/lists/RowList';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { removeSavedPayment, useCanChangeSaved, useSavedPayments } from './savedPaymentsApi';

/**
 * The row's main area pays, and the two icons change and delete. `name` may be missing or empty:
 * the row then shows just the beneficiary and amount, and the labels fall back to the
 * beneficiary's name.
 */
const SavedPaymentRow = ({ payment }: { payment: PaymentSuggestion }) => {
  const navigation = useNavigation();
  const { confirm } = useDialogs();
  const spoken = useSpokenText();
  const { t } = useTranslation();
  const { name, beneficiaryName, amount } = payment;
  // Governs the change and delete icons only, so paying stays possible without it. The paying
  // account's own rights decide if that account is found, otherwise one account with payment
  // rights is enough.
  const isEditable = useCanChangeSaved(payment.remitterAccount);

  const onPay = () => {
    // Must come before navigating, because the form in `pay` mode starts from the template in the
    // store.
    dispatch(setPaymentTemplate(payment));
    navigation.navigate('NewPaymentForm', { mode: 'pay', isSavedPayment: true });
  };

  const onModify = () => {
    registerMatomoEvent('Saved payments', 'Modify payment button click');
    // No template is needed here: the form gets the id of the saved payment instead.
    navigation.navigate('NewPaymentForm', { mode: 'changeSaved', savedPaymentId: payment.id });
  };

  // The confirmation is part of the action, so the bank is asked for nothing until the user
  // agrees. The name given below falls back to the beneficiary's, then to an empty text.
  const deletion = useAction(
    async (bank) => {
      // Counts the press itself, before the answer. A declined deletion therefore leaves two
      // events, this one and the decline, and a confirmed one leaves this one and the
      // confirmation.
      registerMatomoEvent('Saved payments', 'Delete payment button click');
      const isConfirmed = await confirm({
        title: t('savedPayments.deleteConfirmation.title'),
        // An element, so that the name isn't read as markup.
        details: name ? (
          <Text variant="L14">{t('savedPayments.deleteConfirmation.details', { paymentName: name })}</Text>
        ) : null,
        status: 'info',
      });
      if (!isConfirmed) return registerMatomoEvent('Saved payments', 'Delete confirmation decline click');
      registerMatomoEvent('Saved payments', 'Delete confirmation confirm button click');
      // The outcome is returned so that `useAction` receives it.
      return removeSavedPayment(bank, payment);
    },
    {
      name: t('paymentsView.changeNames.savedRemoval', { name: name || (beneficiaryName ?? '') }),
    },
  );

  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        onPress={onPay}
        style={({ pressed }) => [styles.payment, pressed && styles.pressed]}
        {...testID('saved-payment')}
      >
        <PayeeAvatar name={beneficiaryName} />
        <View style={styles.texts}>
          {name ? (
            <Text variant="P14" {...testID('saved-payment-name')}>
              {name}
            </Text>
          ) : null}
          <Text variant="L12Tight" tone="secondary">
            {`${beneficiaryName ?? ''} - ${formatMoney(amount)}`}
          </Text>
        </View>
      </Pressable>
      {isEditable ? (
        <>
          <HeaderIconButton label={`${spoken('edit')}: ${name || beneficiaryName}`} onPress={onModify}>
            <Icon icon={PencilIcon} size={20} />
          </HeaderIconButton>
          <HeaderIconButton
            label={`${spoken('remove')}: ${name || beneficiaryName}`}
            onPress={deletion.run}
            automationId="delete-icon"
          >
            <Icon icon={TrashIcon} size={20} />
          </HeaderIconButton>
        </>
      ) : null}
    </View>
  );
};

/**
 * The header's `QueryView` draws nothing once there is data, as the rows belong to the list.
 * Without data, or with an empty list, there is no section at all; three payments give one section
 * of three rows, keyed by their ids.
 */
export const SavedPaymentsPane = () => {
  const { t } = useTranslation();
  const query = useSavedPayments();
  return (
    <RowList
      header={
        <QueryView query={query} empty={{ icon: BookmarkIcon, title: t('noActivity.noSavedPayments') }}>
          {() => null}
        </QueryView>
      }
      sections={query.data?.length ? [{ key: 'saved', rows: query.data }] : []}
      keyOf={({ id }) => id}
      renderRow={(payment) => <SavedPaymentRow payment={payment} />}
      refreshControl={usePullToRefresh(query)}
    />
  );
};

const styles = StyleSheet.create({
  // The icons at the end have a margin of their own.
  row: { flexDirection: 'row', alignItems: 'center', marginRight: -Sizing.spacer.medium },
  payment: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    minHeight: 64,
    paddingVertical: Sizing.spacer.small,
  },
  pressed: { opacity: 0.5 },
  texts: { flex: 1 },
});
