// Finds an address in the register.
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { noop } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useBack, useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { SearchInput } from '@/ui/form/SearchInput';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { AddressSearchResult } from './AddressSearchResult';

interface Props {
  title?: string;
  /**
   * Called after the keyboard has been told to close.
   */
  onSelected: (address: ProfileAddress) => void;
  /** Offered when nothing is found. */
  enterAddressManually?: () => void;
  onBack: () => void;
}

/**
 * Shorter texts aren't searched for: "Rü" shows no result part and sends no request, "Rüü" does.
 */
const MIN_QUERY_LENGTH = 3;

/**
 * Holds the typed text and leaves the request to `AddressSearchResult`, which is mounted only once
 * the text is long enough. Deleting back below the limit unmounts it, results included.
 */
export const AddressSearch = ({ title, onSelected, enterAddressManually, onBack }: Props) => {
  const { t } = useTranslation();
  const { goBack } = useBack();
  const [query, setQuery] = useState('');
  // The function itself is passed to `useState`, so it runs once and the same field handle lives
  // as long as the step.
  const [field] = useState(utilizeFocusAndBlur);
  useBackStep({ onBack });

  // As `field` never changes, this runs when the step opens and not at each keystroke: the event
  // is registered and the cursor is put in the field.
  useEffect(() => {
    registerMatomoEvent('Order new card', 'Search address field click');
    field.setFocus();
  }, [field]);

  // The search field took the focus on opening, so the keyboard would otherwise still be up when
  // the next view appears.
  const select = (address: ProfileAddress) => {
    Keyboard.dismiss();
    onSelected(address);
  };

  return (
    <StepLayout
      title={title}
      footer={<TransparentButton title={t('cardsView.ordering.address.backButton')} handleClick={goBack} />}
    >
      <SearchInput
        inputRef={field}
        value={query}
        placeholder={t('cardsView.ordering.address.contactAddress')}
        handleInputChange={setQuery}
        handleFieldClick={noop}
      />
      {query.length >= MIN_QUERY_LENGTH ? (
        <AddressSearchResult query={query} onSelected={select} enterAddressManually={enterAddressManually} />
      ) : null}
    </StepLayout>
  );
};
