import { type ComponentProps, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { YellowNotification } from '@/ui/feedback/Notification';
import { FormField } from '@/ui/form/FormField';
import { PickerRow } from '@/ui/form/PickerRow';
import { countryName, type TypedAddress } from './addressRules';
import { CountrySelectModal } from './CountrySelectModal';

const fields = [
  { name: 'place', label: 'streetHouseApartment', maxLength: 70 },
  { name: 'location', label: 'cityCounty', maxLength: 70 },
  { name: 'postalCode', label: 'postalCode', maxLength: 10 },
] as const;

interface Props {
  address: TypedAddress;
  onChange: (address: TypedAddress) => void;
  onSubmit: () => void;
  /** See `useMissing`. */
  at: (field: (typeof fields)[number]['name']) => Pick<ComponentProps<typeof FormField>, 'ref' | 'error'>;
}

export const AddressManualEntry = ({ address, onChange, onSubmit, at }: Props) => {
  const { t, language } = useTranslation();
  const [isPickerOpen, setPickerOpen] = useState(false);
  return (
    <>
      <PickerRow
        label={t('cardsView.ordering.address.manualForm.country')}
        value={countryName(address.country, language)}
        onPress={() => setPickerOpen(true)}
      />
      {fields.map(({ name, label, maxLength }) => (
        <FormField
          key={name}
          {...at(name)}
          label={t(`cardsView.ordering.address.manualForm.${label}`)}
          value={address[name]}
          onChange={(text) => onChange({ ...address, [name]: text })}
          maxLength={maxLength}
          onSubmit={onSubmit}
        />
      ))}
      <YellowNotification text={t('cardsView.ordering.address.manualDescription')} />
      <CountrySelectModal
        visible={isPickerOpen}
        closeModal={() => setPickerOpen(false)}
        selectedCountry={address.country}
        onSelect={(country) => onChange({ ...address, country })}
      />
    </>
  );
};
