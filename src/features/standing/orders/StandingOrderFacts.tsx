/*
 * Shows a standing order as label and value rows, for reading only. It serves two callers: the
 * details screen asks for everything with `isComplete`, while the editor leaves out what its own
 * fields show and passes the form's term in `endDate`. The payer's label is looked up in the
 * accounts from the store, the rest comes from the agreement.
 */
import { StyleSheet } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { getFrequencyText, type RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import { type CalendarDay, formatDate } from '@/core/dates';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Facts } from '@/ui/lists/Facts';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { getAmountText, getTermText } from './standingOrderTexts';

/**
 * The two optional props belong to different callers, and neither needs the other.
 */
interface Props {
  agreement: RegularPaymentAgreement;
  /** Also shows what the form's fields would. */
  isComplete?: boolean;
  /** The term as the form has it. */
  endDate?: CalendarDay;
}

/**
 * Without `isComplete` the description, reference and amount rows get `false` for a value. The
 * term row depends on the agreement having an end date; its text then prefers the form's. An
 * `endDate` of `''`, which the form uses for no end, isn't nullish, so it replaces the agreement's
 * date instead of falling back to it.
 */
export const StandingOrderFacts = ({ agreement, isComplete = false, endDate }: Props) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  // A `tppName` adds a line below the rows; without one nothing is drawn there.
  const { remitterAccount: payer, tppName } = agreement;

  return (
    <Facts
      rows={[
        [t('recurringPaymentAgreementDetails.contract'), agreement.agreementNumber],
        [t('recurringPaymentAgreementDetails.beneficiary'), agreement.beneficiaryName],
        [
          t('recurringPaymentAgreementDetails.beneficiaryAccount'),
          agreement.beneficiaryAccount.accountNumber,
        ],
        [
          t('recurringPaymentAgreementDetails.remitterAccount'),
          getAccountLabel(accounts, payer.accountNumber, payer.currency),
        ],
        [t('recurringPaymentAgreementDetails.frequency'), getFrequencyText(t, agreement.paymentFrequency)],
        [t('recurringPaymentAgreementDetails.firstPayment'), formatDate(agreement.startDate)],
        [t('recurringPaymentAgreementDetails.description'), isComplete && agreement.description],
        [t('recurringPaymentAgreementDetails.referenceNumber'), isComplete && agreement.externalReference],
        [
          t('recurringPaymentAgreementDetails.until'),
          agreement.endDate && getTermText(t, endDate ?? agreement.endDate),
        ],
        [t('recurringPaymentAgreementDetails.amount'), isComplete && getAmountText(t, agreement)],
      ]}
    >
      {tppName ? (
        <Text variant="P14" tone="secondary" style={styles.provider}>
          {t('eBillAgreementDetails.tppInfo', { tppName })}
        </Text>
      ) : null}
    </Facts>
  );
};

const styles = StyleSheet.create({ provider: { paddingVertical: Sizing.spacer.medium } });
