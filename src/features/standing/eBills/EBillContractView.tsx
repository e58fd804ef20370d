// Orders a seller's e-bills, or changes how they are paid.
import { useState } from 'react';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { Events, useEventListener } from '@/core/events';
import { queryBank } from '@/core/graphql/request';
import { EBillContractEditor } from './EBillContractEditor';
import { type EBillAgreement, selectAgreements } from './eBillAgreements';
import { GetEBillAgreementsDocument } from './eBills.generated';

export const EBillContractView = ({ route: { params } }: ScreenProps<'EBillContract'>) => {
  const [reloaded, setReloaded] = useState<EBillAgreement[]>([]);
  const id = params?.eBillAgreement?.agreementId;

  useEventListener(Events.FETCH_E_BILL_AGREEMENT, async () => {
    // Every e-bill that is only ordered has the empty id, so it would find any of them.
    if (!id) return;
    const outcome = await queryBank(GetEBillAgreementsDocument, { select: selectAgreements });
    if (outcome.ok) setReloaded(outcome.data);
  });

  if (!params?.eBillAgreement) return <Redirect to="EBillProviderSearch" />;
  const agreement = reloaded.find(({ agreementId }) => agreementId === id) ?? params.eBillAgreement;
  return (
    <EBillContractEditor
      key={`${agreement.scId} ${agreement.immutableHash}`}
      agreement={agreement}
      isAgreement={params.isAgreement}
    />
  );
};
