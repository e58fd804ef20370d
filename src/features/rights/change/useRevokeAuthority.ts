import { useNavigation } from '@react-navigation/native';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { useBankAction } from '@/banking/requests/useBankAction';
import { Events, emit } from '@/core/events';
import type { Failure } from '@/core/graphql/request';
import type { Authority } from '@/core/store/limitsAndRights';
import { checkRevokeAuthority, revokeCustomerAuthority } from '@/features/rights/authorityApi';
import { track } from '@/features/rights/track';
import { t } from '@/i18n/i18n';
import { ToastStyle } from '@/ui/feedback/Toast';
import { waitForModalToClose } from '@/ui/modal/afterModalCloses';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { useAuthoritySigning } from './useAuthoritySigning';
import { useChangeDialogs } from './useChangeDialogs';

/** Unlike an addition or a change, a revocation is confirmed first and checked after. */
export const useRevokeAuthority = () => {
  const navigation = useNavigation();
  const confirm = useConfirmation();
  const { showToast } = useModalProvider();
  const { showConfirmation } = useChangeDialogs();
  const { signContract } = useAuthoritySigning('revoke');

  const showFailure = ({ error }: Failure) => {
    if (error.kind === 'dropped') return;
    track('Failed to remove the user');
    void showToast(unlessUnknown(error, t('settings.limitsAndRights.revokeFailure')), ToastStyle.ERROR, {
      autoClose: false,
    });
  };

  return useBankAction(async (authority: Authority) => {
    track('Cancel authority button clicked');
    const isConfirmed = await confirm({
      title: t('settings.limitsAndRights.revokeConfirmation'),
      type: ModalHeaderType.WARNING,
    });
    track(`Remove user ${isConfirmed ? 'confirmation' : 'decline'} button clicked`);
    if (!isConfirmed || !(await waitForModalToClose()) || !navigation.isFocused()) return;
    if (!(await showConfirmation(authority, 'revoke'))) return;

    const check = await checkRevokeAuthority(authority);
    if (!check.ok) return showFailure(check);
    const containerId = await signContract(authority);
    if (!containerId) return;

    const revocation = await revokeCustomerAuthority(authority, containerId);
    // After a failure too: the response may only have been lost.
    emit(Events.RELOAD_AUTHORITIES);
    if (!revocation.ok) return showFailure(revocation);
    track('User was removed successfully');
    void showToast(t('settings.limitsAndRights.revokeSuccess'), ToastStyle.SUCCESS);
  });
};
