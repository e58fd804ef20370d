// The first step of a payment or a standing order: a new recipient, or one of the list.
import { useNavigation } from '@react-navigation/native';
import UserRoundPlusIcon from 'lucide/dist/esm/icons/user-round-plus.mjs';
import UsersRoundIcon from 'lucide/dist/esm/icons/users-round.mjs';
import { useEffect } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { dispatch } from '@/core/store/store';
import { NewPaymentFormView } from '@/features/payments/form/lazyForm';
import { useTranslation } from '@/i18n/useTranslation';
import { FoundCount } from '@/ui/feedback/FoundCount';
import { QueryView } from '@/ui/feedback/QueryView';
import { ResultNotFound } from '@/ui/feedback/ResultNotFound';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { Sizing } from '@/ui/theme/sizing';
import { useCanShowPermissionsDialog } from './contactsPermission';
import { SearchablePaymentsList } from './SearchablePaymentsList';
import { type Template, useRecipientActions } from './useRecipientActions';
import { useRecipientSearch } from './useRecipientSearch';
import { useTooManyContactsModal } from './useTooManyContactsModal';

/**
 * Both modes of the pane share these props: the search text comes from the parent, so the pane
 * itself holds no search state.
 */
interface Props {
  /** The search text. */
  value: string;
  /**
   * When true, both ways out of the pane lead to RecurringPaymentAgreementDetails instead of
   * NewPaymentForm, and the offer to read contacts stays hidden.
   */
  newRecurringAgreement?: boolean;
}

export const LastPaymentsPane = ({ value, newRecurringAgreement = false }: Props) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  // `query` carries the state of the load and `rows` what the search leaves of it. They are joined
  // again for QueryView below, so loading, failure and "nothing found" stay distinct.
  const { query, rows } = useRecipientSearch(value, { forStandingOrder: newRecurringAgreement });
  // The hook stands first in the condition on purpose: behind the flag it would be skipped for
  // standing orders, and hooks must run on each render. Contacts yield rows with an alias, which
  // takesStandingOrders refuses.
  const showContactsOffer = useCanShowPermissionsDialog() && !newRecurringAgreement;
  useTooManyContactsModal();
  // `void` makes the effect return undefined, because React takes what an effect returns for its
  // cleanup function.
  useEffect(() => void NewPaymentFormView.prefetch(), []);

  const onNewReceiverButtonPress = () => {
    if (newRecurringAgreement) {
      registerMatomoEvent('Payments', 'New recurring payment receiver');
      navigation.navigate('RecurringPaymentAgreementDetails', { newAgreement: true });
      return;
    }
    registerMatomoEvent('Payments', 'New payment button click', t('lastPayments.newReceiver'));
    // The text already typed goes along to the form, so a search for " Mari " opens it with
    // "Mari"; without a search it is an empty string.
    navigation.navigate('NewPaymentForm', { mode: 'payNewRecipient', nameOrAccount: value.trim() });
  };

  // Passed to useRecipientActions, which calls it with the template of the chosen row. A standing
  // order gets its details as route parameters, a payment through the store.
  const onSelect = (template: Template) => {
    if (newRecurringAgreement) {
      // Missing texts become empty strings. An amount of 12 USD is left out, since taking over its
      // bare value would turn it into 12 euros.
      navigation.navigate('RecurringPaymentAgreementDetails', {
        newAgreement: true,
        beneficiaryName: template.beneficiaryName ?? '',
        beneficiaryAccount: template.beneficiaryAccount,
        // A standing order is in euros.
        amount: template.amount?.currency === systemCurrency ? template.amount.value : undefined,
        description: template.description ?? '',
        externalReference: template.beneficiaryReference ?? '',
      });
      return;
    }
    // The store has to be filled before the navigation, because the route parameters tell the form
    // only the mode and not the recipient.
    dispatch(setPaymentTemplate(template));
    navigation.navigate('NewPaymentForm', { mode: 'pay' });
  };
  const actions = useRecipientActions(onSelect, value);

  // With "handled", a tap on a row counts while the keyboard is open; by default the first tap
  // would only close the keyboard. An empty result has two faces: without a search text QueryView
  // gets its own empty message, with one ResultNotFound repeats the text.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onScrollBeginDrag={Keyboard.dismiss}
      contentContainerStyle={styles.content}
    >
      <SettingsRow
        title="lastPayments.newReceiver"
        icon={<Icon icon={UserRoundPlusIcon} />}
        onPress={onNewReceiverButtonPress}
        automationId="new-receiver-btn"
      />
      <QueryView
        // The row of a typed phone number shows even while the suggestions can't be loaded.
        query={{ ...query, data: query.data || rows.length > 0 ? rows : undefined }}
        empty={value ? undefined : { icon: UsersRoundIcon, title: t('noActivity.noTransactions') }}
      >
        {(found) =>
          found.length > 0 ? (
            <>
              {value ? <FoundCount count={found.length} /> : null}
              <SearchablePaymentsList
                rows={found}
                value={value}
                showContactsOffer={showContactsOffer}
                actions={actions}
              />
            </>
          ) : (
            <ResultNotFound
              title={t('paymentsSearch.title')}
              result={value}
              text="paymentsSearch.searchDetails"
            />
          )
        }
      </QueryView>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: {
    gap: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.base,
    paddingBottom: Sizing.spacer.large,
  },
});
