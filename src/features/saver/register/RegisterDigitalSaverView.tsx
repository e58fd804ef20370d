// Opens a digital saver: its name, its account, and a preview. The overview of the new saver then has it signed.
import { useState } from 'react';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { BubbleAccountSelect } from '@/banking/accounts/BubbleAccountSelect';
import { openSaver } from '@/banking/deposits/depositActions';
import { toInputInitiateDeposit } from '@/banking/deposits/depositInputs';
import { useGetDepositList } from '@/banking/deposits/depositQueries';
import {
  type DepositList,
  type DepositProfile,
  DepositTypeCode,
  isClosed,
  isDepositType,
} from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsEurSelector, useProfileSelector } from '@/core/store/selectors';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { WithOffer } from '@/features/deposits/WithOffer';
import { hasRule } from '@/features/saver/rule/savingRule';
import { trackNew } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { NoRights } from '@/ui/feedback/NoRights';
import { QueryView } from '@/ui/feedback/QueryView';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { Screen } from '@/ui/layout/Screen';
import { type Choices, ConfirmationStep } from './ConfirmationStep';
import { DigitalSaverAddName } from './DigitalSaverAddName';

/**
 * The numbers follow the order of the children inside `AnimatedFlow`, which is given the step as a
 * bare number. Change both together.
 */
const Step = { ADD_NAME: 0, SELECT_ACCOUNT: 1, CONFIRMATION: 2 } as const;

/**
 * Owns the draft of the new saver, so that the name, the account and the choices outlast a move
 * between the steps. The path runs from the name, through the account if there is a choice, to the
 * confirmation, whose consent calls `create`.
 */
const Registration = () => {
  const [step, setStep] = useState<number>(Step.ADD_NAME);
  const [name, setName] = useState('');
  const [choices, setChoices] = useState<Choices>({});
  const [chosenAccount, setChosenAccount] = useState<BankAccount>();
  const { customerName } = useProfileSelector();
  const accounts = useAccountsEurSelector();
  const returnToDeposits = useReturnToDeposits();

  const createSaver = async (bank: Bank, account: BankAccount | undefined, deposit: DepositProfile) => {
    // Only a rule needs payment rights, as it takes money out of the account. An account without
    // them can still be linked to a saver that has no rule. Checking before `openSaver` means that
    // a refusal leaves nothing behind at the bank.
    if (account && hasRule(deposit.depositAgreement) && !allowsPayments(account.rights))
      return failure('refused', 'deposits.noRightToPay');
    const created = await openSaver(bank, toInputInitiateDeposit(account, deposit));
    if (!created.ok) {
      trackNew('signed unsuccessfully');
      return created;
    }
    // Reached only once the bank has created the saver; `created.data` is the id by which the
    // overview finds it.
    returnToDeposits({
      name: 'DigitalSaverOverview',
      params: { agreementId: created.data, shouldActivate: true },
    });
  };
  const { t } = useTranslation();
  const { run: create, isRunning } = useAction(createSaver, {
    name: t('digitalSaver.register.title'),
    fallbackMessage: 'recurringPaymentAgreementDetails.agreementCreationFailed',
  });

  // With one euro account or none there is nothing to choose, so the account step is left out on
  // the way forward and on the way back.
  const hasChoice = accounts.length > 1;
  // The first euro account stands in until the user picks one. A profile without any gets
  // undefined, and the confirmation then shows no linked account.
  const account = chosenAccount ?? accounts[0];

  const selectAccount = (selected: BankAccount) => {
    setChosenAccount(selected);
    setStep(Step.CONFIRMATION);
  };

  // From the confirmation this goes from 2 to 1 when there was a choice of account, and from 2
  // straight to 0 when there was not. From the account step it goes to 0.
  const stepBack = () =>
    setStep(step === Step.CONFIRMATION && hasChoice ? Step.SELECT_ACCOUNT : Step.ADD_NAME);

  // The first step passes no `onBack`, as there is no earlier step to return to. Going back is
  // disabled while the saver is being created.
  return (
    <Screen
      title={t('digitalSaver.overview.title')}
      details={customerName}
      onBack={step === Step.ADD_NAME ? undefined : stepBack}
      hasEntries={name !== '' || Object.keys(choices).length > 0}
      backDisabled={isRunning}
      scroll={false}
    >
      <AnimatedFlow currentStep={step}>
        <DigitalSaverAddName
          name={name}
          setName={setName}
          onSubmit={() => setStep(hasChoice ? Step.SELECT_ACCOUNT : Step.CONFIRMATION)}
        />
        <BubbleAccountSelect
          title={t('digitalSaver.register.selectAccount')}
          accounts={accounts}
          onSelected={selectAccount}
        />
        <ConfirmationStep
          {...{ name, setName, choices, setChoices }}
          account={account}
          isCreating={isRunning}
          onConclude={(deposit) => create(account, deposit)}
        />
      </AnimatedFlow>
    </Screen>
  );
};

/** Whoever has a saver is offered no other, and has come to save: it opens the one that they have. */
const OwnSaver = () => {
  const list = useGetDepositList();
  // Closed savers are passed over. If several are open, the first in the list is taken.
  const findSaver = ({ deposits }: DepositList) =>
    deposits.find((deposit) => isDepositType(deposit, DepositTypeCode.DIGITAL_SAVER) && !isClosed(deposit));
  return (
    <QueryView query={list}>
      {(loaded) => {
        const agreementId = findSaver(loaded)?.depositId;
        // Without an open saver the redirect leads to the tab alone, with no overview on top.
        const over = agreementId
          ? ({ name: 'DigitalSaverOverview', params: { agreementId } } as const)
          : undefined;
        return <Redirect to="moreTab" over={over} />;
      }}
    </QueryView>
  );
};

/** A link or an advertisement can open this screen for any profile. */
export const RegisterDigitalSaverView = () => {
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();
  if (canChange) {
    // Whoever may not change deposits never gets as far as the offer. `Registration` is passed as
    // a function, so its state comes into being only if `WithOffer` calls it.
    return (
      <WithOffer
        kind={DepositTypeCode.DIGITAL_SAVER}
        title={t('digitalSaver.overview.title')}
        instead={<OwnSaver />}
      >
        {() => <Registration />}
      </WithOffer>
    );
  }
  return (
    <Screen title={t('digitalSaver.overview.title')}>
      <NoRights title={t('digitalSaver.register.noRight')} />
    </Screen>
  );
};
