// Description and reference, and on request the date, the payment number and the urgent payment.

import { useState } from 'react';
import {
  COPIED_NUMBER_LENGTH,
  descriptionFieldLength,
  instantPaymentOptions,
  normalizeReference,
} from '@/banking/payments/orderValidation';
import { toOneLine } from '@/core/oneLine';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { DateInput } from '@/ui/calendar/DateInput';
import { FormField } from '@/ui/form/FormField';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';
import { fieldLengths, LATEST_PAYMENT_DAY } from './formRules';
import type { MissingInPayment } from './useMissingInPayment';
import type { PaymentEntries } from './usePaymentEntries';

/**
 * Shows the chosen type as a row and opens a list to change it. An undefined isUrgent gives an
 * empty title, so the row claims neither type until the user has picked one.
 */
const PaymentTypeField = ({
  isUrgent,
  onChange,
}: {
  /** Undefined for a payment that was read from the bank, whose lists don't say it. */
  isUrgent: boolean | undefined;
  /**
   * Gets a plain boolean: the selected id is compared with true, so an id of another kind counts
   * as a regular payment. Undefined can come in through isUrgent but does not go out here.
   */
  onChange: (isUrgent: boolean) => void;
}) => {
  const { t } = useTranslation();
  const [isPickerOpen, setPickerOpen] = useState(false);
  const label = t('paymentConfirmForm.paymentType');
  const title =
    isUrgent === undefined
      ? ''
      : t(`paymentForm.instantPayment.${isUrgent ? 'INSTANT' : 'REGULAR'}.selectedOption`);

  const openPicker = () => {
    // Logged before the list opens, so the event carries the type that was shown when the row was
    // pressed.
    registerMatomoEvent('New payment', 'Payment type field click', title);
    setPickerOpen(true);
  };

  return (
    <>
      <PickerRow label={label} value={title} onPress={openPicker} />
      <Select
        title={label}
        visible={isPickerOpen}
        options={instantPaymentOptions(t)}
        selectedId={isUrgent}
        onSelect={({ id }) => onChange(id === true)}
        onClosed={() => setPickerOpen(false)}
      />
    </>
  );
};

interface Props {
  entries: PaymentEntries;
  missing: MissingInPayment;
  /** The payment's date, its number and whether it is urgent can be chosen. */
  hasMore: boolean;
  /** The payment can be made on a later day. */
  hasDate: boolean;
  /** Called in place of opening the calendar. */
  onDatePress?: () => void;
  /**
   * Passed to the text fields for their submit key. The date and the payment type don't get it, as
   * they are picked and not typed.
   */
  onSubmit?: () => void;
}

/**
 * The fields write through entries.update, each with its own key alone, and take their refs and
 * errors from missing.at. An order with an alias has no reference field. hasMore decides about the
 * fold's button and not about the fold itself, so an error can unfold the fields where the button
 * is absent.
 */
export const BottomForm = ({ entries, missing, hasMore, hasDate, onDatePress, onSubmit }: Props) => {
  const { t } = useTranslation();
  const [isExpanded, setExpanded] = useState(false);
  const { order, update, errors } = entries;
  // Read here and not in the markup below, because its error is needed even while the field is
  // folded away.
  const numberField = missing.at('documentNumber');
  // Set during rendering, so React renders again at once with the fields unfolded. Without it a
  // missing payment number would have no mounted field to show its error or take the focus. While
  // the error lasts, folding is undone in the same way. The check of isExpanded ends the loop.
  if (numberField.error && !isExpanded) setExpanded(true);
  const toggleTitle = t(isExpanded ? 'paymentForm.lessFieldsButton' : 'paymentForm.moreFieldsButton');

  const toggle = () => {
    // Both the event and toggleTitle describe the button as it was pressed: with the fields
    // unfolded this logs "Less", and only then does the state change.
    registerMatomoEvent('New payment', `${isExpanded ? 'Less' : 'More'} fields button click`, toggleTitle);
    setExpanded(!isExpanded);
  };

  return (
    <>
      <FormField
        {...missing.at('description')}
        label={t('paymentForm.description')}
        value={order.description}
        tidy={toOneLine}
        onChange={(description) => update({ description })}
        onSubmit={onSubmit}
        maxLength={descriptionFieldLength(entries.bank?.isInHouse ?? false)}
        multiLineEnabled
        isReplaceable={order.description === t('paymentForm.namePaymentPrefillDescription')}
        automationId="description"
      />
      {order.alias ? null : (
        <FormField
          {...missing.at('beneficiaryReference')}
          label={t('paymentForm.beneficiaryReference')}
          value={order.beneficiaryReference}
          tidy={normalizeReference}
          onChange={(beneficiaryReference) => update({ beneficiaryReference })}
          onBlur={() => entries.verify()}
          onSubmit={onSubmit}
          keyboardType="numeric"
          maxLength={COPIED_NUMBER_LENGTH}
          isReplaceable
          error={errors.beneficiaryReference || entries.refusedReference}
          automationId="reference-number"
        />
      )}
      {isExpanded ? (
        <>
          {hasDate ? (
            <DateInput
              label={t('paymentsView.dueDate')}
              title={t('paymentForm.paymentDate.calendarTitle')}
              value={order.dueDate}
              maxDaysInFuture={LATEST_PAYMENT_DAY}
              onChange={(dueDate) => update({ dueDate })}
              onPress={onDatePress}
            />
          ) : null}
          <FormField
            {...numberField}
            label={t('paymentForm.paymentNumber')}
            value={order.documentNumber}
            onChange={(documentNumber) => update({ documentNumber })}
            onSubmit={onSubmit}
            maxLength={fieldLengths.documentNumber}
            isReplaceable
          />
          {entries.offersUrgentPayment ? (
            <PaymentTypeField isUrgent={order.isRTGS} onChange={(isRTGS) => update({ isRTGS })} />
          ) : null}
        </>
      ) : null}
      {hasMore ? (
        <TransparentButton
          brandedButton
          title={toggleTitle}
          handleClick={toggle}
          automationId={isExpanded ? undefined : 'more-btn'}
        />
      ) : null}
    </>
  );
};
