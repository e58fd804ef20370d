import { useNavigation } from '@react-navigation/native';
import { useBankAction } from '@/banking/requests/useBankAction';
import type { Failure } from '@/core/graphql/request';
import type { Authority } from '@/core/store/limitsAndRights';
import {
  checkRevokeAuthority,
  reloadAuthorities,
  revokeCustomerAuthority,
} from '@/features/rights/authorityApi';
import { track } from '@/features/rights/track';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { useAuthoritySigning } from './useAuthoritySigning';
import { useChangeDialogs } from './useChangeDialogs';

const trackFailure = (failed: Failure) => {
  if (failed.error.kind !== 'dropped') track('Failed to remove the user');
  return failed;
};

/** Unlike an addition or a change, a revocation is confirmed first and checked after. */
export const useRevokeAuthority = () => {
  const navigation = useNavigation();
  const confirm = useConfirmation();
  const { showToast } = useModalProvider();
  const { showConfirmation } = useChangeDialogs();
  const { signContract } = useAuthoritySigning('revoke');

  return useBankAction(
    async (authority: Authority) => {
      track('Cancel authority button clicked');
      const isConfirmed = await confirm({
        title: t('settings.limitsAndRights.revokeConfirmation'),
        type: ModalHeaderType.WARNING,
      });
      track(`Remove user ${isConfirmed ? 'confirmation' : 'decline'} button clicked`);
      if (!isConfirmed || !navigation.isFocused()) return;
      if (!(await showConfirmation(authority, 'revoke'))) return;

      const check = await checkRevokeAuthority(authority);
      if (!check.ok) return trackFailure(check);
      const containerId = await signContract(authority);
      if (!containerId) return;

      const revocation = await revokeCustomerAuthority(authority, containerId);
      if (!revocation.ok) return trackFailure(revocation);
      track('User was removed successfully');
      void showToast(t('settings.limitsAndRights.revokeSuccess'), ToastStyle.SUCCESS);
    },
    { fallbackMessage: 'settings.limitsAndRights.revokeFailure', reload: reloadAuthorities },
  );
};
