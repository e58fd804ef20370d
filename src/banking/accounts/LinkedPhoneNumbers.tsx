// The phone numbers by which the customer's accounts can be paid, or an invitation to link one. A number can be changed
// by whoever may pay from its account.
import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import { StyleSheet } from 'react-native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useAccountsSelector, useProfileSelector } from '@/core/store/selectors';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import type { useAccountAliases } from './accountAliases';
import { type AccountReference, allowsPayments } from './accountSelection';

const Skeleton = () => (
  <Paper style={styles.skeleton}>
    <BulletListLoader />
  </Paper>
);

interface Props {
  query: ReturnType<typeof useAccountAliases>;
  /** Whether the user may link a number to the account. */
  mayLink: boolean;
  /** In the settings sheet: the account at which the sheet reopens when the user comes back. */
  settingsAccount?: AccountReference;
}

export const LinkedPhoneNumbers = ({ query, mayLink, settingsAccount }: Props) => {
  const { aliasAllowed } = useProfileSelector();
  // Taken from all the customer's accounts, not just the one whose settings are open, because the
  // query asks for the numbers of them all and each row depends on the rights to its own account.
  const payable = useAccountsSelector().filter(({ rights }) => allowsPayments(rights));
  const { closeAllOpenModals } = useModalProvider();

  // The modals are closed before navigating, as the settings may themselves be shown in a sheet.
  const signUp = () => {
    closeAllOpenModals();
    rootNavigation.navigate('NamePaymentSignup', { prefilledPhoneNumber: '', settingsAccount });
  };
  // Takes the row's own account number, which can differ from the account in settingsAccount.
  const reassign = (accountNumber: string, phoneNumber: string) => {
    closeAllOpenModals();
    rootNavigation.navigate('NamePaymentReassign', { accountNumber, phoneNumber, settingsAccount });
  };

  // The skeleton appears only where the profile allows linking. Once loaded, an empty list gives
  // the invitation if linking is allowed by both profile and account, and otherwise nothing at
  // all. Numbers already linked are listed even where no new one may be added.
  return (
    <QueryView query={query} skeleton={aliasAllowed ? <Skeleton /> : null}>
      {(aliases) =>
        aliases.length === 0 && aliasAllowed && mayLink ? (
          <SettingsRow
            title="accountDetailsView.namepaymentAssignePhoneNumber"
            details="accountDetailsView.namepaymentAssignePhoneNumberDetails"
            icon={<Icon icon={SmartphoneIcon} />}
            onPress={signUp}
          />
        ) : (
          aliases.map(({ alias, iban }) => {
            // Both kinds of row share these props. The const assertion keeps the title a literal
            // type, as it would be if written straight into the JSX, instead of widening it to
            // string.
            const row = {
              title: 'accountDetailsView.namepaymentAssignedPhoneNumber',
              details: `${alias}\n${iban}`,
              icon: <Icon icon={SmartphoneIcon} />,
            } as const;
            // An alias knows only its IBAN, so the rights are found by number. For an account held
            // in two currencies, one payable entry is enough. Other numbers are shown without a
            // press.
            return payable.some(({ accountNumber }) => accountNumber === iban) ? (
              <SettingsRow key={alias} {...row} onPress={() => reassign(iban, alias)} />
            ) : (
              <StateWithIcon key={alias} {...row} hideRightIcon />
            );
          })
        )
      }
    </QueryView>
  );
};

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: Sizing.spacer.base } });
