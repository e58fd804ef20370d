/*
 * Lists the recurring payments in the shared `AgreementsPane`, which gets the query, the user's
 * right and the texts for the empty and refused cases. Each agreement is drawn by a
 * `RegularAgreementRow` and identified by its `agreementId`. The button for a new one leads to one
 * of two screens, depending on whether some euro account may pay.
 */
import { useNavigation } from '@react-navigation/native';
import CalendarSyncIcon from 'lucide/dist/esm/icons/calendar-sync.mjs';
import { allowsPaymentsFromSome } from '@/banking/accounts/accountSelection';
import { useRegularPaymentAgreements } from '@/banking/standing/regularPayments';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsEurSelector, usePermissionsSelector } from '@/core/store/selectors';
import { AgreementsPane } from '@/features/standing/AgreementsPane';
import { useTranslation } from '@/i18n/useTranslation';
import { RegularAgreementRow } from './RegularAgreementRow';

export const RecurringPaymentsPane = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const query = useRegularPaymentAgreements();
  const { regularPayment } = usePermissionsSelector();
  // Looks at the accounts' rights, while `regularPayment` is the user's own; the pane is given
  // only the latter.
  const mayPay = allowsPaymentsFromSome(useAccountsEurSelector());

  const addNew = () => {
    registerMatomoEvent('E-bills and recurring payments', 'New recurring payment button clicked');
    // The flag tells the next screen that the choice made there is for a new agreement.
    if (mayPay) navigation.navigate('LastPayments', { newRecurringAgreement: true });
    // It says why, which would come too late after the search for a recipient.
    else navigation.navigate('RecurringPaymentAgreementDetails', { newAgreement: true });
  };

  return (
    <AgreementsPane
      query={query}
      right={regularPayment}
      title={t('eBillsAndRecurringPayments.recurring')}
      noRightsTitle={t('eBillsAndRecurringPayments.noRightsRegularPayments')}
      empty={{ icon: CalendarSyncIcon, title: t('noActivity.noRecurringPayments') }}
      add={{ title: t('recurringPaymentAgreementDetails.addNew'), onPress: addNew }}
      nameOf={({ agreementId }) => agreementId}
      renderRow={(agreement) => <RegularAgreementRow agreement={agreement} />}
    />
  );
};
