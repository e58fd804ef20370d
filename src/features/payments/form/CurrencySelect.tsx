import { formatMoney } from '@/core/money/amount';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { manifest } from '@/platform/manifest';
import { Select } from '@/ui/form/Select';

interface Props {
  visible: boolean;
  value: string;
  /** The payer's account, whose balance is shown beside its currency. */
  accountNumberWithBalance: string;
  onSelect: (currency: string) => void;
  onClosed: () => void;
}

export const CurrencySelect = ({ visible, value, accountNumberWithBalance, onSelect, onClosed }: Props) => {
  const accounts = useAccountsSelector();
  const { t, translateMessage } = useTranslation();
  const payer = accounts.find(({ accountNumber }) => accountNumber === accountNumberWithBalance);
  const hasDollars = accounts.some(({ currency }) => currency === 'USD');

  const options = manifest.extra.supportedCurrencies
    .filter((code) => code !== 'USD' || hasDollars)
    .map((code) => ({
      id: code,
      title: translateMessage(`currencies.${code}`),
      details:
        payer?.currency === code
          ? formatMoney({ value: payer.usable.value || payer.balance.value, currency: code })
          : '',
    }));

  return (
    <Select
      title={t('accountDetailsView.currency')}
      visible={visible}
      options={options}
      selectedId={value}
      onSelect={({ id }) => onSelect(String(id))}
      onClosed={onClosed}
    />
  );
};
