// Chooses the profile that opens after a sign-in, and switches to it.
import { useState } from 'react';
import { View } from 'react-native';
import { setProfileData } from '@/banking/accounts/profileData.changes';
import { useAction } from '@/banking/requests/useAction';
import { updateProfiles } from '@/core/store/profile';
import type { Profile } from '@/core/store/profileRecords';
import { useAgreementSelector, useCustomerNumberSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { ProfileRow, useSelectProfile } from '@/features/profiles/profileSwitching';
import { useTranslation } from '@/i18n/useTranslation';

export const DefaultProfileModalContent = () => {
  const profiles = useAgreementSelector()?.profiles ?? [];
  const currentNumber = useCustomerNumberSelector();
  const { onSelectProfile } = useSelectProfile(noop);
  // The index of the row pressed last, undefined before the first press. It is not cleared
  // afterwards, so the spinner also depends on isRunning.
  const [pressedRow, setPressedRow] = useState<number>();
  const { t } = useTranslation();

  // Runs two steps in order: the bank records the default, then the app switches to that profile.
  // A switch that fails leaves the new default in place.
  const { run: makeDefault, isRunning } = useAction(
    async (bank, profile: Profile, row: number) => {
      setPressedRow(row);
      // The bank doesn't know a loyalty-only profile: it becomes the default when no other profile is.
      const isDefault = !profile.isFakeVarnelProfile;
      // For a loyalty-only profile the request names the current customer with isDefault false,
      // instead of naming the pressed profile with true.
      const outcome = await bank.change(setProfileData, {
        customerNumber: isDefault ? profile.customerNumber : currentNumber,
        variables: { isDefault },
        // An answer of false counts as a failure, so the store is updated only after a confirmed
        // change. The update compares by reference, which works because the pressed profile comes
        // from this same list.
        select: (data) => data.setProfileData,
        // Also for a user who has left before a late answer.
        onMade: () =>
          dispatch(updateProfiles(profiles.map((other) => ({ ...other, isDefault: other === profile })))),
      });
      // Stops before the switch when the bank did not make the change, and hands the outcome back
      // to useAction.
      if (!outcome.ok) return outcome;
      return onSelectProfile(profile, row);
    },
    { name: ({ customerName }) => `${t('settings.defaultProfile')} ${customerName}` },
  );

  return (
    <View role="radiogroup" aria-label={t('settings.defaultProfile')}>
      {profiles.map((profile, index) => (
        <ProfileRow
          key={profile.customerNumber}
          profile={profile}
          isSelected={profile.isDefault}
          loading={isRunning && index === pressedRow}
          disabled={isRunning}
          onPress={() => makeDefault(profile, index)}
        />
      ))}
    </View>
  );
};
