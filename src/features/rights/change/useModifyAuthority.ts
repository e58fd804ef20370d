/*
 * Changes a person's existing rights. The caller passes an edit as a function, which is applied to
 * the latest record, and the result is checked, confirmed, signed and saved. After that, the
 * returned state decides whether to leave the screen and what to show. The action resolves with
 * undefined when nothing was signed.
 */
import { useNavigation } from '@react-navigation/native';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import type { Authority } from '@/core/store/limitsAndRights';
import { useAgreementSelector } from '@/core/store/selectors';
import {
  checkModifyCustomerAuthority,
  modifyCustomerAuthority,
  withLatestAuthority,
} from '@/features/rights/authorityApi';
import { isPending } from '@/features/rights/authorityRules';
import { track } from '@/features/rights/track';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { nameOfRights } from './nameOfRights';
import { useAuthoritySigning } from './useAuthoritySigning';
import { useChangeDialogs } from './useChangeDialogs';

export const useModifyAuthority = () => {
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  // Compared below with the changed person's code, to find out whether users have changed their
  // own rights.
  const userCode = useAgreementSelector()?.authenticatedUserCode;
  const { showToast } = useModalProvider();
  const { showBankMessage } = useChangeDialogs();
  const { confirmAndSign } = useAuthoritySigning('modify');

  const showSuccess = () => void showToast(t('settings.limitsAndRights.contractSigned'), ToastStyle.SUCCESS);
  const leave = () => leaveFinished(navigation.goBack, { keepsOrigin: true });

  // `authority` is the edited record and `before` the same record without the edits, which the
  // dialog needs to tell which agreement rights change. The checked record, not the edited one, is
  // signed and saved.
  const signAndSave = async (bank: Bank, authority: Authority, before: Authority) => {
    const check = await checkModifyCustomerAuthority(bank, authority);
    if (!check.ok) return check;
    const containerId = await confirmAndSign(bank, check.data, before);
    return containerId ? modifyCustomerAuthority(bank, check.data, containerId) : undefined;
  };

  return useAction(
    async (bank, authority: Authority, edit: (latest: Authority) => Authority) => {
      // `latest` is used twice: edited as the new record and untouched as the one to compare with.
      // The edit therefore builds on what `withLatestAuthority` supplies, not on what the screen
      // had loaded.
      const change = await withLatestAuthority(bank, authority, (latest) =>
        signAndSave(bank, edit(latest), latest),
      );
      // Stops both for undefined, when there is no signature, and for a failed check or save. The
      // screen stays open with the user's edits.
      if (!change?.ok) return change;

      const { state } = change.data;
      track('Authority modifying complete', state);
      if (state === 'AUTHORITY_ACTIVE') {
        // The profile has to be loaded again when the rights in force are the user's own.
        if (authority.authorized.code === userCode) emit(Events.RELOAD_PROFILE);
        leave();
        showSuccess();
      } else if (isPending(change.data)) {
        // The screen is left before the bank's message is awaited, and the toast follows only if
        // its main button is pressed.
        leave();
        emit(Events.SIGNED_AUTHORITY);
        if (await showBankMessage(change.data)) showSuccess();
      } else {
        // Any other state keeps the editor open behind the message.
        await showBankMessage(change.data);
      }
      return change;
    },
    { name: (authority) => nameOfRights(authority) },
  );
};
