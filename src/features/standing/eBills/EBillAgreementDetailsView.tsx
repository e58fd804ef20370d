// An e-bill agreement, for a user who may only view it.
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { formatDate } from '@/core/dates';
import { formatAmountForUser } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useAccountsSelector } from '@/core/store/selectors';
import { Facts } from '@/features/standing/Facts';
import { useTranslation } from '@/i18n/useTranslation';
import { Screen } from '@/ui/layout/Screen';
import { getPaymentDayText } from './eBillAgreements';

export const EBillAgreementDetailsView = ({ route }: ScreenProps<'EBillAgreementDetails'>) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const agreement = route.params?.agreement;
  if (!agreement) return <Redirect to="paymentsTab" />;

  const hasDirectOrder = agreement.agreementId !== '';
  const { accountNumber } = agreement.remitterAccount;
  return (
    <Screen
      title={t(hasDirectOrder ? 'eBillAgreementDetails.agreementTitle' : 'eBillAgreementDetails.billTitle')}
    >
      <Facts
        rows={[
          [
            t(hasDirectOrder ? 'eBillAgreementDetails.agreementSeller' : 'eBillAgreementDetails.eBillSeller'),
            agreement.sellerName,
          ],
          [t('eBillAgreementDetails.beneficiaryReference'), agreement.serviceId],
          [
            t('eBillAgreementDetails.remitterAccount'),
            getAccountLabel(accounts, accountNumber, systemCurrency),
          ],
          [t('eBillAgreementDetails.shortName'), agreement.agreementName],
          [t('eBillAgreementDetails.dueDate'), getPaymentDayText(t, agreement)],
          [t('eBillAgreementDetails.limit'), formatAmountForUser(agreement.agreementLimit)],
          [
            t('eBillAgreementDetails.endDate'),
            hasDirectOrder && (formatDate(agreement.endDate) || t('eBillAgreementDetails.noEndDate')),
          ],
        ]}
      />
    </Screen>
  );
};
