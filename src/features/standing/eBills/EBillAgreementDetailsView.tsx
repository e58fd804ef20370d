// An e-bill agreement, for a user who may only view it.
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { formatDate } from '@/core/dates';
import { formatMoney, isPositive } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { type EBillAgreement, type EBillReference, getPaymentDayText, isManual } from './eBillAgreements';
import { useEBillAgreement } from './eBillApi';

/**
 * Takes an agreement that is already loaded, so EBillContractView can show it too, where the user
 * may edit agreements but has no account that may pay this one.
 */
export const EBillAgreementDetails = ({ agreement }: { agreement: EBillAgreement }) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  // Decides the title, the label of the seller and whether the end date has a value. The limit row
  // goes by isManual instead.
  const hasDirectOrder = agreement.agreementId !== '';
  const { accountNumber } = agreement.remitterAccount;
  // A manual agreement has false in place of a limit. For an automatic one a limit that is not
  // positive means none: 50 is shown as an amount, 0 as the text for no limit.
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
          [
            t('eBillAgreementDetails.limit'),
            !isManual(agreement) &&
              (isPositive(agreement.agreementLimit)
                ? formatMoney(agreement.agreementLimit)
                : t('ebillContract.noLimit')),
          ],
          [
            t('eBillAgreementDetails.endDate'),
            hasDirectOrder && (formatDate(agreement.endDate) || t('eBillAgreementDetails.noEndDate')),
          ],
        ]}
      />
    </Screen>
  );
};

/**
 * A component of its own, because the hook needs a reference and hooks may not be called
 * conditionally. The title is fixed here, before the agreement is known; EBillAgreementDetails
 * then picks its own.
 */
const LoadedDetails = ({ reference }: { reference: EBillReference }) => {
  const { t } = useTranslation();
  return (
    <WithRecord
      query={useEBillAgreement(reference)}
      title={t('eBillAgreementDetails.billTitle')}
      start="paymentsTab"
    >
      {(agreement) => <EBillAgreementDetails agreement={agreement} />}
    </WithRecord>
  );
};

/**
 * The route can be opened without parameters. There is nothing to load then, so the user is sent
 * to the payments tab.
 */
export const EBillAgreementDetailsView = ({ route: { params } }: ScreenProps<'EBillAgreementDetails'>) =>
  params ? <LoadedDetails reference={params} /> : <Redirect to="paymentsTab" />;
