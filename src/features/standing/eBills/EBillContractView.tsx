// Orders a seller's e-bills, or changes how they are paid.
import { useState } from 'react';
import { allowsPayments, allowsPaymentsFromSome, getAccount } from '@/banking/accounts/accountSelection';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { EBillAgreementDetails } from './EBillAgreementDetailsView';
import { EBillContractEditor } from './EBillContractEditor';
import { type EBillReference, hasEnded, mapEBillSellerContractToAgreement, renewed } from './eBillAgreements';
import { useEBillAgreement, useSellerContracts } from './eBillApi';

/**
 * Starts an agreement with the seller that was chosen in the search, paid from the first account
 * that allows payments.
 */
const NewAgreement = ({ scId }: { scId: number }) => {
  const { t } = useTranslation();
  const accounts = useAccountsEurSelector();
  // The one at the beginning: another may become the default account while the form is open.
  const [account] = useState(() => accounts.find(({ rights }) => allowsPayments(rights)));
  const sellers = useSellerContracts();
  // Undefined until the contracts have loaded, and also when none has this scId. WithRecord gets
  // it in place of the whole list.
  const seller = sellers.data?.find((contract) => contract.scId === scId);
  // Stands after the hooks, which must run in the same order on every render.
  if (!allowsPaymentsFromSome(accounts)) return <Redirect to="EBillProviderSearch" />;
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
  // Used only to renew an ended agreement. The payer below is sought among all accounts, so that
  // one without the right to pay is found and recognised.
  const payable = accounts.filter(({ rights }) => allowsPayments(rights));
  return (
    <WithRecord query={query} title={t('ebillContract.agreementTitle')} start="paymentsTab">
      {(agreement) => {
        // If the payer is found and the agreement still runs, that account alone decides between
        // editor and read-only details. If it is not found, one account that allows payments is
        // enough.
        const payer = getAccount(accounts, agreement.remitterAccount, undefined);
        // One that has ended can be ordered anew from any account.
        if (!allowsPaymentsFromSome(hasEnded(agreement) || !payer ? accounts : [payer]))
          return <EBillAgreementDetails agreement={agreement} />;
        // The renewed agreement keeps its payer if that account may pay, or else takes the first
        // that may. It gets no query, which makes the editor treat it as new.
        return hasEnded(agreement) ? (
          <EBillContractEditor
            agreement={renewed(agreement, getAccount(payable, agreement.remitterAccount, payable[0]))}
          />
        ) : (
          <EBillContractEditor agreement={agreement} query={query} />
        );
      }}
    </WithRecord>
  );
};

/**
 * The two kinds of parameters are told apart by serviceId: a reference to an existing agreement
 * has it, while the search passes only scId.
 */
export const EBillContractView = ({ route: { params } }: ScreenProps<'EBillContract'>) => {
  if (!params) return <Redirect to="EBillProviderSearch" />;
  return 'serviceId' in params ? <Agreement reference={params} /> : <NewAgreement scId={params.scId} />;
};
