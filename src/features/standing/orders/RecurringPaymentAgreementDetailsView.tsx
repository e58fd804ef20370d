// A standing order: created or changed with the full right, otherwise only shown.
import { getAccount } from '@/banking/accounts/accountSelection';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { UserPermission } from '@/core/enumerations';
import {
  useAccountsEurSelector,
  useCurrentAccountsSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { NoRights } from '@/ui/feedback/NoRights';
import { Screen } from '@/ui/layout/Screen';
import { StandingOrderEditor } from './StandingOrderEditor';
import { StandingOrderFacts } from './StandingOrderFacts';
import { newAgreement } from './standingOrderForm';

export const RecurringPaymentAgreementDetailsView = ({
  route: { params },
}: ScreenProps<'RecurringPaymentAgreementDetails'>) => {
  const { t } = useTranslation();
  const { rights, customerName } = useProfileSelector();
  const account = getAccount(useAccountsEurSelector(), useCurrentAccountsSelector(), undefined);

  const agreement = params?.newAgreement
    ? newAgreement(params, { name: customerName, account })
    : params?.agreement;
  if (!params || !agreement) return <Redirect to="paymentsTab" />;

  if (rights.regularPayment === UserPermission.FULL) {
    return (
      <StandingOrderEditor
        key={agreement.immutableHash}
        agreement={agreement}
        isNew={Boolean(params.newAgreement)}
        navigateBack={params.navigateBack}
      />
    );
  }
  return (
    <Screen title={t('recurringPaymentAgreementDetails.title')}>
      {params.newAgreement ? (
        <NoRights title={t('eBillsAndRecurringPayments.noRightsRegularPayments')} />
      ) : (
        <StandingOrderFacts agreement={agreement} isComplete />
      )}
    </Screen>
  );
};
