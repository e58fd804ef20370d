/*
 * Renders two bold lines: the agreed text just as the caller worded it, and the payer's account
 * after a translated label.
 */
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import type { AccountReference } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';

interface Props {
  agreed: string;
  payer: AccountReference;
}

/** Stands above the terms and conditions, which cover the form. */
export const AgreedInShort = ({ agreed, payer }: Props) => {
  const { t } = useTranslation();
  // The account is looked up by number and currency together, among the accounts in the store.
  const account = getAccountLabel(useAccountsSelector(), payer.accountNumber, payer.currency);
  return (
    <>
      <Text variant="P14Bold">{agreed}</Text>
      <Text variant="P14Bold">{`${t('recurringPaymentAgreementDetails.remitterAccount')}: ${account}`}</Text>
    </>
  );
};
