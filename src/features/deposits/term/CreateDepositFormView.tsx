// Step 2 of a new term deposit: its start date, account, renewal and name.

import CalendarIcon from 'lucide/dist/esm/icons/calendar.mjs';
import { useState } from 'react';
import { View } from 'react-native';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { notEnoughFunds } from '@/banking/accounts/notEnoughFunds';
import { getProlongationDescription } from '@/banking/deposits/depositDisplay';
import { DEPOSIT_TYPE } from '@/banking/deposits/depositRecords';
import { LONGEST_DEPOSIT_NAME } from '@/banking/deposits/NameChangeOption';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { addDays, formatDay } from '@/core/dates';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { updateBalance } from '@/core/store/profile';
import { testID } from '@/core/testID';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { AccountSelector, hasFunds, useLinkedAccount } from '@/features/deposits/AccountSelector';
import { getRenewals, useOpenRenewalModal } from '@/features/deposits/agreement/useOpenRenewalModal';
import { track } from '@/features/deposits/track';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { DaySelectModalContent } from '@/ui/calendar/DaySelectModalContent';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { FormInput } from '@/ui/form/FormInput';
import { PickerRow } from '@/ui/form/PickerRow';
import { useMissing } from '@/ui/form/useMissing';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { CreationStep } from './CreationStep';
import { GetDepositParametersDocument } from './termDeposit.generated';
import { type ChoicesMade, hasChoices } from './termRules';

/** How many start dates are offered when the bank doesn't say. */
const DEFAULT_SIGN_DATES = 8;

/**
 * The state holds what the user chose, as they chose it. The start date and the renewal that count
 * are derived from it on every render, so a choice that no longer holds is never shown or sent,
 * yet it isn't erased either.
 */
export const CreateDepositFormView = ({
  route: { params },
  navigation,
}: ScreenProps<'CreateDepositForm'>) => {
  // Only the number of start dates is used, not the dates themselves.
  const signDateCount = useBankQuery(GetDepositParametersDocument, {
    variables: { depositType: DEPOSIT_TYPE },
    select: (data) => data.getDepositParameters?.depositSignDates?.length,
  });
  // Read once, when the screen opens. The choices travel in a circle: going back hands them to
  // step 1, which passes them on here again when the user continues. On a first visit there are
  // none, and the form starts empty.
  const [choices, setChoices] = useState(params?.choices ?? {});
  // Each field hands over only its own part and the rest is kept. Building on the last state keeps
  // two changes in quick succession from undoing each other.
  const choose = (made: ChoicesMade) => setChoices((last) => ({ ...last, ...made }));
  // Only the account's number is kept among the choices; the record is looked up by it on each
  // render.
  const account = useLinkedAccount(choices.accountNumber);
  const today = useToday();
  const openRenewalModal = useOpenRenewalModal();
  const { showDialog } = useModalProvider();
  const { showErrorMessage } = useErrorMessages();
  const { t } = useTranslation();

  // While the user looked back, the chosen day may have passed, or the interest may have become monthly.
  const { activationDate: chosenDay, shortName: name = '' } = choices;
  // Today itself doesn't count as later. If the user chose tomorrow and comes back two days on,
  // that day has passed and today takes its place.
  const startsLater = chosenDay !== undefined && chosenDay > today;
  const activationDate = startsLater ? chosenDay : today;
  // The defaults serve a render without params: the hooks below must run before the redirect, as
  // their order may not change between renders.
  const { amount = 0, frequency = '' } = params?.terms ?? {};
  // A choice counts only if the present frequency allows it. Otherwise this is undefined, the row
  // looks empty, and the renewal is reported as missing until the user chooses again.
  const renewal = getRenewals(frequency).find((allowed) => allowed === choices.automaticProlongation);
  // The money has to be there only when the deposit starts today. With a later start, or without
  // an account, there is no such check.
  const lacksFunds = !startsLater && account && !hasFunds(account, amount);
  // A missing right to pay takes precedence over missing funds, as more money wouldn't help there.
  // An account that isn't chosen at all isn't reported here: the button is disabled for that. The
  // renewal is only marked as missing, without a text of its own.
  const missing = useMissing({
    account:
      account && !allowsPayments(account.rights)
        ? t('deposits.noRightToPay')
        : lacksFunds && notEnoughFunds(() => updateBalance(account)),
    renewal: !renewal,
  });

  // Stands after the last hook, so each render calls the same hooks, with or without params.
  if (!params) return <Redirect to="moreTab" />;

  const chooseStartDate = () => {
    // Today is the first of the days on offer, hence the minus one: 8 dates run from today to
    // today plus 7. A count of zero falls back to the default just like a missing one.
    const lastDay = addDays(today, (signDateCount.data || DEFAULT_SIGN_DATES) - 1);
    // Nothing waits for the dialog to close: the day is stored as soon as it is selected.
    void showDialog(
      ({ onClose }) => (
        <DaySelectModalContent
          selected={activationDate}
          firstDay={today}
          lastDay={lastDay}
          onSelect={(day) => choose({ activationDate: day })}
          onClose={onClose}
        />
      ),
      { title: t('deposits.createDeposit.firstPayment') },
    );
  };

  const chooseRenewal = async () => {
    // Passes the renewal that counts rather than the stored one, so the dialog doesn't start from
    // a choice that the frequency rules out.
    const chosen = await openRenewalModal({ choice: renewal, frequency });
    // Closing the dialog without a choice leaves the earlier one in place.
    if (chosen) choose({ automaticProlongation: chosen });
  };

  // Serves both the button and the submit key of the name field.
  const proceed = missing.guard(() => {
    // The submit key isn't held back by the disabled button, so an account can still be absent
    // here. The check also narrows both types for the parameters below.
    if (!account || !renewal) return;
    track('New Term deposit 2nd step Next button clicked');
    // The press has been tracked by now, so one that ends in this error is counted too.
    if (stringContainsSpecialCharacters(name)) {
      showErrorMessage('recurringPaymentAgreementDetails.specialCharacterError');
      return;
    }
    // Terms and choices become one flat object. It has no agreementId, and by that the next step
    // knows a new deposit from an existing agreement. The date and renewal are the derived ones,
    // and the name loses its outer spaces only here, so typing isn't disturbed.
    navigation.navigate('CreateDepositInfo', {
      ...params.terms,
      activationDate,
      accountNumber: account.accountNumber,
      automaticProlongation: renewal,
      shortName: name.trim(),
    });
  });

  return (
    <CreationStep
      step={2}
      // Whoever goes back to correct the amount finds the rest as they left it.
      onBack={() => navigation.popTo('CreateDeposit', { choices }, { merge: true })}
      hasEntries={hasChoices(choices)}
      primaryButton={
        <PrimaryButton
          title={t('deposits.createDeposit.continue')}
          leadsOn
          disabled={!account}
          incomplete={missing.isIncomplete}
          handleClick={proceed}
        />
      }
    >
      <PickerRow
        label={t('deposits.createDeposit.startDate')}
        value={formatDay(activationDate)}
        disabled={signDateCount.loading}
        icon={CalendarIcon}
        onPress={chooseStartDate}
      />
      <AccountSelector
        {...missing.at('account')}
        label={t('deposits.createDeposit.account')}
        account={account}
        onSelect={(accountNumber) => choose({ accountNumber })}
      />
      <View {...testID(AutomationIds.deposits.automaticExtension)}>
        <PickerRow
          {...missing.at('renewal')}
          label={t('deposits.createDeposit.automaticRenewal')}
          value={renewal && t(getProlongationDescription(renewal))}
          onPress={chooseRenewal}
          automationId={AutomationIds.deposits.automaticRenewalChoice}
        />
      </View>
      <FormInput
        label={t('deposits.createDeposit.shortName')}
        value={name}
        onChange={(shortName) => choose({ shortName })}
        onSubmit={proceed}
        maxLength={LONGEST_DEPOSIT_NAME}
        automationId={AutomationIds.deposits.depositName}
      />
      <InfoBanner text={t('deposits.createDeposit.conditionsDetails')} />
    </CreationStep>
  );
};
