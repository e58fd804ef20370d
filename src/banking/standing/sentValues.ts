// An amount or an account as the bank has sent it, with `base` for what is missing. Some banks write "" for null.
import type { AccountReference } from '@/banking/accounts/accountSelection';
import type { Amount } from '@/core/money/amount';

type Sent<Value> = { [Name in keyof Value]?: string | null } | null | undefined;

export const toAmount = (sent: Sent<Amount>, base: Amount): Amount => ({
  value: sent?.value || base.value,
  currency: sent?.currency || base.currency,
});

export const toAccount = (sent: Sent<AccountReference>, base: AccountReference): AccountReference => ({
  accountNumber: sent?.accountNumber || base.accountNumber,
  currency: sent?.currency || base.currency,
});
