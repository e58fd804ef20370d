import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { type EBillAgreement, isManual, referenceTo } from './eBillAgreements';
import { confirmAgreement, findOrdered, initiateAgreement } from './eBillApi';
import { hasSameTerms } from './eBillForm';
import { useBillSigning } from './useBillSigning';

type Identity = Pick<EBillAgreement, 'agreementId' | 'agreementNumber' | 'immutableHash'>;

interface Options {
  failureTitle: string;
  onCreated: () => void;
}

/** Orders an e-bill or, with a signature, concludes an agreement on paying it automatically. */
export const useBillCreation = (form: EBillAgreement, { failureTitle, onCreated }: Options) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { showToast } = useModalProvider();
  const { signAgreement } = useBillSigning(failureTitle);
  // A new agreement stays initiated at the bank when its signing is cancelled. The next press continues with it.
  const [initiated, setInitiated] = useState<Identity>();
  const agreement = { ...form, ...initiated };

  const openOrdered = (ordered: EBillAgreement) => {
    finishFlow(
      { name: 'paymentsTab', params: { showAgreements: 'E_BILLS' } },
      { name: 'EBillContract', params: referenceTo(ordered) },
    );
    void showToast(t('ebillContract.alreadyOrdered'), ToastStyle.INFO);
  };

  /** Ends the flow if the bank has this e-bill already: the response to an earlier order may have been lost. */
  const finishIfOrdered = async (bank: Bank) => {
    const found = await findOrdered(bank, agreement);
    const ordered = found.ok ? found.data.ordered : undefined;
    if (!ordered) return false;
    if (hasSameTerms(agreement, ordered)) onCreated();
    else if (navigation.isFocused()) openOrdered(ordered);
    return true;
  };

  return useAction(
    async (bank) => {
      const created = await initiateAgreement(bank, agreement);
      if (!created.ok)
        return created.error.kind === 'refused' && (await finishIfOrdered(bank)) ? undefined : created;
      setInitiated(created.data);
      const entered = { ...agreement, ...created.data };
      const containerId = isManual(entered) ? '' : await signAgreement(bank, entered);
      if (containerId === undefined) return;
      const confirmed = await confirmAgreement(bank, entered, containerId);
      return confirmed.ok ? onCreated() : confirmed;
    },
    {
      name: t('eBillsAndRecurringPayments.changeNames.eBill', { name: form.sellerName }),
      fallbackMessage: failureTitle,
    },
  );
};
