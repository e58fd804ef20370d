// The form of a new children's deposit.
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { type DepositOpeningOption, DepositTypeCode } from '@/banking/deposits/depositRecords';
import { LONGEST_DEPOSIT_NAME } from '@/banking/deposits/NameChangeOption';
import { useProfileSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { AccountSelector, useLinkedAccount } from '@/features/deposits/AccountSelector';
import { useShowPeriodInfoModal } from '@/features/deposits/agreement/DepositAgreementDetails';
import { InfoButton } from '@/features/deposits/InfoButton';
import { track } from '@/features/deposits/track';
import { WithOffer } from '@/features/deposits/WithOffer';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FormInput } from '@/ui/form/FormInput';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { benefitsOf, useInitiateChildDeposit } from './useInitiateChildDeposit';

/**
 * Each info button opens a dialog of its own, and only the one about interest is tracked.
 */
const Benefits = ({ option }: { option: DepositOpeningOption }) => {
  const { inform } = useDialogs();
  const { t } = useTranslation();
  // The hook that opens the deposit compares the results of this same function, so what the
  // customer sees here is exactly what is checked before the agreement is made. The bonus is false
  // when there is no positive starting capital, and its row is then left out.
  const { bonus, interest } = benefitsOf(option);

  const explainBonus = () =>
    inform({
      title: t('childDeposit.startingDepositInfoTitle'),
      body: t('childDeposit.startingDepositInfoDetails'),
    });

  const explainInterest = () => {
    track('New Children´s deposit interest rate notification clicked');
    inform({ title: t('childDeposit.interestDisclaimer') });
  };

  return (
    <Paper>
      {bonus ? (
        <ValueRow
          icon={GiftIcon}
          value={t('childDeposit.startingDeposit', { amount: bonus })}
          right={<InfoButton about={t('childDeposit.startingDepositInfoTitle')} onPress={explainBonus} />}
        />
      ) : null}
      <ValueRow
        icon={PercentIcon}
        value={t('childDeposit.interest', { interest })}
        right={<InfoButton about={t('deposits.createDeposit.interest')} onPress={explainInterest} />}
      />
    </Paper>
  );
};

/**
 * The form doesn't keep the offer itself. When the check before opening finds other terms,
 * onOptionChange passes the new offer up, and it comes back down as the option that Benefits
 * shows.
 */
interface FormProps {
  option: DepositOpeningOption;
  onOptionChange: (option: DepositOpeningOption) => void;
}

const Form = ({ option, onOptionChange }: FormProps) => {
  // Holds only what the user has picked. The account itself is derived by useLinkedAccount, and
  // since hasEntries looks at this number, an account that was filled in without a pick doesn't
  // raise the question about leaving.
  const [accountNumber, setAccountNumber] = useState<string>();
  const account = useLinkedAccount(accountNumber);
  const [name, setName] = useState('');
  const { customerName } = useProfileSelector();
  const showPeriodInfo = useShowPeriodInfoModal('New');
  const { t } = useTranslation();

  const { run, isRunning, isCreated } = useInitiateChildDeposit(option, onOptionChange);

  // An agreement that has been created already carries its account and name, and a retry only
  // activates it. Edits made then would be ignored, so the fields stay locked after a failed
  // activation, while the button stays usable for the retry.
  const isLocked = isRunning || isCreated;
  // The name field submits too, past the disabled state of the button, so a missing account has to
  // be caught here as well. The name is optional: one of spaces alone is passed on as empty.
  const submit = () => account && run(account, name.trim());

  // Going back is blocked while the request runs, because the agreement may be made at the bank in
  // the meantime.
  return (
    <Screen
      title={t('childDeposit.title')}
      details={customerName}
      backDisabled={isRunning}
      contentStyle={styles.content}
      footer={
        <PrimaryButton
          title={t('deposits.createDeposit.submit')}
          disabled={!account}
          loading={isRunning}
          handleClick={submit}
        />
      }
      hasEntries={Boolean(name || accountNumber)}
    >
      <FormInput
        label={t('childDeposit.period')}
        value={t('childDeposit.periodLabel')}
        editable={false}
        onChange={noop}
        suffix={<InfoButton about={t('childDeposit.period')} onPress={showPeriodInfo} />}
      />
      <AccountSelector
        label={t('childDeposit.childAccount')}
        account={account}
        disabled={isLocked}
        onSelect={setAccountNumber}
      />
      <FormInput
        label={t('deposits.createDeposit.shortName')}
        value={name}
        onChange={setName}
        onSubmit={submit}
        maxLength={LONGEST_DEPOSIT_NAME}
        editable={!isLocked}
        disabled={isLocked}
        automationId={AutomationIds.deposits.depositName}
      />
      <Benefits option={option} />
    </Screen>
  );
};

/**
 * WithOffer calls its child with an option in hand, so Form and its hooks never have to deal with
 * a missing offer. The setter it passes along is what lets the form replace an outdated one.
 */
export const ChildCreateDepositView = () => {
  const { t } = useTranslation();
  return (
    <WithOffer kind={DepositTypeCode.CHILD} title={t('childDeposit.title')}>
      {(option, setOption) => <Form option={option} onOptionChange={setOption} />}
    </WithOffer>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
