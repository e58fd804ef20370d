/*
 * Ends rights or withdraws a change of them, with one flow for the three kinds. The user answers a
 * short warning and then the detailed confirmation, after which the latest record is checked,
 * signed and revoked. Each step can end the action without a result, and a failure is given a text
 * that suits the kind. Unlike the other changes, success is answered with a toast alone and no
 * result.
 */
import { useNavigation } from '@react-navigation/native';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { type Failure, failure } from '@/core/graphql/request';
import type { Authority } from '@/core/store/limitsAndRights';
import {
  checkRevokeAuthority,
  revokeCustomerAuthority,
  withLatestAuthority,
} from '@/features/rights/authorityApi';
import { track } from '@/features/rights/track';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { nameOfRights } from './nameOfRights';
import { useAuthoritySigning } from './useAuthoritySigning';
import { useChangeDialogs } from './useChangeDialogs';

/**
 * Shared by both withdrawals, which differ only in the wording of the confirmation dialog.
 */
const withdrawal = {
  question: 'settings.limitsAndRights.withdrawConfirmation',
  success: 'settings.limitsAndRights.withdrawSuccess',
  failure: 'settings.limitsAndRights.withdrawFailure',
} as const;

/** Ends a person's rights, or takes back a change of them that isn't in force yet. */
const kinds = {
  revoke: {
    question: 'settings.limitsAndRights.revokeConfirmation',
    success: 'settings.limitsAndRights.revokeSuccess',
    failure: 'settings.limitsAndRights.revokeFailure',
  },
  withdraw: withdrawal,
  withdrawNew: withdrawal,
} as const;

/** Unlike an addition or a change, a revocation is confirmed first and checked after. */
export const useRevokeAuthority = () => {
  const navigation = useNavigation();
  const { confirm } = useDialogs();
  const { showToast } = useModalProvider();
  const { showConfirmation } = useChangeDialogs();
  // The signing is set up as `revoke` for all three kinds. That changes nothing in the log, where
  // they share one event name, and the dialog, which does depend on the kind, is opened separately
  // below.
  const { signContract } = useAuthoritySigning('revoke');

  // The check only decides whether to go on: its data isn't used, and the record itself is signed
  // and revoked. `signContract` is called directly because the user has confirmed by now, and an
  // unsigned revocation must leave the record alone, whereas `confirmAndSign` would withdraw it.
  const signAndRevoke = async (bank: Bank, authority: Authority) => {
    const check = await checkRevokeAuthority(bank, authority);
    if (!check.ok) return check;
    const containerId = await signContract(bank, authority);
    return containerId ? revokeCustomerAuthority(bank, authority, containerId) : undefined;
  };

  return useAction(
    async (bank, authority: Authority, kind: keyof typeof kinds) => {
      const texts = kinds[kind];
      // Keeps the kind of the error and chooses its text: the error's own message comes first, and
      // the kind's failure text goes through `unlessUnknown` otherwise. A dropped request isn't
      // logged as a failure.
      const fail = ({ error }: Failure) => {
        if (error.kind !== 'dropped') track('Failed to remove the user');
        return failure(error.kind, error.message ?? unlessUnknown(error, t(texts.failure)));
      };

      track('Cancel authority button clicked');
      const isConfirmed = await confirm({
        title: t(texts.question),
        status: 'warning',
      });
      track(`Remove user ${isConfirmed ? 'confirmation' : 'decline'} button clicked`);
      // The second dialog isn't opened over another screen if the user has left during the first.
      if (!isConfirmed || !navigation.isFocused()) return;
      if (!(await showConfirmation(authority, kind))) return;

      // What the user has changed before would come into force after it.
      const revocation = await withLatestAuthority(bank, authority, (latest) => signAndRevoke(bank, latest));
      // No signature means no revocation, and there is nothing to show: it was cancelled, it
      // failed or the screen was left.
      if (!revocation) return;
      if (!revocation.ok) return fail(revocation);
      track('User was removed successfully');
      void showToast(t(texts.success), ToastStyle.SUCCESS);
    },
    { name: (authority) => nameOfRights(authority) },
  );
};
