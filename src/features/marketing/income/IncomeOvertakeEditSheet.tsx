// Amends the application's account, start date and contact details.
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { useState } from 'react';
import { SelectAccount } from '@/banking/accounts/SelectAccount';
import { withoutBlanks } from '@/core/oneLine';
import { useAccountsSelector } from '@/core/store/selectors';
import { validateEmail, validatePhoneNumber } from '@/core/validation/validation';
import { compareObjects } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { DateInput } from '@/ui/calendar/DateInput';
import { DateSelector } from '@/ui/calendar/DateSelector';
import { FormField } from '@/ui/form/FormField';
import { Dialog } from '@/ui/modal/Dialog';
import { ModalFooter } from '@/ui/modal/ModalFooter';
import { type Application, type Contacts, track } from './application';
import { SheetStep } from './SheetStep';
import { useCheckedField } from './useCheckedField';

const texts = 'incomeOvertake.sheet.application';

interface Props {
  /** The values when the user last confirmed them. */
  initial: Application;
  application: Application;
  contacts: Contacts;
  /** The number that the bank has. */
  knownPhone: string | null | undefined;
  /** An account or a date takes effect at once. */
  onChange: (changes: Partial<Application>) => void;
  onContactsChange: (contacts: Contacts) => void;
  onConfirm: (contacts: Contacts) => void;
  /**
   * Rolls back to the last confirmed values, whereas `onLeave` just leaves and is called when
   * nothing differs from them.
   */
  onDiscard: () => void;
  onLeave: () => void;
}

/**
 * The form holds two kinds of values. The account and the date go straight into the application,
 * and giving up must undo them; the contact details stay apart as typed until `onConfirm` hands
 * them over.
 */
export const IncomeOvertakeEditSheet = (props: Props) => {
  const { initial, application, contacts, onChange, onContactsChange, onLeave } = props;
  // If no account has the application's number, the account selector is left out.
  const account = useAccountsSelector().find(({ accountNumber }) => accountNumber === application.iban);
  // One state for both dialogs, so that they can't be open together.
  const [dialog, setDialog] = useState<'date' | 'discard'>();
  // The bank may know no address, and the application needs none.
  const isEmailLeftEmpty = contacts.email === '' && initial.email === '';
  // An empty address passes only if it was empty at the last confirmation. Clearing an address
  // that was there goes through `validateEmail` like any other text.
  const email = useCheckedField(isEmailLeftEmpty || Boolean(validateEmail(contacts.email)));
  const phone = useCheckedField(Boolean(validatePhoneNumber(contacts.phone)));
  const { t } = useTranslation();

  // The typed contacts are laid over the application's own before comparing. This is a comparison
  // of values and not a record of edits: a date changed from the 1st to the 5th and back to the
  // 1st counts as unchanged.
  const isChanged = !compareObjects({ ...application, ...contacts }, initial);

  const closeDialog = () => setDialog(undefined);

  // Called by the button, by submitting either text field and by the leaving dialog. The dialog is
  // closed first, so that a failed check leaves the user at the fields with their errors.
  const confirm = () => {
    track('Confirm changes button clicked');
    closeDialog();
    // The array runs both checks before `every` looks at the results. Joined with `&&`, a wrong
    // e-mail address would keep the phone number from being checked at all.
    if ([email.check(), phone.check()].every(Boolean)) props.onConfirm(contacts);
  };

  // Asks before leaving if something differs. In that dialog, confirming saves through the same
  // checks as the button, and declining discards the changes.
  const back = () => {
    if (isChanged) setDialog('discard');
    else onLeave();
  };

  // Errors disable the button, but submitting from a field doesn't pass through it, which is why
  // `confirm` checks again.
  const action = {
    title: t(`${texts}.confirm`),
    disabled: !isChanged || email.hasError || phone.hasError,
    handleClick: confirm,
  };
  const dateLabel = t(`${texts}.edit.dateInput`);

  return (
    <SheetStep title={t(`${texts}.editTitle`)} action={action} onBack={back} hasEntries={isChanged}>
      {account ? (
        <SelectAccount
          label={t(`${texts}.edit.ibanInput`)}
          selectedAccount={account}
          setAccount={({ accountNumber }) => onChange({ iban: accountNumber })}
          eurAccountsOnly
        />
      ) : null}
      <DateInput
        label={dateLabel}
        value={application.date}
        onChange={(date) => onChange({ date })}
        onPress={() => setDialog('date')}
      />
      <FormField
        label={t(`${texts}.edit.emailInput`)}
        value={contacts.email}
        keyboardType="email-address"
        error={email.hasError && t('emailValidationError')}
        onChange={(text) => onContactsChange({ ...contacts, email: text })}
        onBlur={email.check}
        onSubmit={confirm}
      />
      <FormField
        label={t(`${texts}.edit.phoneInput`)}
        value={contacts.phone}
        keyboardType="phone-pad"
        error={phone.hasError && t('phoneValidationError')}
        tidy={withoutBlanks}
        isReplaceable={contacts.phone === props.knownPhone}
        onChange={(text) => onContactsChange({ ...contacts, phone: text })}
        onBlur={phone.check}
        onSubmit={confirm}
      />

      <Dialog visible={dialog === 'date'} onClose={closeDialog} title={dateLabel}>
        <DateSelector
          value={application.date}
          onChange={(date) => onChange({ date })}
          onClose={closeDialog}
        />
      </Dialog>
      <Dialog
        visible={dialog === 'discard'}
        onClose={closeDialog}
        title={t('leavingConfirmation')}
        icon={TriangleAlertIcon}
      >
        <ModalFooter onConfirm={confirm} onDecline={props.onDiscard} />
      </Dialog>
    </SheetStep>
  );
};
