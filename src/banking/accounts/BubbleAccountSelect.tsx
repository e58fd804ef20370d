/*
 * Shows accounts as a grid of bubbles and hands the pressed one to the caller. Accounts in other
 * currencies are filtered out before the grid gets them. That is also why the account number alone
 * can serve as key: with all currencies, one number could appear twice.
 */
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { BankAccount } from '@/core/store/profileRecords';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { StepLayout } from '@/ui/flow/StepLayout';
import { BubbleGrid } from '@/ui/shapes/BubbleGrid';
import { Text } from '@/ui/text/Text';
import { fundsOf } from './accountSelection';

/**
 * The number is cut to its first and last four characters: EE111000 becomes "EE11 … 1000". Without
 * a name, this is all that identifies the account.
 */
const AccountBubble = ({ account }: { account: BankAccount }) => {
  const { accountName, accountNumber } = account;
  const { t } = useTranslation();
  return (
    <>
      {accountName ? (
        <Text numberOfLines={2} variant="P16Bold" align="center">
          {accountName}
        </Text>
      ) : null}
      <Text variant="L11" tone="secondary" {...testID(AutomationIds.orderDebit.accountNumber)}>
        {`${accountNumber.slice(0, 4)} … ${accountNumber.slice(-4)}`}
      </Text>
      <Text variant="P14" align="center">
        {formatMoney(fundsOf(account)) || t('statementView.noAmount')}
      </Text>
    </>
  );
};

interface Props {
  title: string;
  /** Only those in the system currency are offered. */
  accounts: readonly BankAccount[];
  /**
   * Gets the whole account record, with the number uncut.
   */
  onSelected: (account: BankAccount) => void;
}

/** A whole step that asks for one account. */
export const BubbleAccountSelect = ({ title, accounts, onSelected }: Props) => (
  <StepLayout title={title}>
    <BubbleGrid
      items={accounts.filter(({ currency }) => currency === systemCurrency)}
      keyOf={({ accountNumber }) => accountNumber}
      renderItem={(account) => <AccountBubble account={account} />}
      onSelect={onSelected}
    />
  </StepLayout>
);
