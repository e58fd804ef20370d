import { toPostalAddress } from '@/banking/address/addressRules';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { selectProfile } from '@/core/store/profile';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { deepEqual } from '@/core/values';
import { updateAddress } from '@/features/lending/application/application.changes';
import { useTranslation } from '@/i18n/useTranslation';

const currentProfile = () => getState().profile.currentProfile;

/** Makes the address the customer's postal address, at the bank and in the store. An unchanged one isn't sent. */
export const useSaveAddress = () => {
  const { t } = useTranslation();

  const save = async (bank: Bank, address: ProfileAddress) => {
    const postalAddress = toPostalAddress(address);
    if (deepEqual(postalAddress, toPostalAddress(currentProfile().customerPostalAddress)))
      return { ok: true };
    const outcome = await bank.change(updateAddress, {
      variables: { postalAddress },
    });
    if (outcome.ok) dispatch(selectProfile({ ...currentProfile(), customerPostalAddress: address }));
    // The bank may know the new address all the same.
    else emit(Events.RELOAD_PROFILE);
    return outcome;
  };

  return useAction(save, { name: t('cardsView.ordering.contactAddress') });
};
