import { useBankMutation } from '@/banking/requests/useBankMutation';
import { Events, emitAndWait } from '@/core/events';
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
    reload: () => emitAndWait(Events.RELOAD_PROFILE),
  });

  const onDefaultAccountChange = ({ accountNumber, currency }: AccountReference) =>
    run({ accountNumber, currency, isDefault });

  return { onDefaultAccountChange, loading: isRunning };
};
