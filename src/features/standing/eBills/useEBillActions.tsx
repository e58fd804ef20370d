// Ordering, changing and ending an e-bill agreement.
import FileTextIcon from 'lucide-react-native/icons/file-text';
import { useBankAction } from '@/banking/requests/useBankAction';
import { useAgreementExit } from '@/features/standing/useAgreementExit';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { ContractConditionsText } from './ContractConditionsText';
import {
  checkModifyAgreement,
  deleteAgreement,
  modifyAgreement,
  reloadEBillAgreements as reload,
} from './eBillApi';
import { type EBillEdit, getIntent, getSuccessKey, needsSigning, toAgreement } from './eBillForm';
import { useBillCreation } from './useBillCreation';
import { useBillSigning } from './useBillSigning';

export const useEBillActions = (edit: EBillEdit) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const { leave, finish } = useAgreementExit('E_BILLS');
  const agreement = toAgreement(edit.form);
  const intent = getIntent(edit);
  const failureTitle = t(
    intent === 'order' ? 'ebillContract.manualOrderFailure' : 'ebillContract.signFailure',
  );
  const { signAgreement } = useBillSigning(failureTitle);
  const succeed = () => finish(t(getSuccessKey(edit)));
  const creation = useBillCreation(agreement, { failureTitle, onCreated: succeed });

  const change = useBankAction(
    async () => {
      const check = await checkModifyAgreement(agreement);
      if (!check.ok) return check;
      const containerId = needsSigning(edit) ? await signAgreement(agreement) : null;
      if (containerId === undefined) return;
      const modified = await modifyAgreement(agreement, containerId);
      return modified.ok ? succeed() : modified;
    },
    { name: t('eBillsAndRecurringPayments.changeNames.eBill', { name: agreement.sellerName }), reload },
  );

  const deletion = useBankAction(
    async () => {
      const deleted = await deleteAgreement(agreement);
      return deleted.ok ? finish(t('ebillContract.ebillDeleted')) : deleted;
    },
    { name: t('eBillsAndRecurringPayments.changeNames.eBillEnd', { name: agreement.sellerName }), reload },
  );

  const acceptsConditions = () =>
    confirm({
      title: t('ebillContract.confirmation.title'),
      details: <ContractConditionsText />,
      icon: FileTextIcon,
      onDecline: leave,
    });

  const wantsToTerminate = () => confirm({ title: t('ebillContract.deleteConfirmation'), status: 'failure' });

  const submit = async () => {
    if ((intent === 'conclude' || intent === 'toAutomatic') && !(await acceptsConditions())) return;
    if (intent === 'toManual' && !(await wantsToTerminate())) return;
    await (edit.isAgreement ? change : creation).run();
  };

  const terminate = async () => {
    if (await wantsToTerminate()) await deletion.run();
  };

  return { submit, terminate, isBusy: creation.isRunning || change.isRunning || deletion.isRunning };
};
