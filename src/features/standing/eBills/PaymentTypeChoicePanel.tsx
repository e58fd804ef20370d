// Manual or automatic payment and, for automatic, its day and limit.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { nowInModelFormat } from '@/core/dates';
import { systemCurrency } from '@/core/money/basics';
import { testID } from '@/core/testID';
import { ChoiceField } from '@/features/standing/ChoiceField';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { DaySelectModalContent } from '@/ui/calendar/DaySelectModalContent';
import { AmountField } from '@/ui/form/AmountField';
import { PickerRow } from '@/ui/form/PickerRow';
import type { Missing } from '@/ui/form/useMissing';
import { Paper } from '@/ui/layout/Paper';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import {
  type EBillAgreement,
  EbillPaymentDayType,
  getPaymentDayTypeTitle,
  hasSelectedDay,
  isManual,
} from './eBillAgreements';
import { dayOfMonth, getAvailablePaymentDayTypes, getDayChoice } from './eBillForm';

/**
 * The caller owns the form. The panel reports partial changes, and a choice shows once the caller
 * has merged them and passed the new form back.
 */
interface Props {
  form: EBillAgreement;
  onChange: (changes: Partial<EBillAgreement>) => void;
  onSubmit: () => void;
  missing: Missing<'paymentDayType' | 'paymentDay' | 'agreementLimit'>;
}

/**
 * A new day type is reported alone, so a day picked earlier stays in the form while its row is
 * hidden. changesIn puts the original day back when it compares, so the hidden one doesn't count
 * as a change.
 */
const AutomaticPaymentFields = ({ form, onChange, onSubmit, missing }: Props) => {
  const { t } = useTranslation();
  const { showDialog } = useModalProvider();

  const openPaymentDaySelect = () => {
    // Worked out when the row is pressed, from the form as it is then. For a seller that allows
    // days 5 to 20 and no day chosen yet, on 10 February it gives 5 to 20 February with the 5th
    // marked, and the subtitle names 5 and 20.
    const choice = getDayChoice(form, nowInModelFormat());
    // The promise is left alone because the result comes through onSelect: the calendar's date is
    // cut down to its day, so 2026-02-12 is stored as 12.
    void showDialog(
      ({ onClose }) => (
        <DaySelectModalContent
          {...choice}
          details={t('ebillContract.dueDateSubTitle', {
            startDate: dayOfMonth(choice.firstDay),
            endDate: dayOfMonth(choice.lastDay),
          })}
          onSelect={(day) => onChange({ paymentDay: dayOfMonth(day) })}
          onClose={onClose}
        />
      ),
      { title: t('ebillContract.dueDate') },
    );
  };

  // A payment day of 0 means that none is chosen, so the row gets no value. The limit's helper
  // text goes by whether the field is empty, and a change spreads the old amount to keep its
  // currency.
  return (
    <>
      <ChoiceField
        {...missing.at('paymentDayType')}
        label={t('ebillContract.paymentDate.title')}
        options={getAvailablePaymentDayTypes(form).map((id) => ({
          id,
          title: getPaymentDayTypeTitle(t, id),
        }))}
        selected={form.paymentDayType}
        value={getPaymentDayTypeTitle(t, form.paymentDayType)}
        onSelect={(paymentDayType) => onChange({ paymentDayType })}
        automationId={AutomationIds.einvoices.paymentDay}
      />
      {hasSelectedDay(form) ? (
        <PickerRow
          {...missing.at('paymentDay')}
          label={t('ebillContract.dueDate')}
          value={form.paymentDay ? t('ebillContract.occurrence', { date: form.paymentDay }) : undefined}
          onPress={openPaymentDaySelect}
        />
      ) : null}
      <AmountField
        {...missing.at('agreementLimit')}
        label={t('ebillContract.paymentLimit')}
        value={form.agreementLimit.value}
        currency={systemCurrency}
        helperText={t(form.agreementLimit.value ? 'ebillContract.aboveLimit' : 'ebillContract.noLimit')}
        onSubmit={onSubmit}
        onChange={(value) => onChange({ agreementLimit: { ...form.agreementLimit, value } })}
        automationId={AutomationIds.einvoices.limit}
      />
    </>
  );
};

/**
 * The form's day type alone decides which choice is selected: manual is one value, and whatever
 * else it holds, even an empty string, counts as automatic. Someone who opens a manual form and
 * picks automatic therefore gets an empty type: the automatic fields appear, and missingIn reports
 * the type until one is picked.
 */
export const PaymentTypeChoicePanel = (props: Props) => {
  const { form, onChange } = props;
  const { t } = useTranslation();
  // Whoever looks at the other choice and comes back finds the kind of payment day that they had chosen.
  const [automaticType, setAutomaticType] = useState('');

  const choose = (paymentDayType: string) => {
    // Remembers the type before the change replaces it. With due date chosen, going to manual
    // stores it here, and the automatic item then carries it as its id, so pressing that item
    // brings it back. A manual form must not be stored, or the automatic item would select manual.
    if (!isManual(form)) setAutomaticType(form.paymentDayType);
    // Day and limit stay in the form, so they reappear with the automatic fields.
    onChange({ paymentDayType });
  };

  return (
    <>
      <Paper style={styles.panel}>
        <Text role="heading" variant="P16Bold">
          {t('ebillContract.automaticTitle')}
        </Text>
        <Text variant="P14" tone="secondary">
          {t('ebillContract.automaticDetails')}
        </Text>
        <View role="radiogroup" aria-label={t('ebillContract.automaticTitle')} style={styles.choices}>
          <View {...testID(AutomationIds.ebills.notAutomatic)}>
            <SelectableListItem
              id={EbillPaymentDayType.EBA_PAYMENTDAY_MANUAL}
              title={t('ebillContract.choiceManual')}
              isSelected={isManual(form)}
              onSelected={choose}
            />
          </View>
          <View {...testID(AutomationIds.ebills.automatic)}>
            <SelectableListItem
              id={isManual(form) ? automaticType : form.paymentDayType}
              title={t('ebillContract.choiceAutomatic')}
              isSelected={!isManual(form)}
              onSelected={choose}
            />
          </View>
        </View>
      </Paper>
      {isManual(form) ? null : <AutomaticPaymentFields {...props} />}
    </>
  );
};

const styles = StyleSheet.create({
  panel: { gap: Sizing.spacer.macro, padding: Sizing.spacer.base },
  choices: { marginTop: Sizing.spacer.small },
});
