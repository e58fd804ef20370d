// The statement's screen. Until the customer's data have been updated, an account's bookings stay closed.
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { AccountStatementView } from '../accounts/statement/AccountStatementView';
import { useAgreementSelector } from '../core/store/selectors';
import { useSelector } from '../core/store/store';
import { showSettingsIfApplicable } from '../ui/headers/settingsSheet';
import { useModalProvider } from '../ui/modal/ModalProvider';
import { ClientDetailsUpdatePanel } from './profile/ClientDetailsUpdatePanel';
import type { LoggedInParams } from './routes';

export const StatementView = ({ route, navigation }: NativeStackScreenProps<LoggedInParams, 'Statement'>) => {
  // The two flags are taken out here, and the rest of the route's parameters go on as props. A
  // missing `shouldOpenProfileSheet` counts as false.
  const { isAccountStatement, shouldOpenProfileSheet = false, ...params } = route.params;
  const awaitsClientData = useSelector(({ profile }) => profile.showClientDetailsUpdate);
  const agreement = useAgreementSelector();
  const modals = useModalProvider();

  // Runs after the first render and then only when the flag changes, also when it is false: the
  // helper decides. It gets the agreement of that render, and a later agreement alone doesn't call
  // it again.
  useEffect(() => {
    showSettingsIfApplicable(modals, agreement, navigation, shouldOpenProfileSheet);
  }, [shouldOpenProfileSheet]);

  // A statement that isn't an account's gets no panel, even while client data are awaited.
  return (
    <AccountStatementView {...params}>
      {isAccountStatement && awaitsClientData ? <ClientDetailsUpdatePanel /> : undefined}
    </AccountStatementView>
  );
};
