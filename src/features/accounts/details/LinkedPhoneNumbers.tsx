// The phone numbers by which the customer's accounts can be paid, or an invitation to link one.
import { useNavigation } from '@react-navigation/native';
import SmartphoneIcon from 'lucide-react-native/icons/smartphone';
import { StyleSheet } from 'react-native';
import { useFindAccountAliases } from '@/banking/accounts/accountAliases';
import { useAccountsSelector, useProfileSelector } from '@/core/store/selectors';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { useOnRefocus } from '@/ui/navigation/useOnRefocus';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Stands in for the rows while the numbers load.
 */
const Skeleton = () => (
  <Paper style={styles.skeleton}>
    <BulletListLoader />
  </Paper>
);

/**
 * Lists the numbers already linked, each opening its reassignment, or offers to link one if there
 * are none and the profile allows it. Numbers that exist are listed even when aliasAllowed is
 * false.
 */
export const LinkedPhoneNumbers = () => {
  const navigation = useNavigation();
  const { aliasAllowed } = useProfileSelector();
  // The query covers the accounts of the profile together, not just the current one.
  const accountNumbers = useAccountsSelector().map(({ accountNumber }) => accountNumber);
  const query = useFindAccountAliases(accountNumbers);
  // Signing up and reassigning happen on other screens, so the list is read again on return;
  // otherwise it could still show the state before the change.
  useOnRefocus(query.refetch);

  const signUp = () =>
    navigation.navigate('NamePaymentSignup', { prefilledPhoneNumber: '', fromAccountDetailsView: false });
  // Takes the account number from the alias itself, since a number may be linked to an account
  // other than the current one.
  const reassign = (accountNumber: string, phoneNumber: string) =>
    navigation.navigate('NamePaymentReassign', { accountNumber, phoneNumber, fromAccountDetailsView: false });

  // The skeleton appears only where aliases are allowed, because there a row is certain to follow:
  // a number or the invitation. Elsewhere an empty result draws nothing, and a placeholder would
  // vanish without a successor.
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
              details={alias}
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
