// The forms that replace the contact step while they are open.

import TrashIcon from 'lucide/dist/esm/icons/trash.mjs';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { type CardHolder, emptyHolder, missingInHolder } from '@/banking/cards/cardHolder';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { useAuthenticatedUserProfileSelector, useIsCompany } from '@/core/store/selectors';
import { compareObjects } from '@/core/values';
import type { CreditCardOrderState } from '@/features/lending/application/applicationState';
import { formStyles } from '@/features/lending/fields';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useBack, useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FormField } from '@/ui/form/FormField';
import { useMissing } from '@/ui/form/useMissing';
import { Icon } from '@/ui/icons/Icon';
import { isContactName, isEmail } from './contactRules';

/**
 * What the two forms below have in common: a title, a confirm button, a way back and the fields.
 */
interface FormProps {
  title: string;
  /**
   * The same `handleClick` serves the button and Enter in the last field, so both pass through the
   * same check.
   */
  confirm: Pick<ComponentProps<typeof PrimaryButton>, 'title' | 'incomplete' | 'handleClick'>;
  backTitle: string;
  onBack: () => void;
  /**
   * Whether the fields differ from what the form opened with. It is registered together with
   * `onBack`, so the back step knows if there is anything to lose.
   */
  hasEntries: boolean;
  /** Receives what Enter does in the last field. */
  children: (submit: () => void) => ReactNode;
}

/**
 * The frame of a form. The back button calls `goBack` and not `onBack` itself: `onBack` is
 * registered as a back step, and the button takes that route so that `hasEntries` is taken into
 * account.
 */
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
  /** The number that the bank has. */
  knownPhone?: string | null;
  /**
   * Gets trimmed values, and just when the check has found nothing missing.
   */
  onConfirm: (contact: Contact) => void;
  onBack: () => void;
}

/**
 * Edits a draft: the parent's contact is unchanged until the user confirms, and going back drops
 * the draft. A private customer doesn't see the name field, but the name is still handed back with
 * the rest.
 */
export const PersonalInfoForm = ({ contact, knownPhone, onConfirm, onBack }: ContactProps) => {
  const isCompany = useIsCompany();
  // The prop is just the starting value of the draft, as with the two below. A contact that
  // changes while the form is open doesn't overwrite what the user has typed.
  const [name, setName] = useState(contact.contactPersonName);
  const [email, setEmail] = useState(contact.email);
  const [phone, setPhone] = useState(contact.phone);
  // The first field is checked from the start, the others once they have been left.
  const [isEmailChecked, setEmailChecked] = useState(!isCompany);
  const { t } = useTranslation();
  const nameAtBank = useAuthenticatedUserProfileSelector()?.customerName;
  // A company's contact name passes if it equals the name at the bank, even where the pattern
  // would refuse it. Otherwise it needs two parts: "Anna" fails, while "Anna-Liis" passes because
  // a hyphen joins two parts. For a private customer the check is switched off, since an error in
  // a hidden field could never be corrected.
  const isNameValid = !isCompany || name === nameAtBank || isContactName(name);
  // The phone has no text of its own: a blank one gives true, which marks the form incomplete
  // without a message from here. The format of the number isn't checked.
  const missing = useMissing({
    name: !isNameValid && t('cardsView.ordering.nameValidationError'),
    email: !isEmail(email) && t('emailValidationError'),
    phone: !phone.trim(),
  });
  // Kept in a variable because it is used twice: spread into the field, and as the fallback for
  // its error. The field's own `error` comes after the spread and so wins. An invalid email is
  // reported once the field has been left, and not while it is being typed unless `missing`
  // already reports it.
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
            isReplaceable={phone === knownPhone}
            value={phone}
            onChange={setPhone}
            onSubmit={submit}
          />
        </>
      )}
    </Form>
  );
};

interface CardUserProps {
  /** The user being edited. Without one, the form adds a user. */
  user?: CardHolder;
  /** The other users' personal codes: nobody gets two cards. */
  takenCodes: string[];
  /**
   * Gets the whole holder, both for a new user and for an edited one; the parent has to know which
   * of the two it is.
   */
  onConfirm: (user: CardHolder) => void;
  /**
   * Needed in both modes by type, but the button that calls it is shown just when a user is being
   * edited.
   */
  onDelete: () => void;
  onBack: () => void;
}

/**
 * Adds a card user or edits one, depending on whether `user` is given. The details are a draft
 * until confirmed, and `hasEntries` compares that draft with its starting point, so typing
 * something and restoring it counts as no change.
 */
export const AddCardUserForm = ({ user, takenCodes, onConfirm, onDelete, onBack }: CardUserProps) => {
  const [holder, setHolder] = useState(user ?? emptyHolder);
  const { t } = useTranslation();
  // Ends the translation keys: editing reads `addCardUserTitleEdit`, adding reads
  // `addCardUserTitle`. Both variants of the title and of the submit text must exist.
  const mode = user ? 'Edit' : '';
  // An exact comparison. The edited user's own code must not be among `takenCodes`, or the form
  // would refuse to save that user unchanged.
  const isListed = takenCodes.includes(holder.identityCode);
  const codeError = isListed ? t('cardsView.ordering.cardUserAlreadyListed') : undefined;
  const reasons = missingInHolder(holder, t, { acceptsAnyName: true });
  // A code that is already listed comes before other complaints about it. `identityCode` has to
  // follow the spread, or the general reason would overwrite the duplicate error.
  const missing = useMissing({ ...reasons, identityCode: codeError ?? reasons.identityCode });

  return (
    <Form
      title={t(`cardsView.ordering.addCardUserTitle${mode}`)}
      confirm={{
        title: t(`cardsView.ordering.addCardUserSubmit${mode}`),
        incomplete: missing.isIncomplete,
        handleClick: missing.guard(() => onConfirm(holder)),
      }}
      backTitle={t('cardsView.ordering.addCardUserBackButton')}
      onBack={onBack}
      hasEntries={!compareObjects(holder, user ?? emptyHolder)}
    >
      {(submit) => (
        <>
          <PersonDetailsForm
            holder={holder}
            setHolder={setHolder}
            missing={missing}
            codeError={codeError}
            onSubmit={submit}
            acceptsAnyName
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
