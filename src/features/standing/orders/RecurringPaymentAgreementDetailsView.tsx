// A standing order: created or changed with the full right, otherwise only shown.
import { allowsPayments, allowsPaymentsFromSome, getAccount } from '@/banking/accounts/accountSelection';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { useRegularPaymentAgreements } from '@/banking/standing/regularPayments';
import { UserPermission } from '@/core/enumerations';
import {
  useAccountsEurSelector,
  useAccountsSelector,
  useCurrentAccountsSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import type { NewStandingOrderParams } from '@/features/standing/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { NoRights } from '@/ui/feedback/NoRights';
import { Screen } from '@/ui/layout/Screen';
import { StandingOrderEditor } from './StandingOrderEditor';
import { StandingOrderFacts } from './StandingOrderFacts';
import { newAgreement } from './standingOrderForm';

/**
 * Gives the editor no `query`, and that absence is what makes it treat the agreement as a new one.
 */
const NewStandingOrder = ({
  prefill,
  navigateBack,
}: {
  prefill: NewStandingOrderParams;
  navigateBack?: boolean;
}) => {
  const { customerName: name } = useProfileSelector();
  // Filtered before `getAccount` chooses, so an account without the right to pay isn't a candidate
  // for the prefilled payer.
  const payable = useAccountsEurSelector().filter(({ rights }) => allowsPayments(rights));
  const account = getAccount(payable, useCurrentAccountsSelector(), undefined);
  return (
    <StandingOrderEditor agreement={newAgreement(prefill, { name, account })} navigateBack={navigateBack} />
  );
};

/**
 * Needs two rights for the editor: the user's own, in `canChange`, and the one on the account that
 * pays. If either is lacking, or the payer isn't among the accounts, the order is shown as plain
 * facts.
 */
const StandingOrder = ({
  id,
  canChange,
  navigateBack,
}: {
  id: string;
  canChange: boolean;
  navigateBack?: boolean;
}) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const orders = useRegularPaymentAgreements();
  // Keeps the state of the list's query and swaps its data for the one order. While the list is
  // absent or has no such id, the data is `undefined`.
  const query = { ...orders, data: orders.data?.find(({ agreementId }) => agreementId === id) };
  const title = t('recurringPaymentAgreementDetails.title');
  return (
    <WithRecord query={query} title={title} start="paymentsTab">
      {(agreement) =>
        canChange && allowsPayments(getAccount(accounts, agreement.remitterAccount, undefined)?.rights) ? (
          <StandingOrderEditor agreement={agreement} query={query} navigateBack={navigateBack} />
        ) : (
          <Screen title={title}>
            <StandingOrderFacts agreement={agreement} isComplete />
          </Screen>
        )
      }
    </WithRecord>
  );
};

export const RecurringPaymentAgreementDetailsView = ({
  route: { params },
}: ScreenProps<'RecurringPaymentAgreementDetails'>) => {
  const { t } = useTranslation();
  // Any value but `FULL` leaves an existing order readable and refuses a new one.
  const canChange = useProfileSelector().rights.regularPayment === UserPermission.FULL;
  const mayPay = allowsPaymentsFromSome(useAccountsEurSelector());
  // Without params there is neither an id nor a prefill to work from. The hooks stand above this
  // return because React needs them to run in the same order on each render.
  if (!params) return <Redirect to="paymentsTab" />;
  const { navigateBack } = params;
  // An existing order passes whatever the rights are, since `StandingOrder` chooses between
  // editing and showing.
  if (!params.newAgreement) return <StandingOrder id={params.agreementId} {...{ canChange, navigateBack }} />;
  if (canChange && mayPay) return <NewStandingOrder prefill={params} navigateBack={navigateBack} />;
  // The user's own right is named first: without it the reason is `noRightsRegularPayments`, even
  // if no account may pay either.
  const reason = canChange ? 'noRightToPay' : 'noRightsRegularPayments';
  return (
    <Screen title={t('recurringPaymentAgreementDetails.title')}>
      <NoRights title={t(`eBillsAndRecurringPayments.${reason}`)} />
    </Screen>
  );
};
