// Orders a seller's e-bills, or changes how they are paid.
import { getAccount } from '@/banking/accounts/accountSelection';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { EBillContractEditor } from './EBillContractEditor';
import { type EBillReference, hasEnded, mapEBillSellerContractToAgreement, renewed } from './eBillAgreements';
import { useEBillAgreement, useSellerContracts } from './eBillApi';

const NewAgreement = ({ scId }: { scId: number }) => {
  const { t } = useTranslation();
  const [account] = useAccountsEurSelector();
  const sellers = useSellerContracts();
  const seller = sellers.data?.find((contract) => contract.scId === scId);
  return (
    <WithRecord
      query={{ ...sellers, data: seller }}
      title={t('ebillContract.newAgreementTitle')}
      start="EBillProviderSearch"
    >
      {(contract) => <EBillContractEditor agreement={mapEBillSellerContractToAgreement(contract, account)} />}
    </WithRecord>
  );
};

const Agreement = ({ reference }: { reference: EBillReference }) => {
  const { t } = useTranslation();
  const query = useEBillAgreement(reference);
  const accounts = useAccountsEurSelector();
  return (
    <WithRecord query={query} title={t('ebillContract.agreementTitle')} start="paymentsTab">
      {(agreement) =>
        hasEnded(agreement) ? (
          <EBillContractEditor
            agreement={renewed(agreement, getAccount(accounts, agreement.remitterAccount, accounts[0]))}
          />
        ) : (
          <EBillContractEditor agreement={agreement} query={query} />
        )
      }
    </WithRecord>
  );
};

export const EBillContractView = ({ route: { params } }: ScreenProps<'EBillContract'>) => {
  if (!params) return <Redirect to="EBillProviderSearch" />;
  return 'serviceId' in params ? <Agreement reference={params} /> : <NewAgreement scId={params.scId} />;
};
