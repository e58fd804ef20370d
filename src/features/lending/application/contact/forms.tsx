// The forms that replace the contact step while they are open.

import TrashIcon from 'lucide-react-native/icons/trash';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useIsCompany } from '@/core/store/selectors';
import { checkIdentityCode, PERSONAL_CODE_LENGTH } from '@/core/validation/personalCode';
import { compareObjects } from '@/core/values';
import type { CardUser, CreditCardOrderState } from '@/features/lending/application/applicationState';
import { formStyles } from '@/features/lending/fields';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useBack, useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FormField } from '@/ui/form/FormField';
import { PersonalCodeField } from '@/ui/form/PersonalCodeField';
import { useMissing } from '@/ui/form/useMissing';
import { Icon } from '@/ui/icons/Icon';
import { isContactName, isEmail } from './contactRules';

interface FormProps {
  title: string;
  confirm: Pick<ComponentProps<typeof PrimaryButton>, 'title' | 'incomplete' | 'handleClick'>;
  backTitle: string;
  onBack: () => void;
  hasEntries: boolean;
  /** Receives what Enter does in the last field. */
  children: (submit: () => void) => ReactNode;
}

const Form = ({ title, confirm, backTitle, onBack, hasEntries, children }: FormProps) => {
  const { goBack } = useBack();
  useBackStep({ onBack, hasEntries });
  return (
    <StepLayout
      title={title}
      footer={
        <>
          <PrimaryButton {...confirm} />
          <TransparentButton title={backTitle} handleClick={goBack} />
        </>
      }
    >
      <View style={formStyles.fields}>{children(confirm.handleClick)}</View>
    </StepLayout>
  );
};

export type Contact = Pick<CreditCardOrderState, 'contactPersonName' | 'email' | 'phone'>;

interface ContactProps {
  contact: Contact;
  onConfirm: (contact: Contact) => void;
  onBack: () => void;
}

export const PersonalInfoForm = ({ contact, onConfirm, onBack }: ContactProps) => {
  const isCompany = useIsCompany();
  const [name, setName] = useState(contact.contactPersonName);
  const [email, setEmail] = useState(contact.email);
  const [phone, setPhone] = useState(contact.phone);
  // The first field is checked from the start, the others once they have been left.
  const [isEmailChecked, setEmailChecked] = useState(!isCompany);
  const { t } = useTranslation();
  const isNameValid = !isCompany || isContactName(name);
  const missing = useMissing({
    name: !isNameValid && t('cardsView.ordering.nameValidationError'),
    email: !isEmail(email) && t('emailValidationError'),
    phone: !phone.trim(),
  });
  const emailField = missing.at('email');

  return (
    <Form
      title={t(isCompany ? 'cardsView.ordering.contactDataBusiness' : 'cardsView.ordering.contactData')}
      confirm={{
        title: t('confirmation.confirm.yes'),
        incomplete: missing.isIncomplete,
        handleClick: missing.guard(() =>
          onConfirm({ contactPersonName: name.trim(), email: email.trim(), phone: phone.trim() }),
        ),
      }}
      backTitle={t('cardsView.ordering.address.backButton')}
      onBack={onBack}
      hasEntries={name !== contact.contactPersonName || email !== contact.email || phone !== contact.phone}
    >
      {(submit) => (
        <>
          {isCompany ? (
            <FormField
              {...missing.at('name')}
              label={t('cardsView.ordering.contactName')}
              value={name}
              onChange={setName}
              error={!isNameValid && t('cardsView.ordering.nameValidationError')}
            />
          ) : null}
          <FormField
            {...emailField}
            label={t(isCompany ? 'cardsView.ordering.contactEmail' : 'cardsView.ordering.email')}
            keyboardType="email-address"
            value={email}
            onChange={setEmail}
            onFocus={() => setEmailChecked(false)}
            onBlur={() => setEmailChecked(true)}
            error={isEmailChecked && !isEmail(email) ? t('emailValidationError') : emailField.error}
          />
          <FormField
            {...missing.at('phone')}
            label={t(isCompany ? 'cardsView.ordering.contactPhone' : 'cardsView.ordering.phone')}
            keyboardType="phone-pad"
            value={phone}
            onChange={setPhone}
            onSubmit={submit}
          />
        </>
      )}
    </Form>
  );
};

const NAME_LENGTH = 255;

const noUser: CardUser = { name: '', lastName: '', personalCode: '' };

interface CardUserProps {
  /** The user being edited. Without one, the form adds a user. */
  user?: CardUser;
  /** The other users' personal codes: nobody gets two cards. */
  takenCodes: string[];
  onConfirm: (user: CardUser) => void;
  onDelete: () => void;
  onBack: () => void;
}

export const AddCardUserForm = ({ user, takenCodes, onConfirm, onDelete, onBack }: CardUserProps) => {
  const [name, setName] = useState(user?.name ?? '');
  const [lastName, setLastName] = useState(user?.lastName ?? '');
  const [personalCode, setPersonalCode] = useState(user?.personalCode ?? '');
  const [wasCodeLeft, setCodeLeft] = useState(false);
  const { t } = useTranslation();
  const mode = user ? 'Edit' : '';
  const codeError = takenCodes.includes(personalCode)
    ? t('cardsView.ordering.cardUserAlreadyListed')
    : !checkIdentityCode(personalCode) && t('cardsView.ordering.personalCodeNumberValidationError');
  const isCodeChecked = wasCodeLeft || personalCode.length === PERSONAL_CODE_LENGTH;
  const missing = useMissing({ name: !name.trim(), lastName: !lastName.trim(), personalCode: codeError });
  const codeField = missing.at('personalCode');

  return (
    <Form
      title={t(`cardsView.ordering.addCardUserTitle${mode}`)}
      confirm={{
        title: t(`cardsView.ordering.addCardUserSubmit${mode}`),
        incomplete: missing.isIncomplete,
        handleClick: missing.guard(() =>
          onConfirm({ name: name.trim(), lastName: lastName.trim(), personalCode }),
        ),
      }}
      backTitle={t('cardsView.ordering.addCardUserBackButton')}
      onBack={onBack}
      hasEntries={!compareObjects({ name, lastName, personalCode }, user ?? noUser)}
    >
      {(submit) => (
        <>
          <FormField
            {...missing.at('name')}
            label={t('cardsView.ordering.addCardUserName')}
            value={name}
            onChange={setName}
            maxLength={NAME_LENGTH}
          />
          <FormField
            {...missing.at('lastName')}
            label={t('cardsView.ordering.addCardUserLastName')}
            value={lastName}
            onChange={setLastName}
            maxLength={NAME_LENGTH}
          />
          <PersonalCodeField
            {...codeField}
            label={t('cardsView.ordering.addCardUserPersonalCode')}
            value={personalCode}
            onChange={setPersonalCode}
            onSubmit={submit}
            onBlur={() => setCodeLeft(true)}
            error={isCodeChecked ? codeError : codeField.error}
          />
          {user ? (
            <TransparentButton
              title={t('cardsView.ordering.addCardUserDelete')}
              icon={<Icon icon={TrashIcon} size={18} />}
              handleClick={onDelete}
            />
          ) : null}
        </>
      )}
    </Form>
  );
};
