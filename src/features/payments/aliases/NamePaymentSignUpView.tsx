// Links a phone number to a euro account, or moves a linked number to another one.
import { useState } from 'react';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { BubbleAccountSelect } from '@/banking/accounts/BubbleAccountSelect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { Events, emit } from '@/core/events';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsEurSelector, useProfileSelector } from '@/core/store/selectors';
import { useContactsPermission } from '@/features/payments/recipients/contactsPermission';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { Screen } from '@/ui/layout/Screen';
import { splitPhoneNumber, toAlias } from './phoneNumbers';
import { returnToAliasSettings } from './returnToAliasSettings';
import { SignupPhoneNumber } from './SignupPhoneNumber';
import { SignupVerification } from './SignupVerification';
import { ContactsPermission, SignupIntro, SignupSuccess } from './signupSteps';

/**
 * The values are the positions of the children in AnimatedFlow, so both orders have to change
 * together. Stepping back and the check for a finished link also count on this order.
 */
const NamePaymentSignupStep = {
  INTRO: 0,
  ACCOUNTS: 1,
  PHONENUMBER: 2,
  VERIFICATION: 3,
  CONTACTS: 4,
  SUCCESS: 5,
} as const;

/**
 * Serves both a first link and a move: a prefilled number means that the number is linked already.
 * The steps only report back, and the step, the account and the number are held here.
 */
export const NamePaymentSignUpView = ({ route, navigation }: ScreenProps<'NamePaymentSignup'>) => {
  const { INTRO, ACCOUNTS, PHONENUMBER, VERIFICATION, CONTACTS, SUCCESS } = NamePaymentSignupStep;
  const { prefilledPhoneNumber = '', settingsAccount } = route.params ?? {};
  const { t } = useTranslation();
  const { customerName } = useProfileSelector();
  const accounts = useAccountsEurSelector().filter(({ rights }) => allowsPayments(rights));
  const hasContactsAccess = useContactsPermission() === 'granted';

  // With a single account there is nothing to choose, so the introduction leads from 0 straight to
  // 2. With two or more, it leads to 1.
  const afterIntro = accounts.length > 1 ? ACCOUNTS : PHONENUMBER;
  const initialStep = prefilledPhoneNumber ? afterIntro : INTRO;
  const [step, setStep] = useState<number>(initialStep);
  const [chosenAccount, setChosenAccount] = useState<BankAccount>();
  const [phoneNumber, setPhoneNumber] = useState(() => splitPhoneNumber(prefilledPhoneNumber));
  // Until an account is chosen, the first one stands in, which is what the path without the
  // account step relies on. With no payable account the iban is empty.
  const owner = { name: customerName, iban: (chosenAccount ?? accounts[0])?.accountNumber ?? '' };
  // From CONTACTS on, the link exists at the bank. There is no way back into the earlier steps
  // then, and leaving goes through finish instead of leave.
  const isLinked = step >= CONTACTS;
  const isTyped = phoneNumber.number !== splitPhoneNumber(prefilledPhoneNumber).number;

  const reopenAccountSettings = () =>
    emit(Events.OPEN_PROFILE_SETTINGS_SHEET, SettingsSteps.ACCOUNT_SETTINGS, settingsAccount);

  // The first step after the introduction always leads back to it. With one account, step - 1
  // would give 2 - 1 = 1 and show the account choice that was skipped; from VERIFICATION, 3 - 1 =
  // 2 is right.
  const stepBack = () => setStep(step === afterIntro ? INTRO : step - 1);

  const leave = () => {
    navigation.goBack();
    // With a prefilled number, it was opened from that number's screen, which shows again by itself.
    if (settingsAccount && !prefilledPhoneNumber) reopenAccountSettings();
  };

  // A move closes two screens, this one and the number's own screen beneath it, which would still
  // show the former account. A first link closes only this one. The sheet is reopened after that.
  const finish = () => {
    if (!settingsAccount) return returnToAliasSettings();
    navigation.pop(prefilledPhoneNumber ? 2 : 1);
    reopenAccountSettings();
  };

  const onAccountSelected = (chosen: BankAccount) => {
    setChosenAccount(chosen);
    setStep(PHONENUMBER);
  };

  // Used by both ways of linking, with a code and without. The contacts step is skipped when
  // access has been granted before.
  const onLinked = () => setStep(hasContactsAccess ? SUCCESS : CONTACTS);

  return (
    <Screen
      title={t('namePaymentSignup.title')}
      back={isLinked ? 'none' : 'arrow'}
      onBack={isLinked || step === initialStep ? undefined : stepBack}
      onLeave={isLinked ? finish : leave}
      hasEntries={isTyped && !isLinked}
      scroll={false}
    >
      <AnimatedFlow currentStep={step}>
        <SignupIntro onContinue={() => setStep(afterIntro)} />
        <BubbleAccountSelect
          title={t('namePaymentSignup.accountSelect.title')}
          accounts={accounts}
          onSelected={onAccountSelected}
        />
        <SignupPhoneNumber
          phoneNumber={phoneNumber}
          onChange={setPhoneNumber}
          linkedNumber={prefilledPhoneNumber}
          owner={owner}
          onMoved={onLinked}
          onConsent={() => setStep(VERIFICATION)}
        />
        <SignupVerification alias={{ alias: toAlias(phoneNumber) ?? '', ...owner }} onSuccess={onLinked} />
        <ContactsPermission onContinue={() => setStep(SUCCESS)} />
        <SignupSuccess onContinue={finish} />
      </AnimatedFlow>
    </Screen>
  );
};
