import { useBankMutation } from '@/banking/requests/useBankMutation';
import { Events, emit } from '@/core/events';
import { useAgreementSelector, useCustomerNumberSelector } from '@/core/store/selectors';
import type { AccountReference } from './accountSelection';
import { SetProfileDataDocument } from './profileData.generated';

/** Makes an account the first in the customer's list. */
export const useSetDefaultAccount = () => {
  const currentNumber = useCustomerNumberSelector();
  // From the list: after a change of the default profile, the current profile's own flag may be stale.
  const isDefault = useAgreementSelector()?.profiles.some(
    (profile) => profile.isDefault && profile.customerNumber === currentNumber,
  );
  const { run, isRunning } = useBankMutation(SetProfileDataDocument, {
    select: (data) => data.setProfileData,
  });

  const onDefaultAccountChange = async ({ accountNumber, currency }: AccountReference) => {
    const outcome = await run({ accountNumber, currency, isDefault });
    if (outcome.ok) emit(Events.RELOAD_PROFILE);
    return outcome;
  };

  return { onDefaultAccountChange, loading: isRunning };
};
