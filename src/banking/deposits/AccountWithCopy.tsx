// The account that fills a deposit. A press copies its number.
import CopyIcon from 'lucide/dist/esm/icons/copy.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTheAccountSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { copyText } from '@/platform/clipboard';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { Icon } from '@/ui/icons/Icon';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { getDepositTypeForMatomo } from './depositDisplay';
import { type DepositProfile, DepositTypeCode, isDepositType } from './depositRecords';

export const AccountWithCopy = ({ title, deposit }: { title: string; deposit: DepositProfile }) => {
  // A deposit carries two account numbers, its own and that of the principal account. Which one is
  // shown and copied depends on the deposit's type.
  const { depositType, depositName, depositCurrency, depositAccountNumber, principalAccountNumber } =
    deposit.depositAgreement;
  // Looked up for a child deposit as well, where it goes unused, because a hook can't be called
  // conditionally.
  const linkedAccount = useTheAccountSelector(principalAccountNumber, depositCurrency);
  const { showToast } = useModalProvider();
  const { showTechnicalError } = useErrorMessages();
  const { t } = useTranslation();

  const isChild = isDepositType({ depositType }, DepositTypeCode.CHILD);
  // A child deposit is filled through its own account and shows its own name. Others are filled
  // through the principal account, whose name is null when the store doesn't list it.
  const [accountName, accountNumber] = isChild
    ? [depositName, depositAccountNumber]
    : [linkedAccount?.accountName ?? null, principalAccountNumber];

  // The event counts presses, not successful copies, as it is registered before the outcome is
  // known.
  const copyToClipboard = () => {
    registerMatomoEvent(
      'Deposits',
      `${getDepositTypeForMatomo(depositType)} Copy account number button clicked`,
    );
    // The toast waits for the clipboard, so it never confirms a copy that failed.
    copyText(accountNumber).then(
      () => void showToast(t('ovCard.topup.infoPane.copiedSuccessfully'), ToastStyle.INFO),
      () => showTechnicalError(),
    );
  };

  // The number is visible either way: below the name as a hint, or in place of a missing name. The
  // same number is copied in both cases.
  return (
    <ValueRow
      icon={WalletIcon}
      label={title}
      value={accountName || accountNumber}
      // In full-size digits, the number would break on the narrowest phone.
      valueVariant={accountName ? 'P14Bold' : 'P12Bold'}
      hint={accountName ? accountNumber : undefined}
      right={<Icon icon={CopyIcon} size={20} />}
      onPress={copyToClipboard}
    />
  );
};
