// Takes an address that the register doesn't have.
import { useState } from 'react';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { compareObjects } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { YellowNotification } from '@/ui/feedback/Notification';
import { useBack, useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FormField } from '@/ui/form/FormField';
import { PickerRow } from '@/ui/form/PickerRow';
import { useMissing } from '@/ui/form/useMissing';
import { completeAddress, countryName, emptyTypedAddress } from './addressRules';
import { CountrySelectModal } from './CountrySelectModal';
import { useAddressWarning } from './useAddressChangeConsent';

/**
 * Each `name` is at once a key of the typed address, a key of `missing` and the key of the row, so
 * the three have to stay in step. `as const` keeps the names and labels as literal types, which
 * lets them index the address and complete the translation keys.
 */
const fields = [
  { name: 'place', label: 'streetHouseApartment', maxLength: 70 },
  { name: 'location', label: 'cityCounty', maxLength: 70 },
  { name: 'postalCode', label: 'postalCode', maxLength: 10 },
] as const;

interface Props {
  title?: string;
  /**
   * Gets the completed address, not the raw entries.
   */
  onConfirm: (address: ProfileAddress) => void;
  loading: boolean;
  onBack: () => void;
}

/**
 * Keeps the entries in one object, which the fields and the country picker replace piece by piece.
 * Confirming checks them, completes them to a `ProfileAddress` and hands that to the caller, which
 * does the sending and reports it back through `loading`.
 */
export const AddressManualEntry = ({ title, onConfirm, loading, onBack }: Props) => {
  const { t, language } = useTranslation();
  const { goBack } = useBack();
  const warning = useAddressWarning();
  const [typed, setTyped] = useState(emptyTypedAddress);
  const [isPickerOpen, setPickerOpen] = useState(false);
  // Spaces alone count as missing: "  " trims to an empty text. The country isn't checked here,
  // since the form starts with one and the picker can only replace it.
  const missing = useMissing({
    place: !typed.place.trim(),
    location: !typed.location.trim(),
    postalCode: !typed.postalCode.trim(),
  });
  // Compares with the same constant that the form started from, so a changed country counts as an
  // entry just like typed text does.
  useBackStep({ onBack, hasEntries: !compareObjects(typed, emptyTypedAddress) });

  // Shared by the button and by the submit key of each field, so both go through the same check of
  // missing fields.
  const confirm = missing.guard(() => {
    // The language is needed because the address is completed with it. Without a result,
    // `onConfirm` isn't called.
    const address = completeAddress(typed, language);
    if (address) onConfirm(address);
  });

  return (
    <StepLayout
      title={title}
      footer={
        <>
          <PrimaryButton
            title={t('cardsView.ordering.address.confirmButton')}
            handleClick={confirm}
            incomplete={missing.isIncomplete}
            loading={loading}
          />
          <TransparentButton title={t('cardsView.ordering.address.backButton')} handleClick={goBack} />
        </>
      }
    >
      <PickerRow
        label={t('cardsView.ordering.address.manualForm.country')}
        value={countryName(typed.country, language)}
        onPress={() => setPickerOpen(true)}
      />
      {fields.map(({ name, label, maxLength }) => (
        <FormField
          key={name}
          {...missing.at(name)}
          label={t(`cardsView.ordering.address.manualForm.${label}`)}
          value={typed[name]}
          onChange={(text) => setTyped({ ...typed, [name]: text })}
          maxLength={maxLength}
          onSubmit={confirm}
        />
      ))}
      <YellowNotification text={warning.details} />
      <CountrySelectModal
        visible={isPickerOpen}
        closeModal={() => setPickerOpen(false)}
        selectedCountry={typed.country}
        onSelect={(country) => setTyped({ ...typed, country })}
      />
    </StepLayout>
  );
};
