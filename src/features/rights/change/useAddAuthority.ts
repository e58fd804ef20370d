/*
 * Adds a person's rights in three steps: the bank checks the record, the user confirms and signs
 * it, and the signed record is saved. The checked record replaces the entered one from the first
 * answer on. The state in the last answer then decides whether the screen is left and which
 * messages appear. The action resolves with the failed check, with the outcome of saving, or with
 * undefined when nothing was signed.
 */
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import { backgroundBank } from '@/core/graphql/bank';
import { type Authority, emptyAuthority } from '@/core/store/limitsAndRights';
import {
  addCustomerAuthority,
  checkAddCustomerAuthority,
  revokeCustomerAuthority,
} from '@/features/rights/authorityApi';
import { isCurrent, isPending } from '@/features/rights/authorityRules';
import { returnToOverview } from '@/features/rights/returnToOverview';
import { track } from '@/features/rights/track';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { nameOfRights } from './nameOfRights';
import { useAuthoritySigning } from './useAuthoritySigning';
import { useChangeDialogs } from './useChangeDialogs';

export const useAddAuthority = () => {
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const { showBankMessage } = useChangeDialogs();
  const { confirmAndSign } = useAuthoritySigning('add');

  const showSuccess = () => void showToast(t('settings.limitsAndRights.contractAdded'), ToastStyle.SUCCESS);

  return useAction(
    async (bank, authority: Authority) => {
      // What the check returns is what the user confirms, signs and saves. A failed check ends
      // here, before there is a checked record to withdraw.
      const check = await checkAddCustomerAuthority(bank, authority);
      if (!check.ok) return check;
      // A new person has no earlier rights, so the empty record is the one to compare with, and
      // the dialog lists the agreement rights that differ from it. Without an id, `confirmAndSign`
      // has already withdrawn the checked record.
      const containerId = await confirmAndSign(bank, check.data, emptyAuthority);
      if (!containerId) return undefined;

      const addition = await addCustomerAuthority(bank, check.data, containerId);
      if (!addition.ok) {
        // A dropped request is neither logged as a failure nor followed by a withdrawal.
        if (addition.error.kind === 'dropped') return addition;
        track('Failed to add new user');
        // Without an answer, it may have been added.
        if (addition.error.kind === 'refused')
          void revokeCustomerAuthority(backgroundBank, check.data, containerId);
        return addition;
      }

      track('New user was added successfully');
      // Rights that are already current need no message from the bank, so the toast comes at once.
      if (isCurrent(addition.data)) {
        leaveFinished(returnToOverview);
        showSuccess();
      } else if (isPending(addition.data)) {
        // Leaving and the event come before the wait for the dialog, so they don't depend on how
        // it is closed. The log entry and the toast do: without a press of the main button, both
        // are skipped.
        leaveFinished(returnToOverview);
        emit(Events.SIGNED_AUTHORITY);
        if (!(await showBankMessage(addition.data))) return addition;
        track(
          `Add rights ${addition.data.state === 'AUTHORITY_NEEDCONFIRM' ? 'Bank approval' : 'F2F'} modal clicked`,
        );
        showSuccess();
      } else {
        // In any other state the screen stays open, and the bank's message is shown without a
        // success toast.
        await showBankMessage(addition.data);
      }
      return addition;
    },
    { name: nameOfRights },
  );
};
