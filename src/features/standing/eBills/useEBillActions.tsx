// Ordering, changing and ending an e-bill agreement.
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { useAction } from '@/banking/requests/useAction';
import { AgreedInShort } from '@/features/standing/AgreedInShort';
import { useAgreementExit } from '@/features/standing/useAgreementExit';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { ContractConditionsText } from './ContractConditionsText';
import { getAgreementText } from './eBillAgreements';
import { checkModifyAgreement, deleteAgreement, modifyAgreement, withLatestAgreement } from './eBillApi';
import {
  changesIn,
  type EBillEdit,
  getIntent,
  getSuccessKey,
  needsSigning,
  toAgreement,
  toForm,
} from './eBillForm';
import { useBillCreation } from './useBillCreation';
import { useBillSigning } from './useBillSigning';

/**
 * Works with two agreements: the one in the form, and the original it started from. A new one goes
 * to creation and an existing one to change, while ending it has an action of its own.
 */
export const useEBillActions = (edit: EBillEdit) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const { finish } = useAgreementExit('E_BILLS');
  const agreement = toAgreement(edit.form);
  const original = toAgreement(edit.original);
  const intent = getIntent(edit);
  const failureTitle = t(
    intent === 'order' ? 'ebillContract.manualOrderFailure' : 'ebillContract.signFailure',
  );
  const { signAgreement } = useBillSigning(failureTitle);
  const succeed = () => finish(t(getSuccessKey(edit)));
  const creation = useBillCreation(agreement, { failureTitle, onCreated: succeed });

  const change = useAction(
    (bank) =>
      withLatestAgreement(bank, original, async (latest) => {
        // Starts from the agreement as the bank has it now and lays only the user's changes over
        // it. If the user sets the limit to 41 and the name has changed at the bank meanwhile, the
        // new name survives.
        const changed = { ...toAgreement(toForm(latest)), ...changesIn(edit) };
        // Checked before signing, so that a change the bank rejects doesn't cost the user a
        // signature.
        const check = await checkModifyAgreement(bank, changed);
        if (!check.ok) return check;
        const containerId = needsSigning(edit) ? await signAgreement(bank, changed) : null;
        // null means that no signature is needed and goes on to the bank. undefined means that
        // signing ended without one, and stops here without an error.
        if (containerId === undefined) return;
        const modified = await modifyAgreement(bank, changed, containerId);
        return modified.ok ? succeed() : modified;
      }),
    { name: t('eBillsAndRecurringPayments.changeNames.eBill', { name: agreement.sellerName }) },
  );

  const deletion = useAction(
    async (bank) => {
      // Sends the original, so edits that were never saved play no part in ending the agreement.
      const deleted = await deleteAgreement(bank, original);
      return deleted.ok ? finish(t('ebillContract.ebillDeleted')) : deleted;
    },
    { name: t('eBillsAndRecurringPayments.changeNames.eBillEnd', { name: agreement.sellerName }) },
  );

  const acceptsConditions = () =>
    confirm({
      title: t('ebillContract.confirmation.title'),
      details: (
        <>
          <AgreedInShort agreed={getAgreementText(t, agreement)} payer={agreement.remitterAccount} />
          <ContractConditionsText />
        </>
      ),
      icon: FileTextIcon,
    });

  const wantsToTerminate = () =>
    confirm({
      title: t('ebillContract.deleteConfirmation'),
      details: t('ebillContract.deleteDetails'),
      status: 'failure',
    });

  // Asks before anything reaches the bank, and a "No" leaves the form as it is. Other intents,
  // such as a plain order, run without a question.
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
