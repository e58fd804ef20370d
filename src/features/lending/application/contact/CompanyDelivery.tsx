// How a company receives a plastic card: by post, or at a bank office.
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddressRow } from '@/banking/address/AddressRow';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { emptyAddress } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { trackOrder } from '@/features/lending/analytics';
import { GetBankOfficesDocument } from '@/features/lending/application/application.generated';
import type { StepProps } from '@/features/lending/application/applicationState';
import { SectionHeader } from '@/features/lending/SectionHeader';
import { useTranslation } from '@/i18n/useTranslation';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { FoundCount } from '@/ui/feedback/FoundCount';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { QueryView } from '@/ui/feedback/QueryView';
import { ResultNotFound } from '@/ui/feedback/ResultNotFound';
import { PickerRow } from '@/ui/form/PickerRow';
import { RoundedChoiceSelector } from '@/ui/form/RoundedChoiceSelector';
import { SearchInput } from '@/ui/form/SearchInput';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { SelectableListItemRow } from '@/ui/lists/SelectableListItemRow';
import { Dialog } from '@/ui/modal/Dialog';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { type BankOffice, deliveryOffices, searchOffices } from './contactRules';

/**
 * Shared by the list and the picker row, so both report a choice in the same form. The picker
 * leaves out `offices` because it loads them itself. `selected` is undefined until an office has
 * been chosen.
 */
interface OfficeProps {
  offices: BankOffice[];
  selected?: BankOffice;
  onSelect: (office: BankOffice) => void;
}

/**
 * The parent supplies these two, and they are spread into the picker row: the ref gives the parent
 * a hold on the row, and the error is shown there.
 */
type Field = Pick<ComponentProps<typeof PickerRow>, 'ref' | 'error'>;

/**
 * Filters the offices as the user types. With a query of one character the whole list stays,
 * because `searchOffices` starts filtering at two; the count then shows the full number. When
 * nothing is found, the radio group gives way to a message that repeats the query.
 */
const OfficeList = ({ offices, selected, onSelect }: OfficeProps) => {
  const [query, setQuery] = useState('');
  // The function is passed, not called: React runs it once, on mount, and keeps its result.
  // Calling it here would build a new object at each render.
  const [field] = useState(utilizeFocusAndBlur);
  const { t } = useTranslation();
  // Derived at each render rather than stored, so it can't fall out of step with the query or the
  // offices. The search also covers `branchName`, which the row doesn't show, so an office may
  // match by a word that isn't visible in its title.
  const found = searchOffices(offices, query);
  return (
    <>
      <SearchInput
        inputRef={field}
        value={query}
        placeholder={t('statementView.search.inputPlaceholder')}
        handleInputChange={setQuery}
        handleFieldClick={noop}
        onDarkBackground={false}
      />
      {query && found.length > 0 ? <FoundCount count={found.length} /> : null}
      {found.length === 0 ? (
        <ResultNotFound result={query} />
      ) : (
        <View role="radiogroup" style={styles.offices}>
          {found.map((office) => (
            <SelectableListItemRow
              key={office.officeId}
              id={office}
              isSelected={office.officeId === selected?.officeId}
              onSelected={onSelect}
              title={
                <Text>
                  <Text variant="P16Bold">{office.city}</Text>
                  {`, ${office.officeName}, ${office.street}`}
                </Text>
              }
            />
          ))}
        </View>
      )}
    </>
  );
};

/**
 * Loads the offices and shows the chosen one in a row that opens the dialog. The choice itself
 * belongs to the parent; this component keeps just whether the dialog is open. An empty list
 * disables the row, so the user isn't led to a dialog with nothing to pick.
 */
const BankOfficeSelect = ({ selected, onSelect, field }: Omit<OfficeProps, 'offices'> & { field: Field }) => {
  const [isOpen, setOpen] = useState(false);
  const { t } = useTranslation();
  const query = useBankQuery(GetBankOfficesDocument, {
    // An absent list is passed on as it is, since `deliveryOffices` calls `filter` on its argument
    // and would throw on null. The sorting is done on the new array that `filter` returns, so the
    // response itself keeps its order.
    select: ({ getBankOffices }) => getBankOffices && deliveryOffices(getBankOffices),
    cache: true,
  });

  // Picking an office is also the confirmation: the parent gets the office and the dialog closes.
  // Closing the dialog in another way doesn't call this, so the earlier choice stays.
  const select = (office: BankOffice) => {
    onSelect(office);
    setOpen(false);
  };

  return (
    <QueryView query={query} skeleton={<BulletListLoader />}>
      {(offices) => (
        <>
          <PickerRow
            {...field}
            label={t('cardsView.ordering.deliveryMethod.byOfficeSelectTitle')}
            value={selected && `${selected.city}, ${selected.officeName}, ${selected.street}`}
            disabled={offices.length === 0}
            onPress={() => setOpen(true)}
          />
          <Dialog
            visible={isOpen}
            onClose={() => setOpen(false)}
            title={t('cardsView.ordering.bankOfficeModal.title')}
          >
            <OfficeList offices={offices} selected={selected} onSelect={select} />
          </Dialog>
        </>
      )}
    </QueryView>
  );
};

/**
 * A part of the step, not a step of its own: it reads and changes the application but gets no way
 * to continue. The check that an office has been chosen is left to the parent, which passes its
 * result in through `officeField`.
 */
interface Props extends Pick<StepProps, 'state' | 'update'> {
  officeField: Field;
}

/**
 * Shows the postal address or the office picker, depending on `state.isDeliveredByPost`. The
 * address is read from the profile and can't be edited here; `emptyAddress` stands in when the
 * profile has none, because the row is shown in either case.
 */
export const CompanyDelivery = ({ state, update, officeField }: Props) => {
  const { t } = useTranslation();
  const { customerPostalAddress } = useProfileSelector();
  const title = t('cardsView.ordering.deliveryMethod.title');

  // Passes on just the delivery method. An office picked earlier isn't cleared here when the user
  // switches to post, so code that reads `office` has to look at `isDeliveredByPost` as well. The
  // choice true is tracked as "Business credit card by post chosen".
  const choose = (isDeliveredByPost: boolean) => {
    trackOrder(`Business credit card ${isDeliveredByPost ? 'by post' : 'at the bank office'} chosen`);
    update({ isDeliveredByPost });
  };

  return (
    <>
      <SectionHeader title={title} />
      <RoundedChoiceSelector
        label={title}
        selected={state.isDeliveredByPost}
        onClick={choose}
        options={[
          { value: true, title: t('cardsView.ordering.deliveryMethod.byPost') },
          { value: false, title: t('cardsView.ordering.deliveryMethod.byOffice') },
        ]}
      />
      {state.isDeliveredByPost ? (
        <>
          <SectionHeader title={t('cardsView.ordering.operationAddress')} />
          <AddressRow address={customerPostalAddress ?? emptyAddress} />
          <InfoBanner text={t('cardsView.ordering.deliveryBusinessNotification')} />
        </>
      ) : (
        <BankOfficeSelect
          field={officeField}
          selected={state.office}
          onSelect={(office) => update({ office })}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  offices: { paddingHorizontal: Sizing.spacer.medium, marginTop: Sizing.spacer.small },
});
