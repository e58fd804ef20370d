// Step 3 of a new term deposit: the summary that gets signed. An agreement that exists already is concluded here too.

import {
  formatAccountString,
  getinterestFrequencyDescription,
  getProlongationDescription,
} from '@/banking/deposits/depositDisplay';
import { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { addMonths, formatDay } from '@/core/dates';
import { formatMoney, formatRate } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { formatCount } from '@/features/deposits/agreement/timeLeft';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Facts } from '@/ui/lists/Facts';
import { CreationStep } from './CreationStep';
import { getStartDates, type NewTermDeposit, toNewDepositProfile } from './termRules';
import { useInterest } from './useCalculateDepositInterest';
import { useConcludeAgreement } from './useConcludeAgreement';

/**
 * Each name is the last part of a translation key under depositDetails.agreementDetails, so
 * renaming one means renaming its text as well.
 */
type FactName =
  | 'amount'
  | 'periodInMonths'
  | 'interestPayout'
  | 'interest'
  | 'calculatedInterest'
  | 'startDate'
  | 'endDate'
  | 'account'
  | 'automaticExtension';

interface SummaryProps {
  /**
   * New and existing deposits arrive in the same shape, so the summary needs no second version.
   */
  deposit: DepositProfile;
  account: BankAccount;
  /** What a new deposit will earn. */
  interest?: string;
  onBack: () => void;
}

/**
 * Expects a complete deposit and its account: the two components below find them first, each in
 * its own order, and render this only when they have both.
 */
const Summary = ({ deposit, account, interest, onBack }: SummaryProps) => {
  // While this runs, the whole step is busy and the button shows it.
  const { run: conclude, isRunning } = useConcludeAgreement(deposit, account);
  const translation = useTranslation();
  const { t } = translation;

  const agreement = deposit.depositAgreement;
  const { depositAmount, lengthenPeriod } = agreement;
  // Two dates come back. The shown one appears in the summary and gives the end date: with a
  // period of 6 months, the end is 6 months after it. The sent one goes into concluding the
  // agreement. They are kept apart, so don't swap one for the other.
  const start = getStartDates(agreement, useToday());
  // Taking a FactName rather than any string lets the type checker catch a misspelt row.
  const label = (fact: FactName) => t(`depositDetails.agreementDetails.${fact}`);

  return (
    <CreationStep
      step={3}
      isNew={agreement.depositId === ''}
      onBack={onBack}
      isBusy={isRunning}
      primaryButton={
        <PrimaryButton
          title={t('deposits.createDeposit.submit')}
          loading={isRunning}
          handleClick={() => conclude(start.sent)}
        />
      }
    >
      <Facts
        rows={[
          [label('amount'), formatMoney(depositAmount)],
          [label('periodInMonths'), formatCount(lengthenPeriod, 'month', translation)],
          [
            label('interestPayout'),
            t(getinterestFrequencyDescription(agreement.interestPaymentFrequencyType)),
          ],
          [label('interest'), formatRate(agreement.interestRate)],
          [label('calculatedInterest'), formatMoney({ value: interest, currency: systemCurrency })],
          [label('startDate'), formatDay(start.shown)],
          [label('endDate'), formatDay(addMonths(start.shown, lengthenPeriod))],
          [label('account'), formatAccountString(account)],
          [label('automaticExtension'), t(getProlongationDescription(agreement.automaticProlongation))],
          [t('depositDetails.nameTitle'), agreement.depositName],
        ]}
      />
    </CreationStep>
  );
};

/**
 * The account comes first here, since its number is already among the terms. The interest is
 * obtained through a query of its own instead of being handed over by step 1, and it fills both
 * the deposit's record and the row of earnings.
 */
const NewSummary = ({ terms, onBack }: { terms: NewTermDeposit; onBack: () => void }) => {
  // The parameters carry only the number, so the account must still be among the profile's euro
  // accounts when this step renders.
  const account = useAccountsEurSelector().find(({ accountNumber }) => accountNumber === terms.accountNumber);
  // Without an account the hook gets undefined instead of the terms. It still has to be called, as
  // hooks can't be skipped from one render to the next.
  const query = useInterest(account && terms);
  const { t } = useTranslation();
  if (!account) return <Redirect to="moreTab" />;
  return (
    <WithRecord query={query} title={t('deposits.createDeposit.title')} start="moreTab">
      {(interest) => (
        <Summary
          {...{ account, onBack }}
          deposit={toNewDepositProfile(terms, interest)}
          interest={interest.interestAmount.value}
        />
      )}
    </WithRecord>
  );
};

/**
 * Works the other way round from NewSummary: the account's number stands in the agreement, so the
 * deposit has to be loaded before the account can be looked up. It passes no interest to the
 * summary.
 */
const ExistingSummary = ({ id, onBack }: { id: string; onBack: () => void }) => {
  const accounts = useAccountsEurSelector();
  const query = useGetDepositProfile(id);
  const { t } = useTranslation();
  return (
    <WithRecord query={query} title={t('deposits.createDeposit.title')} start="moreTab">
      {(deposit) => {
        // This function runs during rendering but only once there is a deposit, so no hook may be
        // called in it. That is why the accounts are read above.
        const { principalAccountNumber } = deposit.depositAgreement;
        const account = accounts.find(({ accountNumber }) => accountNumber === principalAccountNumber);
        // An agreement may name an account that isn't among the euro accounts here. The summary
        // can't do without one, so the user is led away.
        if (!account) return <Redirect to="moreTab" />;
        return <Summary {...{ deposit, account, onBack }} />;
      }}
    </WithRecord>
  );
};

/**
 * The route takes two shapes of parameters. Each has its own component because each needs
 * different hooks, which couldn't be called conditionally in one.
 */
export const CreateDepositInfoView = ({
  route: { params },
  navigation,
}: ScreenProps<'CreateDepositInfo'>) => {
  if (!params) return <Redirect to="moreTab" />;
  // The presence of the key decides, not its value, and it narrows the type for both branches.
  // Terms passed on from step 2 must therefore never contain an agreementId.
  if (!('agreementId' in params)) return <NewSummary terms={params} onBack={() => navigation.goBack()} />;
  return <ExistingSummary id={params.agreementId} onBack={() => navigation.goBack()} />;
};
