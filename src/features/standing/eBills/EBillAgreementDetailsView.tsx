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

const texts = 'eBillAgreementDetails';

export const EBillAgreementDetailsView = ({ route }: ScreenProps<'EBillAgreementDetails'>) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const agreement = route.params?.agreement;
  if (!agreement) return <Redirect to="paymentsTab" />;

  const hasDirectOrder = agreement.agreementId !== '';
  const { accountNumber } = agreement.remitterAccount;
  return (
    <Screen title={t(hasDirectOrder ? `${texts}.agreementTitle` : `${texts}.billTitle`)}>
      <Facts
        rows={[
          [t(hasDirectOrder ? `${texts}.agreementSeller` : `${texts}.eBillSeller`), agreement.sellerName],
          [t(`${texts}.beneficiaryReference`), agreement.serviceId],
          [t(`${texts}.remitterAccount`), getAccountLabel(accounts, accountNumber, systemCurrency)],
          [t(`${texts}.shortName`), agreement.agreementName],
          [t(`${texts}.dueDate`), getPaymentDayText(t, agreement)],
          [t(`${texts}.limit`), formatAmountForUser(agreement.agreementLimit)],
          [
            t(`${texts}.endDate`),
            hasDirectOrder && (formatDate(agreement.endDate) || t(`${texts}.noEndDate`)),
          ],
        ]}
      />
    </Screen>
  );
};
