// The customer's linked phone numbers, and the application's access to the contacts.
import BookUserIcon from 'lucide/dist/esm/icons/book-user.mjs';
import LinkIcon from 'lucide/dist/esm/icons/link.mjs';
import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import { StyleSheet } from 'react-native';
import { useAccountAliases } from '@/banking/accounts/accountAliases';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import type { ScreenProps } from '@/banking/navigation/routes';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { useContactsPermission } from '@/features/payments/recipients/contactsPermission';
import { useTranslation } from '@/i18n/useTranslation';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { Sizing } from '@/ui/theme/sizing';

/**
 * The linked numbers depend on the query, while the contacts row stands outside QueryView and so
 * stays usable during loading and after a failure.
 */
export const NamePaymentSettingsView = ({ route, navigation }: ScreenProps<'NamePaymentSettings'>) => {
  const { t } = useTranslation();
  const query = useAccountAliases();
  // Each state other than 'granted' counts as not granted. Both words are also the last part of
  // translation keys below, so they can't be renamed here alone.
  const access = useContactsPermission() === 'granted' ? 'granted' : 'notGranted';
  const mayLink = useAccountsEurSelector().some(({ rights }) => allowsPayments(rights));
  // The screens opened from here can link, move or unlink a number, so the list is fetched again
  // when the customer comes back.
  useReloadOnRefocus(query.refetch);

  // The const assertion keeps the two possible keys as a literal type instead of a plain string.
  // The row takes the key itself, while the analytics event gets the translated text.
  const contactsTitle = `settings.namePayment.contactsPermissionButton.label.${access}` as const;

  // The parameters may be absent altogether. The settings sheet is reopened only when the customer
  // came from it; otherwise the previous screen simply shows again.
  const goBack = () => {
    navigation.goBack();
    if (route.params?.fromSettingsPane) emit(Events.OPEN_PROFILE_SETTINGS_SHEET, SettingsSteps.SUB_SETTINGS);
  };

  // The empty number tells the sign-up that nothing is linked yet, so it starts with its
  // introduction.
  const signUp = () => {
    registerMatomoEvent('Name payment', 'Sign up button click', t('settings.namePayment.signupButton.label'));
    navigation.navigate('NamePaymentSignup', { prefilledPhoneNumber: '' });
  };

  // No settingsAccount is passed, so going back from the number's screen leads here without
  // opening a settings sheet on top.
  const reassign = (accountNumber: string, phoneNumber: string) => {
    registerMatomoEvent(
      'Name payment',
      'Reassign button click',
      t('settings.namePayment.reassignButton.label'),
    );
    navigation.navigate('NamePaymentReassign', { accountNumber, phoneNumber });
  };

  const openContactsAccess = () => {
    registerMatomoEvent('Name payment', 'Contacts permissions button click', t(contactsTitle));
    navigation.navigate(
      access === 'granted' ? 'NamePaymentPermissionsGranted' : 'NamePaymentPermissionsNotGranted',
    );
  };

  const skeleton = (
    <Paper style={styles.skeleton}>
      <BulletListLoader />
    </Paper>
  );
  // The aliases are rendered only from loaded data, so a failed load isn't mistaken for having no
  // numbers. An empty list offers the sign-up if at least one euro account allows payments, and
  // otherwise shows nothing in its place. As soon as one number is linked, the sign-up row gives
  // way to one row for each number, keyed by the number itself.
  return (
    <Screen title={t('settings.namePayment.title')} onLeave={goBack} contentStyle={styles.list}>
      <QueryView query={query} skeleton={skeleton}>
        {(aliases) =>
          aliases.length === 0
            ? mayLink && (
                <SettingsRow
                  title="settings.namePayment.signupButton.label"
                  details="settings.namePayment.signupButton.details"
                  icon={<Icon icon={SmartphoneIcon} />}
                  onPress={signUp}
                />
              )
            : aliases.map(({ alias, iban }) => (
                <SettingsRow
                  key={alias}
                  title="settings.namePayment.reassignButton.label"
                  details={iban}
                  icon={<Icon icon={LinkIcon} />}
                  onPress={() => reassign(iban, alias)}
                />
              ))
        }
      </QueryView>
      <SettingsRow
        title={contactsTitle}
        details={`settings.namePayment.contactsPermissionButton.details.${access}`}
        icon={<Icon icon={BookUserIcon} />}
        onPress={openContactsAccess}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({
  list: { gap: Sizing.spacer.small },
  skeleton: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
