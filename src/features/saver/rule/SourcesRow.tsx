/*
 * Shows in one row the user's own euro accounts that feed a saver, found by matching the deposit's
 * valid links against the accounts in the store.
 */
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { ValueRow } from '@/ui/lists/ValueRow';
import { sourcesOf } from './savingRule';

/** Where the money comes from that a saver will collect. */
export const SourcesRow = ({ deposit }: { deposit: DepositProfile }) => {
  const own = useAccountsEurSelector();
  const { t } = useTranslation();
  // A linked card counts through its account. As `sourcesOf` filters the own accounts, one that is
  // linked both directly and through a card is named once.
  const names = sourcesOf(deposit, own).map(({ accountNumber, currency }) =>
    getAccountLabel(own, accountNumber, currency),
  );
  if (names.length === 0) return null;
  return (
    <ValueRow
      icon={WalletIcon}
      label={t(
        names.length > 1
          ? 'digitalSaver.collectionSettings.linkedAccountsTitle'
          : 'digitalSaver.register.linkedAccount',
      )}
      value={names.join(', ')}
    />
  );
};
