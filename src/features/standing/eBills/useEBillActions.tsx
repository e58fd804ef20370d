// Ordering, changing and ending an e-bill agreement.
import { useNavigation } from '@react-navigation/native';
import FileTextIcon from 'lucide-react-native/icons/file-text';
import { useState } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Routes } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useBankAction } from '@/banking/requests/useBankAction';
import { useSigning } from '@/features/signing/useSigning';
import { failureMessage, usesDefaultMessage } from '@/features/standing/signingFailure';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { ContractConditionsText } from './ContractConditionsText';
import { type EBillAgreement, isManual } from './eBillAgreements';
import {
  checkModifyAgreement,
  confirmAgreement,
  deleteAgreement,
  findOrdered,
  initiateAgreement,
  modifyAgreement,
  reloadEBillAgreements as reload,
  signEBillContract,
} from './eBillApi';
import {
  type EBillEdit,
  getIntent,
  getSuccessKey,
  isSameOrder,
  needsSigning,
  toAgreement,
} from './eBillForm';

type Identity = Pick<EBillAgreement, 'agreementId' | 'agreementNumber' | 'immutableHash'>;

export const useEBillActions = (edit: EBillEdit) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const { confirm } = useDialogs();
  const { sign } = useSigning();
  // A new agreement stays initiated at the bank when its signing is cancelled. The next press continues with it.
  const [initiated, setInitiated] = useState<Identity>();

  const agreement = { ...toAgreement(edit.form), ...initiated };
  const intent = getIntent(edit);
  const failureTitle = t(
    intent === 'order' ? 'ebillContract.manualOrderFailure' : 'ebillContract.signFailure',
  );

  const leave = (params?: Routes['paymentsTab']) =>
    leaveFinished(() => finishFlow({ name: 'paymentsTab', params }));

  const finish = (message: string) => {
    leave({ showAgreements: 'E_BILLS' });
    void showToast(message, ToastStyle.SUCCESS);
  };

  /** Ends the flow if the bank has this e-bill already: the response to an earlier order may have been lost. */
  const finishIfOrdered = async () => {
    const found = await findOrdered(agreement);
    const ordered = found.ok ? found.data.ordered : undefined;
    if (!ordered) return false;
    if (isSameOrder(ordered, agreement)) finish(t(getSuccessKey(edit)));
    else if (navigation.isFocused()) {
      const { agreementNumber } = ordered;
      finishFlow(
        { name: 'paymentsTab', params: { showAgreements: 'E_BILLS' } },
        { name: 'EBillContract', params: { agreementNumber } },
      );
      void showToast(t('ebillContract.alreadyOrdered'), ToastStyle.INFO);
    }
    return true;
  };

  /** Resolves with whether the user wants to start again. */
  const offerRetry = async (reason?: string) => {
    if (!navigation.isFocused()) return false;
    return confirm({
      details: reason,
      showCloseButton: true,
      buttons: 'confirmOnly',
      status: 'failure',
      title: failureTitle,
      confirmTitle: t('ebillContract.tryAgain'),
    });
  };

  /** Resolves with the signature's container id, or with undefined if there is none. */
  const signAgreement = async (toSign: EBillAgreement): Promise<string | undefined> => {
    if (!navigation.isFocused()) return undefined;
    const outcome = await sign({
      start: (signRequest) => signEBillContract(toSign, signRequest),
      failureMessage,
    });
    if (outcome.status === 'signed') return outcome.containerId;
    if (outcome.status === 'cancelled' || usesDefaultMessage(outcome)) return undefined;
    return (await offerRetry(outcome.message)) ? signAgreement(toSign) : undefined;
  };

  const initiate = async (): Promise<Identity | undefined> => {
    const outcome = await initiateAgreement(agreement);
    if (outcome.ok) return outcome.data;
    const { kind, message } = outcome.error;
    if (kind === 'dropped' || (kind === 'refused' && (await finishIfOrdered()))) return undefined;
    return (await offerRetry(message)) ? initiate() : undefined;
  };

  const creation = useBankAction(
    async () => {
      const identity = await initiate();
      if (!identity) return;
      setInitiated(identity);
      const containerId = isManual(agreement) ? '' : await signAgreement({ ...agreement, ...identity });
      if (containerId === undefined) return;
      const confirmed = await confirmAgreement(identity, containerId);
      if (confirmed.ok) return finish(t(getSuccessKey(edit)));
      if (!confirmed.error.isOutcomeUnknown) return confirmed;
      // What may be in force can't be entered again.
      setInitiated(undefined);
      return (await finishIfOrdered()) ? undefined : confirmed;
    },
    { fallbackMessage: failureTitle, reload },
  );

  const change = useBankAction(
    async () => {
      const check = await checkModifyAgreement(agreement);
      if (!check.ok) return check;
      const containerId = needsSigning(edit) ? await signAgreement(agreement) : null;
      if (containerId === undefined) return;
      const modified = await modifyAgreement(agreement, containerId);
      return modified.ok ? finish(t(getSuccessKey(edit))) : modified;
    },
    { reload },
  );

  const deletion = useBankAction(
    async () => {
      const deleted = await deleteAgreement(agreement);
      return deleted.ok ? finish(t('ebillContract.ebillDeleted')) : deleted;
    },
    { reload },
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
