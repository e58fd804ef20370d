// The phone numbers by which the customer's accounts can be paid, or an invitation to link one.
import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import { StyleSheet } from 'react-native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useProfileSelector } from '@/core/store/selectors';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import type { useAccountAliases } from './accountAliases';
import type { AccountReference } from './accountSelection';

const Skeleton = () => (
  <Paper style={styles.skeleton}>
    <BulletListLoader />
  </Paper>
);

interface Props {
  query: ReturnType<typeof useAccountAliases>;
  /** In the settings sheet: the account at which the sheet reopens when the user comes back. */
  settingsAccount?: AccountReference;
}

export const LinkedPhoneNumbers = ({ query, settingsAccount }: Props) => {
  const { aliasAllowed } = useProfileSelector();
  const { closeAllOpenModals } = useModalProvider();

  const signUp = () => {
    closeAllOpenModals();
    rootNavigation.navigate('NamePaymentSignup', { prefilledPhoneNumber: '', settingsAccount });
  };
  const reassign = (accountNumber: string, phoneNumber: string) => {
    closeAllOpenModals();
    rootNavigation.navigate('NamePaymentReassign', { accountNumber, phoneNumber, settingsAccount });
  };

  return (
    <QueryView query={query} skeleton={aliasAllowed ? <Skeleton /> : null}>
      {(aliases) =>
        aliases.length === 0 && aliasAllowed ? (
          <SettingsRow
            title="accountDetailsView.namepaymentAssignePhoneNumber"
            details="accountDetailsView.namepaymentAssignePhoneNumberDetails"
            icon={<Icon icon={SmartphoneIcon} />}
            onPress={signUp}
          />
        ) : (
          aliases.map(({ alias, iban }) => (
            <SettingsRow
              key={alias}
              title="accountDetailsView.namepaymentAssignedPhoneNumber"
              details={`${alias}\n${iban}`}
              icon={<Icon icon={SmartphoneIcon} />}
              onPress={() => reassign(iban, alias)}
            />
          ))
        )
      }
    </QueryView>
  );
};

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: Sizing.spacer.base } });
