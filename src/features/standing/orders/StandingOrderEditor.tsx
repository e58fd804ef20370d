import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import { isPositiveAmount } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { AgreementAmountField } from '@/features/standing/AgreementAmountField';
import { Facts } from '@/features/standing/Facts';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { FormInput } from '@/ui/form/FormInput';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';
import { StandingOrderFacts } from './StandingOrderFacts';
import { AmountTypeField, PartyFields, ScheduleFields, TermField } from './StandingOrderFields';
import {
  changesTerms,
  mandatoryFieldsSet,
  type StandingOrderForm,
  toAgreement,
  toForm,
} from './standingOrderForm';
import { useStandingOrderActions } from './useStandingOrderActions';

interface Props {
  agreement: RegularPaymentAgreement;
  isNew: boolean;
  navigateBack?: boolean;
}

const ids = AutomationIds.recurringPayment;
const ANALYTICS_CATEGORY = 'Recurring payment agreement details';
const LONGEST_DESCRIPTION = 210;
const LONGEST_NAME = 25;

export const StandingOrderEditor = ({ agreement, isNew, navigateBack }: Props) => {
  const { t } = useTranslation();
  const { showErrorMessage } = useErrorMessages();
  const { conclude, modify, discard, revoke, isBusy } = useStandingOrderActions({ isNew, navigateBack });
  const [form, setForm] = useState(() => toForm(agreement));
  const [isNameEdited, setNameEdited] = useState(false);

  const { amountType, amount } = form;
  const needsSigning = isNew || changesTerms(form, agreement);
  const canConfirm = mandatoryFieldsSet(form) && (needsSigning || isNameEdited);
  const isZero = amountType === 'fixedAmount' && amount.value !== '' && !isPositiveAmount(amount.value);
  const confirmTitle = t(
    isNew ? 'recurringPaymentAgreementDetails.sign' : 'recurringPaymentAgreementDetails.confirmChanges',
  );
  const cancelTitle = t(isNew ? 'ebillContract.cancel' : 'recurringPaymentAgreementDetails.revokeAgreement');

  const update = (changes: Partial<StandingOrderForm>) => {
    // The form must go on showing what is being signed, also while a field has the keyboard.
    if (!isBusy) setForm((last) => ({ ...last, ...changes }));
  };

  const rename = (regularPaymentName: string) => {
    // The field also reports its unchanged text when it loses the focus.
    if (regularPaymentName !== form.regularPaymentName) setNameEdited(true);
    update({ regularPaymentName });
  };

  const confirm = () => {
    if (!canConfirm || isBusy) return;
    registerMatomoEvent(ANALYTICS_CATEGORY, 'Confirmation button click', confirmTitle);
    if ([form.description, form.regularPaymentName].some(stringContainsSpecialCharacters))
      showErrorMessage(t('recurringPaymentAgreementDetails.specialCharacterError'));
    else if (isNew) void conclude(toAgreement(form));
    else void modify(toAgreement(form), { needsSigning });
  };

  const cancel = () => {
    registerMatomoEvent(ANALYTICS_CATEGORY, 'Cancel button click', cancelTitle);
    void (isNew ? discard() : revoke(agreement));
  };

  return (
    <Screen
      title={t('recurringPaymentAgreementDetails.title')}
      locked={isBusy}
      contentStyle={styles.form}
      footer={
        <>
          <PrimaryButton
            title={confirmTitle}
            handleClick={confirm}
            disabled={!canConfirm}
            loading={isBusy}
            automationId={ids.concludeAgreement}
          />
          <TransparentButton title={cancelTitle} handleClick={cancel} disabled={isBusy} />
        </>
      }
    >
      {isNew ? (
        <>
          <PartyFields form={form} onChange={update} onSubmit={confirm} />
          <AmountTypeField form={form} onChange={update} />
        </>
      ) : (
        <>
          <StandingOrderFacts agreement={agreement} endDate={form.endDate} />
          {amountType === 'fixedAmount' ? null : (
            <Facts
              rows={[
                [
                  t(
                    `recurringPaymentAgreementDetails.${amountType === 'allBalance' ? 'amount' : 'paymentAmount'}`,
                  ),
                  t(`recurringPaymentAgreementDetails.${amountType}`),
                ],
              ]}
            />
          )}
        </>
      )}
      {amountType === 'allBalance' ? null : (
        <AgreementAmountField
          label={t('recurringPaymentAgreementDetails.amount')}
          value={amount.value}
          currency={amount.currency}
          onChange={(value) => update({ amount: { ...amount, value } })}
          error={isZero && t('recurringPaymentAgreementDetails.amountNotPositive')}
          onSubmit={confirm}
          automationId={ids.sum}
        />
      )}
      {isNew || agreement.description ? (
        <FormInput
          label={t('recurringPaymentAgreementDetails.description')}
          value={form.description}
          onChange={(description) => update({ description })}
          maxLength={LONGEST_DESCRIPTION}
          onSubmit={confirm}
          automationId={ids.descriptionText}
        />
      ) : null}
      {isNew || agreement.externalReference ? (
        <FormInput
          label={t('recurringPaymentAgreementDetails.referenceNumber')}
          value={form.externalReference}
          onChange={(externalReference) => update({ externalReference })}
          onSubmit={confirm}
          automationId={ids.bankReferenceText}
        />
      ) : null}
      {isNew ? <ScheduleFields form={form} onChange={update} /> : null}
      <TermField form={form} onChange={update} />
      <FormInput
        label={t('recurringPaymentAgreementDetails.regularPaymentName')}
        value={form.regularPaymentName}
        onChange={rename}
        maxLength={LONGEST_NAME}
        onSubmit={confirm}
        automationId={ids.name}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ form: { gap: Sizing.spacer.small } });
