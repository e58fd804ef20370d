// The fields of the offer form.
import { useState } from 'react';
import { getAccount } from '@/banking/accounts/accountSelection';
import { CreditCardType } from '@/banking/offers/offerRecords';
import { formatMoney, rangeValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCardOffer } from '@/core/store/ccOffer';
import { useAccountsSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { trackOrder } from '@/features/lending/analytics';
import { ChoiceDialog } from '@/features/lending/ChoiceDialog';
import { CreditLimitField } from '@/features/lending/fields';
import { RepaymentPicker } from '@/features/lending/RepaymentPicker';
import { useTranslation } from '@/i18n/useTranslation';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';
import type { Missing } from '@/ui/form/useMissing';
import { SelectableListItemRow } from '@/ui/lists/SelectableListItemRow';
import { limitOf, limitRangeOf, type OfferAccount, type OfferEntries } from './offerForm';

/**
 * What the rows of the form share. The entries belong to the caller: a row reads them, reports
 * only the fields that it changes through update, and keeps no state but whether its own dialog is
 * open.
 */
interface RowProps {
  offer: CreditCardOffer;
  entries: OfferEntries;
  update: (changes: Partial<OfferEntries>) => void;
  missing: Missing<'limit' | 'repayment' | 'account'>;
}

/**
 * The keys are the values of CreditCardType, and CardTypeRow lists all values of that type, so a
 * new card type needs its title here.
 */
export const cardTypeTitles = {
  VIRTUAL_CREDIT_CARD: 'additionalCreditCard.virtualCard',
  PLASTIC_CREDIT_CARD: 'additionalCreditCard.plasticCard',
} as const;

export const CardTypeRow = ({ entries, update }: RowProps) => {
  const [isOpen, setOpen] = useState(false);
  const { t } = useTranslation();
  const title = t('cardsView.ordering.cardTypeChoiceTitle');

  // Serves opening, confirming and dismissing alike, since each of them flips the state once. A
  // second call for the same press would open the dialog again.
  const toggle = (action: string) => {
    trackOrder(action);
    setOpen(!isOpen);
  };

  // The only place where the type reaches the entries. Dismissing the dialog goes through toggle
  // alone and leaves the earlier type.
  const confirm = (cardType: CreditCardType) => {
    toggle('Confirm card type button clicked');
    update({ cardType });
  };

  return (
    <>
      <PickerRow
        label={title}
        value={t(cardTypeTitles[entries.cardType])}
        onPress={() => toggle('Confirm new card type clicked')}
      />
      <ChoiceDialog
        visible={isOpen}
        title={title}
        selected={entries.cardType}
        onConfirm={confirm}
        onDismiss={() => toggle('Close card type modal clicked')}
      >
        {(choice, choose) =>
          Object.values(CreditCardType).map((type) => (
            <SelectableListItemRow
              key={type}
              id={type}
              title={t(cardTypeTitles[type])}
              isSelected={type === choice}
              onSelected={choose}
            />
          ))
        }
      </ChoiceDialog>
    </>
  );
};

export const LimitRow = ({ offer, entries, update, missing }: RowProps) => {
  const { t } = useTranslation();
  const field = missing.at('limit');
  const range = limitRangeOf(offer);
  // Undefined when the text can't be sent. With an offer of 500 to 5000, '499', '5001' and
  // '600abc' all give the out-of-range error below, while an empty field shows the error from
  // missing instead.
  const limit = limitOf(offer, entries.limit);

  if (range.isFixed) {
    // For a fixed range limitOf ignores what was typed and gives the selected limit, or the
    // offered one if none is selected, so the row is only for reading.
    const value = formatMoney({ value: limit ?? '', currency: systemCurrency });
    return <PickerRow label={t('creditCardOffer.creditLimit')} value={value} disabled onPress={noop} />;
  }
  return (
    <CreditLimitField
      {...field}
      range={range}
      value={entries.limit}
      onChange={(text) => update({ limit: text })}
      error={
        entries.limit !== '' && !limit
          ? t(
              'cardsView.activation.limits.limitOutOfRange',
              rangeValues(range.min, range.max, systemCurrency),
            )
          : field.error
      }
    />
  );
};

/**
 * The method and its amount come from the picker together and go into one update, so the entries
 * don't hold a new method beside the amount of the old one.
 */
export const RepaymentRow = ({ entries, update, missing }: RowProps) => (
  <RepaymentPicker
    {...missing.at('repayment')}
    label={useTranslation().t('cardsView.ordering.repaymentChoiceTitle')}
    method={entries.repaymentMethod}
    amount={entries.monthlyAmount}
    onOpen={() => trackOrder('Confirm new repayment type clicked')}
    onChange={(repaymentMethod, monthlyAmount) => update({ repaymentMethod, monthlyAmount })}
  />
);

/**
 * Account and currency together, as in '1' + 'EUR' = '1EUR', so that one account offered in two
 * currencies gives two options. The options and selectedId must both use it, or the selected row
 * isn't found.
 */
const idOf = ({ account, currency }: OfferAccount) => account + currency;

export const AccountRow = ({ offer: { accounts = [] }, entries: { account }, update, missing }: RowProps) => {
  const profileAccounts = useAccountsSelector();
  const [isOpen, setOpen] = useState(false);
  const { t } = useTranslation();

  // The name and balance are taken from the profile's account with the same IBAN and currency. It
  // may not be found, so the callers have to do without it.
  const ownAccount = ({ iban, currency }: OfferAccount) =>
    getAccount(profileAccounts, { accountNumber: iban, currency }, undefined);

  // Without a name the IBAN becomes the value of the row, and the details are left out so that it
  // isn't shown twice.
  const name = account && ownAccount(account)?.accountName;
  // The offered account travels whole in data, so onSelect can put it into the entries without
  // looking it up by id.
  const options = accounts.map((offered) => ({
    id: idOf(offered),
    title: offered.iban,
    subTitle: ownAccount(offered)?.accountName ?? '',
    details: formatMoney(ownAccount(offered)?.balance),
    data: offered,
  }));

  return (
    <>
      <PickerRow
        {...missing.at('account')}
        label={t('creditCardOffer.linkedAccount')}
        value={name || account?.iban}
        details={name ? account?.iban : undefined}
        disabled={accounts.length < 2}
        onPress={() => setOpen(true)}
      />
      <Select
        title={t('overview.accountSelect')}
        options={options}
        selectedId={account && idOf(account)}
        visible={isOpen}
        onSelect={({ data }) => update({ account: data })}
        onClosed={() => setOpen(false)}
      />
    </>
  );
};
