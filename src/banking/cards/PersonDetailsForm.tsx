import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PERSONAL_CODE_LENGTH } from '@/core/validation/personalCode';
import { useTranslation } from '@/i18n/useTranslation';
import { FormField } from '@/ui/form/FormField';
import { PersonalCodeField } from '@/ui/form/PersonalCodeField';
import type { Missing } from '@/ui/form/useMissing';
import { Sizing } from '@/ui/theme/sizing';
import { type CardHolder, identityCodeError, nameError } from './cardHolder';

const NAME_LENGTH = 255;

interface Props {
  holder: CardHolder;
  setHolder: (holder: CardHolder) => void;
  /** The form's, which includes what `missingInHolder` returns. */
  missing: Pick<Missing<keyof CardHolder>, 'at' | 'focus'>;
  /** What else is wrong with the personal code. */
  codeError?: string;
  /** The Enter key. */
  onSubmit?: () => void;
  /** By default a name takes only Estonian letters, spaces and hyphens. */
  acceptsAnyName?: boolean;
}

/** The name and personal code of a card's holder. */
export const PersonDetailsForm = ({
  holder,
  setHolder,
  missing,
  codeError,
  onSubmit,
  acceptsAnyName = false,
}: Props) => {
  const { t } = useTranslation();
  const [wasCodeLeft, setCodeLeft] = useState(false);
  const { identityCode } = holder;
  const isCodeChecked = identityCode.length === PERSONAL_CODE_LENGTH || (wasCodeLeft && identityCode !== '');
  const codeField = missing.at('identityCode');

  const nameField = (field: 'firstName' | 'lastName') => {
    const { ref, error } = missing.at(field);
    return {
      ref,
      value: holder[field],
      onChange: (text: string) => setHolder({ ...holder, [field]: text }),
      error: (!acceptsAnyName && nameError(holder[field], t)) || error,
      maxLength: NAME_LENGTH,
      onSubmit,
    };
  };

  // `onSubmit` would call the next field missing before anybody has come to it.
  const leaveFirstName = () => (holder.lastName ? onSubmit?.() : missing.focus('lastName'));

  return (
    <View style={styles.fields}>
      <FormField
        {...nameField('firstName')}
        label={t('ovCard.orderNew.form.firstNameLabel')}
        onSubmit={leaveFirstName}
      />
      <FormField {...nameField('lastName')} label={t('ovCard.orderNew.form.lastNameLabel')} />
      <PersonalCodeField
        {...codeField}
        label={t('ovCard.orderNew.form.personalCodeLabel')}
        value={identityCode}
        onChange={(code) => setHolder({ ...holder, identityCode: code })}
        onBlur={() => setCodeLeft(true)}
        onSubmit={onSubmit}
        error={isCodeChecked ? (codeError ?? identityCodeError(identityCode, t)) : codeField.error}
      />
    </View>
  );
};

const styles = StyleSheet.create({ fields: { gap: Sizing.spacer.small } });
