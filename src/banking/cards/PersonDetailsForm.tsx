import { StyleSheet, View } from 'react-native';
import { checkNameFormat } from '@/core/names';
import { useTranslation } from '@/i18n/useTranslation';
import { FormInput } from '@/ui/form/FormInput';
import { PersonalCodeField } from '@/ui/form/PersonalCodeField';
import { Sizing } from '@/ui/theme/sizing';
import { type CardHolder, isHolderComplete } from './orderSteps';

const NAME_LENGTH = 255;

interface Props {
  extraCardInfo: CardHolder;
  /** Receives the whole record with one field changed. */
  updateForm: (holder: CardHolder) => void;
  identityCodeError: boolean;
  /** The personal code field has lost the focus. */
  onBlur: () => void;
  /** Enter was pressed in a complete form. */
  onSubmit?: () => void;
  /** By default a name takes only Estonian letters, spaces and hyphens. */
  acceptsAnyName?: boolean;
}

/** The name and personal code of a card's holder. */
export const PersonDetailsForm = ({
  extraCardInfo: holder,
  updateForm,
  identityCodeError,
  onBlur,
  onSubmit,
  acceptsAnyName = false,
}: Props) => {
  const { t } = useTranslation();

  const submit = isHolderComplete(holder) ? onSubmit : undefined;
  const changeName = (field: 'firstName' | 'lastName') => (text: string) => {
    if (acceptsAnyName || text === '' || checkNameFormat(text)) updateForm({ ...holder, [field]: text });
  };

  return (
    <View style={styles.fields}>
      <FormInput
        label={t('ovCard.orderNew.form.firstNameLabel')}
        value={holder.firstName}
        onChange={changeName('firstName')}
        maxLength={NAME_LENGTH}
        onSubmit={submit}
      />
      <FormInput
        label={t('ovCard.orderNew.form.lastNameLabel')}
        value={holder.lastName}
        onChange={changeName('lastName')}
        maxLength={NAME_LENGTH}
        onSubmit={submit}
      />
      <PersonalCodeField
        label={t('ovCard.orderNew.form.personalCodeLabel')}
        value={holder.identityCode}
        onChange={(identityCode) => updateForm({ ...holder, identityCode })}
        onBlur={onBlur}
        onSubmit={submit}
        error={identityCodeError && t('ovCard.orderNew.form.personalCodeError')}
      />
    </View>
  );
};

const styles = StyleSheet.create({ fields: { gap: Sizing.spacer.small } });
