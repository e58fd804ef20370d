/*
 * Signs a change of rights, with or without asking for confirmation first. `signContract` runs the
 * signature alone, and `confirmAndSign` puts the dialog before it and cleans up when no signature
 * comes about. The `kind` given to the hook picks the dialog's wording and the name in the log.
 */
import { useNavigation } from '@react-navigation/native';
import { type Bank, backgroundBank } from '@/core/graphql/bank';
import type { Authority } from '@/core/store/limitsAndRights';
import { useProfileSelector } from '@/core/store/selectors';
import { revokeCustomerAuthority, signIBankContract } from '@/features/rights/authorityApi';
import { track } from '@/features/rights/track';
import { useSigning } from '@/features/signing/useSigning';
import { type ChangeKind, useChangeDialogs } from './useChangeDialogs';

const eventNames = {
  add: 'Add authority',
  modify: 'Authority',
  revoke: 'Authority revoke',
  withdraw: 'Authority revoke',
  withdrawNew: 'Authority revoke',
};

/** Both functions resolve with the signature container's id, or with undefined after showing why there is none. */
export const useAuthoritySigning = (kind: ChangeKind) => {
  const navigation = useNavigation();
  const { customerType } = useProfileSelector();
  const { sign } = useSigning();
  const { showConfirmation } = useChangeDialogs();

  // `revoked` is passed on for a revocation alone; `confirmAndSign` leaves it out.
  const signContract = async (bank: Bank, revoked?: Authority) => {
    // The callers await the bank or the user before this, and the screen may have been left
    // meanwhile. No signature is started then, and nothing is logged.
    if (!navigation.isFocused()) return undefined;
    const outcome = await sign({
      start: (signRequest) => signIBankContract(bank, signRequest, customerType, revoked),
    });
    if (outcome.status === 'signed') return outcome.containerId;
    track(`${eventNames[kind]} signing ${outcome.status === 'cancelled' ? 'Cancelled by user' : 'failed'}`);
    return undefined;
  };

  /** A checked record that ends up unsigned is withdrawn. */
  const confirmAndSign = async (bank: Bank, checked: Authority, before: Authority) => {
    // Focus is tested before the dialog opens and again in `signContract`, as the user can also
    // leave while the dialog is open.
    const isConfirmed = navigation.isFocused() && (await showConfirmation(checked, kind, before));
    const containerId = isConfirmed ? await signContract(bank) : undefined;
    // This covers a declined dialog, a screen that was left and a signature that failed or was
    // cancelled. It isn't awaited, so the caller goes on at once, and it goes through
    // `backgroundBank` instead of the action's own `bank`.
    if (!containerId) void revokeCustomerAuthority(backgroundBank, checked);
    return containerId;
  };

  return { signContract, confirmAndSign };
};
