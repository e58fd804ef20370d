// Opens the sheet with the profiles and the settings from wherever a screen shows the profile button.
import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { ComponentType } from 'react';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setUserStartedBioRegistration } from '@/core/store/misc';
import type { Agreement, BankAccount, Profile } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { noop } from '@/core/values';
import type { ModalOperations } from '@/ui/modal/modalService';

type Navigation = NavigationProp<ParamListBase>;

export interface SettingsContentProps {
  navigation: Navigation;
  profiles: Profile[];
  onClose: () => void;
  /** Opens on the list of profiles alone. */
  overView: boolean;
  firstStep?: number;
  /** The account whose settings open. */
  account?: BankAccount;
}

let SettingsModalContent: ComponentType<SettingsContentProps> = () => null;

/** The settings, on a floor above, hand down what the sheet shows. */
export const setSettingsModalContent = (content: ComponentType<SettingsContentProps>) => {
  SettingsModalContent = content;
};

export const showSettingsSheet = async (
  { showSheet }: Pick<ModalOperations, 'showSheet'>,
  navigation: Navigation,
  agreement: Agreement | undefined,
  overView = false,
  firstStep?: number,
  account?: BankAccount,
) => {
  registerMatomoEvent('Overview', 'Profile button click');
  const hadStartedBioRegistration = getState().misc.userStartedBioRegistration;
  await showSheet(({ onClose }) => (
    <SettingsModalContent
      navigation={navigation}
      profiles={agreement?.profiles ?? []}
      onClose={onClose}
      overView={overView}
      firstStep={firstStep}
      account={account}
    />
  )).catch(noop);
  if (!navigation.getState()) navigation.navigate('Overview');
  if (hadStartedBioRegistration) setTimeout(() => dispatch(setUserStartedBioRegistration(false)), 400);
};

/** Opens the sheet when the screen's parameters ask for it, and only once. */
export const showSettingsIfApplicable = (
  modals: Pick<ModalOperations, 'showSheet'>,
  agreement: Agreement | undefined,
  navigation: Navigation,
  condition: boolean,
  firstStep?: number,
  account?: BankAccount,
) => {
  if (!condition) return;
  void showSettingsSheet(modals, navigation, agreement, false, firstStep, account);
  navigation.setParams({ shouldOpenProfileSheet: false });
};
