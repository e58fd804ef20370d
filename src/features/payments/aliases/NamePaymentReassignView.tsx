// One linked phone number: moves it to another account, or unlinks it.
import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useAction } from '@/banking/requests/useAction';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { Events, emit } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { Screen } from '@/ui/layout/Screen';
import { useDialogs } from '@/ui/modal/useDialogs';
import { deleteAlias } from './aliasApi';
import { returnToAliasSettings } from './returnToAliasSettings';

/**
 * Takes the number and its account from the route and doesn't load them again. When
 * settingsAccount is given, leaving also has to reopen the settings sheet of that account, so it
 * is handed on to the sign-up as well.
 */
export const NamePaymentReassignView = ({ route, navigation }: ScreenProps<'NamePaymentReassign'>) => {
  const { accountNumber, phoneNumber, settingsAccount } = route.params;
  const { t } = useTranslation();
  const leaveFinished = useLeaveFinished();
  const { confirm } = useDialogs();
  const payable = useAccountsEurSelector().filter(({ rights }) => allowsPayments(rights));
  // The buttons show only if the number's own account is among the euro accounts that allow
  // payments. Moving needs a second such account besides: with one payable account, only unlinking
  // is offered.
  const mayChange = payable.some((account) => account.accountNumber === accountNumber);
  const reassignTitle = t('namePaymentReassign.reassignButton');

  const goBack = () => {
    navigation.goBack();
    if (settingsAccount)
      emit(Events.OPEN_PROFILE_SETTINGS_SHEET, SettingsSteps.ACCOUNT_SETTINGS, settingsAccount);
  };

  // The prefilled number makes the sign-up skip its introduction and, as long as it stays
  // unchanged, move the link without a code.
  const reassign = () => {
    registerMatomoEvent('Name payment reassign', 'Reassign button click', reassignTitle);
    navigation.navigate('NamePaymentSignup', { prefilledPhoneNumber: phoneNumber, settingsAccount });
  };

  const unlinking = useAction(
    async (bank) => {
      const title = t('namePaymentReassign.unassign.title');
      registerMatomoEvent('Name payment reassign', 'Unassign button click', title);
      const isConfirmed = await confirm({
        title,
        details: t('namePaymentReassign.unassign.details'),
        status: 'failure',
      });
      // Declining leaves the whole screen, not only the dialog. The focus check keeps goBack from
      // closing another screen if the customer has moved on while the dialog was open.
      if (!isConfirmed) return navigation.isFocused() && goBack();
      const outcome = await deleteAlias(bank, phoneNumber);
      // The way back to the settings starts only after the bank has confirmed. A failed outcome is
      // returned with the screen still in place, so unlinking can be tried again.
      if (outcome.ok)
        leaveFinished(() => returnToAliasSettings({ fromSettingsPane: settingsAccount !== undefined }));
      return outcome;
    },
    { name: t('paymentsView.changeNames.unlinking', { number: phoneNumber }) },
  );

  return (
    <Screen
      title={t('namePaymentReassign.headerTitle')}
      onLeave={goBack}
      backDisabled={unlinking.isRunning}
      centered
      footer={
        mayChange && (
          <>
            {payable.length > 1 ? (
              <PrimaryButton title={reassignTitle} handleClick={reassign} disabled={unlinking.isRunning} />
            ) : null}
            <SecondaryButton
              title={t('namePaymentReassign.unassignButton')}
              handleClick={() => unlinking.run()}
            />
          </>
        )
      }
    >
      <Notice
        icon={SmartphoneIcon}
        title={phoneNumber}
        details={t('namePaymentReassign.details', { accountNumber })}
      />
    </Screen>
  );
};
