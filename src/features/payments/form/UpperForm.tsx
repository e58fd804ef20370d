// The recipient's name and account, with the known recipients that match the name.

import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { COPIED_NUMBER_LENGTH, normalizeAccountNumber } from '@/banking/payments/orderValidation';
import { PreviousAccountButton } from '@/banking/payments/PreviousAccountButton';
import { useCanShowPermissionsDialog } from '@/features/payments/recipients/contactsPermission';
import { SearchablePaymentsList } from '@/features/payments/recipients/SearchablePaymentsList';
import type { RecipientActions } from '@/features/payments/recipients/useRecipientActions';
import { useRecipientSearch } from '@/features/payments/recipients/useRecipientSearch';
import { useTranslation } from '@/i18n/useTranslation';
import { FoundCount } from '@/ui/feedback/FoundCount';
import { FormField } from '@/ui/form/FormField';
import { useListKeys } from '@/ui/form/useListKeys';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { fieldLengths } from './formRules';
import { recipientOf } from './orderRecipient';
import { type MissingInPayment, useNameError } from './useMissingInPayment';
import type { PaymentEntries } from './usePaymentEntries';

/**
 * The focus callback is UpperForm's setTypingName: true keeps the list on screen, false takes it
 * away.
 */
interface NameListProps {
  name: string;
  actions: RecipientActions;
  onFocusMoved: (isInList: boolean) => void;
}

/**
 * Mounted only when there are rows, so the key handling and the question about contacts start
 * together with a visible list.
 */
const FoundRecipients = ({
  rows,
  name,
  actions,
  onFocusMoved,
}: NameListProps & Pick<ReturnType<typeof useRecipientSearch>, 'rows'>) => {
  const list = useRef<ViewInstance>(null);
  useListKeys(list, onFocusMoved);
  const showContactsOffer = useCanShowPermissionsDialog();
  // The first shadow has no offset or blur and spreads by 1px, so it draws an outline without
  // taking up layout space. The second lies 16px lower and is shrunk by 16px, so it shows mainly
  // below the list.
  const { backgroundShadow, borderFormFocus } = useTheme().colorThemeTokens;
  // Taps must reach the rows while the keyboard is open, otherwise the first tap would only close
  // it. Nested scrolling lets the list move inside a screen that scrolls too.
  return (
    <ScrollView
      nestedScrollEnabled
      keyboardShouldPersistTaps="always"
      showsVerticalScrollIndicator={false}
      style={[
        styles.list,
        { boxShadow: `0 0 0 1px ${borderFormFocus}, 0 16px 24px -16px ${backgroundShadow}` },
      ]}
    >
      <FoundCount count={rows.length} />
      <SearchablePaymentsList
        ref={list}
        rows={rows}
        value={name}
        showContactsOffer={showContactsOffer}
        actions={actions}
      />
    </ScrollView>
  );
};

/**
 * Kept apart from UpperForm so that the search runs only while this is mounted, that is, while a
 * name is being typed and isn't empty.
 */
const NameList = (props: NameListProps) => {
  const { rows } = useRecipientSearch(props.name);
  return rows.length > 0 ? <FoundRecipients {...props} rows={rows} /> : null;
};

interface Props {
  entries: PaymentEntries;
  missing: MissingInPayment;
  onAccountBlur: () => void;
  /** What was typed into the search that led here, perhaps the account. */
  searched?: string;
  /** Set where the known recipients that match the name are offered. */
  recipientActions?: RecipientActions;
  /** More fields. */
  children?: ReactNode;
}

/**
 * Both fields write through entries.typeRecipient and show what the order holds, so a payee picked
 * from the list or restored by the button appears in them without further steps.
 */
export const UpperForm = ({
  entries,
  missing,
  onAccountBlur,
  searched = '',
  recipientActions,
  children,
}: Props) => {
  const { t } = useTranslation();
  // Turns true with the first change of the name, not with focus, and false when the field loses
  // focus. While true, it holds back the name's error and allows the list of matches.
  const [isTypingName, setTypingName] = useState(false);
  const { order, errors } = entries;
  const nameError = useNameError(order);
  // Both results are spread into their fields first, and the error prop set after them replaces
  // theirs. That order lets an error in what was typed come before the one for a missing entry.
  const nameField = missing.at('beneficiaryName');
  const accountField = missing.at('beneficiaryAccount');

  const onNameChange = (name: string) => {
    setTypingName(true);
    entries.typeRecipient({ name });
  };

  // Enter in the name moves on only to an empty account. A filled one is left alone.
  const goOn = () => {
    if (!order.beneficiaryAccount.accountNumber) missing.focus('beneficiaryAccount');
  };

  // The searched text goes through the same normalising as the account field before the two are
  // compared, so an account that came from the search is recognised and isn't marked as
  // replaceable.
  return (
    <View style={styles.fields}>
      <FormField
        {...nameField}
        label={t('paymentForm.beneficiary')}
        value={order.beneficiaryName}
        onChange={onNameChange}
        onBlur={() => setTypingName(false)}
        onSubmit={goOn}
        maxLength={fieldLengths.name}
        error={!isTypingName && (nameError || nameField.error)}
        automationId="receiver"
      />
      <FormField
        {...accountField}
        label={t('paymentForm.beneficiaryAccount')}
        value={order.beneficiaryAccount.accountNumber}
        tidy={normalizeAccountNumber}
        onChange={(accountNumber) => entries.typeRecipient({ accountNumber })}
        onBlur={onAccountBlur}
        maxLength={COPIED_NUMBER_LENGTH}
        autoCapitalize
        isReplaceable={order.beneficiaryAccount.accountNumber !== normalizeAccountNumber(searched)}
        error={errors.beneficiaryAccount || accountField.error}
        automationId="account-number"
      />
      <PreviousAccountButton
        entered={recipientOf(order)}
        filled={recipientOf(entries.filled)}
        onPress={entries.typeRecipient}
      />
      {children}
      {isTypingName && order.beneficiaryName && recipientActions ? (
        <NameList name={order.beneficiaryName} actions={recipientActions} onFocusMoved={setTypingName} />
      ) : null}
    </View>
  );
};

/**
 * The list is positioned absolutely, 72 below the top of the fields, so opening it pushes nothing
 * down. The zIndex on the fields lifts it above the parts of the form that follow, and beyond a
 * height of 300 it scrolls.
 */
const styles = StyleSheet.create({
  fields: { gap: Sizing.spacer.small, zIndex: 1 },
  list: {
    position: 'absolute',
    top: 72,
    left: 0,
    right: 0,
    maxHeight: 300,
    borderRadius: Sizing.borderRadius.base,
  },
});
