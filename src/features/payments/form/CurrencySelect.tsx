/*
 * Shows a currency as a button and lets the user pick another from a list. The options are built
 * anew at each render from the supported currencies and the customer's accounts, so they follow a
 * change of either. Pressing the button logs the event, hides the keyboard and opens the list. A
 * choice leaves through onSelect, and the new currency appears when the parent passes it back as
 * value.
 */
import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { fundsOf } from '@/banking/accounts/accountSelection';
import { formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { manifest } from '@/platform/manifest';
import { Pressable } from '@/ui/buttons/Pressable';
import { Select } from '@/ui/form/Select';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props {
  value: string;
  /** The payer's account, whose balance is shown beside its currency. */
  accountNumberWithBalance: string;
  /**
   * Gets the option's id as a string, which is the currency's code.
   */
  onSelect: (currency: string) => void;
}

/** The amount's currency, which opens the list of the others. */
export const CurrencySelect = ({ value, accountNumberWithBalance, onSelect }: Props) => {
  const accounts = useAccountsSelector();
  const { t, translateMessage } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // Undefined when no account has this number. The options then show no balance at all.
  const payer = accounts.find(({ accountNumber }) => accountNumber === accountNumberWithBalance);
  // Decides whether USD stays in the list; one account in dollars is enough, whether or not it is
  // the payer.
  const hasDollars = accounts.some(({ currency }) => currency === 'USD');

  // For a payer in EUR, the EUR row carries the formatted funds and the rest have empty details.
  // Filtering first means that a hidden currency is not translated or compared.
  const options = manifest.extra.supportedCurrencies
    .filter((code) => code !== 'USD' || hasDollars)
    .map((code) => ({
      id: code,
      title: translateMessage(`currencies.${code}`),
      details: payer?.currency === code ? formatMoney(fundsOf(payer)) : '',
    }));

  const open = () => {
    // Logs the currency held before the choice.
    registerMatomoEvent('New payment', 'Currency select click', value);
    Keyboard.dismiss();
    setOpen(true);
  };

  return (
    <>
      <Pressable
        role="button"
        onPress={open}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        {...testID('currency-dropdown-btn')}
      >
        <Text variant="P16Bold" tone="interactive" {...testID('selected-currency')}>
          {value}
        </Text>
        <Icon icon={ChevronDownIcon} size={20} tone="interactive" />
      </Pressable>
      <Select
        title={t('accountDetailsView.currency')}
        visible={isOpen}
        options={options}
        selectedId={value}
        onSelect={({ id }) => onSelect(String(id))}
        onClosed={() => setOpen(false)}
      />
    </>
  );
};

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MIN_TOUCH_SIZE,
    paddingLeft: Sizing.spacer.small,
  },
  pressed: { opacity: 0.5 },
});
