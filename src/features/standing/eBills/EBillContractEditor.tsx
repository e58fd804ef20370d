/*
 * Edits an e-bill agreement, new or existing, and sends the result. The agreement becomes the
 * original form, useEdits keeps what the user changes, and the two travel together as edit to the
 * checks of eBillForm and to useEBillActions. Whether a query was passed tells an existing
 * agreement from a new one, which settles the title, the fields shown and the buttons. A submit
 * passes the guard for missing fields first, then the check for changes, and only then is sent.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { allowsPayments, getAccount, getAccountLabel } from '@/banking/accounts/accountSelection';
import { useOpenAccountSelect } from '@/banking/accounts/useOpenAccountSelect';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { withoutBlanks } from '@/core/oneLine';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsEurSelector, useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { QueryView } from '@/ui/feedback/QueryView';
import { FormField } from '@/ui/form/FormField';
import { PickerRow } from '@/ui/form/PickerRow';
import { useEdits } from '@/ui/form/useEdits';
import { useMissing } from '@/ui/form/useMissing';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { Prompt } from '@/ui/modal/Prompt';
import { Sizing } from '@/ui/theme/sizing';
import { type EBillAgreement, isManual } from './eBillAgreements';
import {
  getIntent,
  hasChanges,
  isEdited,
  LONGEST_NAME,
  longestServiceId,
  missingIn,
  toForm,
} from './eBillForm';
import { PaymentTypeChoicePanel } from './PaymentTypeChoicePanel';
import { useEBillActions } from './useEBillActions';

interface Props {
  agreement: EBillAgreement;
  /** Where the agreement comes from. Absent for a new one. */
  query?: BankQuery<unknown>;
}

const ids = AutomationIds.recurringPayment;

/**
 * Keyed by what getIntent finds in the current edit, so the button's title follows the form as the
 * user changes it.
 */
const submitTitles = {
  order: 'ebillContract.order',
  conclude: 'ebillContract.confirm',
  toAutomatic: 'ebillContract.confirm',
  toManual: 'ebillContract.confirmChanges',
  change: 'ebillContract.confirmChanges',
} as const;

/**
 * The query is checked first, so an agreement without one has the title of a new one even if it is
 * manual. Otherwise the title goes by the saved agreement, not the form, and stays put when the
 * user picks another payment type.
 */
const titleOf = ({ agreement, query }: Props) => {
  if (!query) return 'ebillContract.newAgreementTitle';
  return isManual(agreement) ? 'eBillAgreementDetails.billTitle' : 'ebillContract.agreementTitle';
};

const track = (action: string) => registerMatomoEvent('E-bill agreement', action);

export const EBillContractEditor = ({ agreement, query }: Props) => {
  const { t } = useTranslation();
  const { customerName } = useProfileSelector();
  const accounts = useAccountsEurSelector();
  // Worked out on each render, so when the query brings a newer agreement, edit compares the form
  // with that one.
  const original = toForm(agreement);
  const [form, change] = useEdits(original);
  const [isPromptOpen, setPromptOpen] = useState(false);

  // An ended agreement that is being renewed comes without a query too. It counts as new here, and
  // its reference number can be edited.
  const isAgreement = query !== undefined;
  const edit = { original, form, isAgreement };
  const { submit, terminate, isBusy } = useEBillActions(edit);
  const isReady = hasChanges(edit);
  const { serviceIdTranslation, minLength } = agreement.sellerContract;
  const maxLength = longestServiceId(agreement);
  const lacks = missingIn(edit);
  // Undefined when the payer is not among the euro accounts; the plain lack from missingIn then
  // applies, not the message about rights.
  const payer = getAccount(accounts, form.remitterAccount, undefined);
  // The keys after the spread replace the bare marks of missingIn with texts to show. A payer
  // without the right to pay is reported even if missingIn finds nothing wrong with the account. A
  // wrong serviceId is too long above maxLength and otherwise too short: with limits of 5 and 20,
  // 23 characters give the first text with 20, and 3 characters the second with 5.
  const missing = useMissing({
    ...lacks,
    remitterAccount:
      payer && !allowsPayments(payer.rights) ? t('deposits.noRightToPay') : lacks.remitterAccount,
    agreementName: lacks.agreementName && t('ebillContract.error'),
    serviceId:
      lacks.serviceId &&
      (form.serviceId.length > maxLength
        ? t('ebillContract.serviceIdTooLong', { length: maxLength })
        : t('ebillContract.serviceIdTooShort', { length: minLength })),
    agreementLimit: lacks.agreementLimit && t('ebillContract.limitNotPositive'),
  });

  // All fields, the prompt and the account choice change the form through here, so it stays as it
  // was sent while a request is under way.
  const update = (changes: Partial<EBillAgreement>) => {
    if (!isBusy) change(changes);
  };

  const openAccountSelect = useOpenAccountSelect({
    title: t('ebillContract.remitterAccount'),
    selected: form.remitterAccount,
    // Replaces the number and currency together and keeps the other fields of remitterAccount.
    onSelect: ({ accountNumber, currency }) =>
      update({ remitterAccount: { ...form.remitterAccount, accountNumber, currency } }),
  });

  // The text fields submit from the keyboard through this too, where the button's disabled state
  // does not help. Hence the checks for changes and for a running request are made here again.
  const pressSubmit = missing.guard(() => {
    if (!isReady || isBusy) return;
    track(isAgreement ? 'Modify contract button click' : 'Conclude agreement button click');
    void submit();
  });

  // Offered only for an existing agreement that is saved as automatic. Choosing manual in the form
  // does not hide the button, as it looks at the agreement and not at the edits.
  const pressTerminate = () => {
    track('Terminate contract button click');
    void terminate();
  };

  // While a request runs, both going back and the content are locked. The QueryView draws neither
  // a skeleton nor data, since the fields below already show the agreement. The name of an
  // existing agreement is edited in the Prompt, that of a new one directly in its field.
  return (
    <Screen
      title={t(titleOf({ agreement, query }))}
      details={customerName}
      hasEntries={isEdited(edit)}
      leaveQuestion={{ title: 'cardsView.settings.unsavedChangesConfirmation', isToConfirm: true }}
      backDisabled={isBusy}
      locked={isBusy}
      contentStyle={styles.form}
      footer={
        <>
          <PrimaryButton
            title={t(submitTitles[getIntent(edit)])}
            handleClick={pressSubmit}
            disabled={!isReady}
            incomplete={missing.isIncomplete}
            loading={isBusy}
          />
          {isAgreement && !isManual(agreement) ? (
            <TransparentButton
              title={t('ebillContract.cancel')}
              handleClick={pressTerminate}
              disabled={isBusy}
            />
          ) : null}
        </>
      }
    >
      {query ? (
        <QueryView query={query} skeleton={null}>
          {() => null}
        </QueryView>
      ) : null}
      <Facts
        rows={[
          [t('ebillContract.beneficiary'), agreement.sellerName],
          [serviceIdTranslation || t('ebillContract.referenceNumber'), isAgreement && agreement.serviceId],
        ]}
      />
      <PickerRow
        {...missing.at('remitterAccount')}
        label={t('ebillContract.remitterAccount')}
        value={getAccountLabel(accounts, form.remitterAccount.accountNumber, form.remitterAccount.currency)}
        disabled={accounts.length < 2}
        onPress={openAccountSelect}
        automationId={isAgreement ? undefined : ids.accountNumber}
      />
      {isAgreement ? (
        <PickerRow
          {...missing.at('agreementName')}
          label={t('ebillContract.shortName')}
          value={form.agreementName}
          onPress={() => setPromptOpen(true)}
          automationId={ids.accountNumber}
        />
      ) : (
        <>
          <FormField
            {...missing.at('agreementName')}
            label={t('ebillContract.shortName')}
            value={form.agreementName}
            onChange={(agreementName) => update({ agreementName })}
            onSubmit={pressSubmit}
            maxLength={LONGEST_NAME}
          />
          <FormField
            {...missing.at('serviceId')}
            label={serviceIdTranslation || t('ebillContract.referenceNumber')}
            value={form.serviceId}
            tidy={withoutBlanks}
            onChange={(serviceId) => update({ serviceId })}
            onSubmit={pressSubmit}
            automationId={ids.bankReferenceText}
          />
        </>
      )}
      <PaymentTypeChoicePanel form={form} onChange={update} onSubmit={pressSubmit} missing={missing} />
      <Prompt
        visible={isPromptOpen}
        title={t('ebillContract.shortName')}
        placeholder={t('ebillContract.shortName')}
        value={form.agreementName}
        maxLength={LONGEST_NAME}
        onConfirm={(agreementName) => update({ agreementName })}
        onClose={() => setPromptOpen(false)}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ form: { gap: Sizing.spacer.small } });
