/*
 * Shows a deposit's name in a row that opens a prompt to add or change it, and provides the hook
 * that carries out the change. The row itself holds only whether the prompt is open; the name and
 * the disabled state come from the parent. A confirmed name passes from the prompt through `save`
 * to the parent's `onRename`. The hook checks the text first and then hands an edit of the
 * agreement to `useChangeDeposit`.
 */
import { useState } from 'react';
import { type DepositProfile, withAgreement } from '@/banking/deposits/depositRecords';
import { DepositNamePrompt, NameChangeOption } from '@/banking/deposits/NameChangeOption';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { track } from './track';
import { useChangeDeposit } from './useChangeDeposit';

interface Props {
  name: string;
  /** The prefix of the analytics actions. */
  subject: string;
  closeAction: string;
  disabled: boolean;
  /** Returns what `useAction` does. */
  onRename: (name: string) => unknown;
}

/** For a `useAction`. */
export const useRenameDeposit = () => {
  const change = useChangeDeposit();
  return async (bank: Bank, deposit: DepositProfile, depositName: string) => {
    // Refused here, before `change` is called, so such a name causes no request.
    if (stringContainsSpecialCharacters(depositName))
      return failure('refused', 'recurringPaymentAgreementDetails.specialCharacterError');
    // Taken from the deposit as it was before the edit; afterwards an added name and a changed one
    // would look alike.
    const hadName = deposit.depositAgreement.depositName !== '';
    return change(bank, deposit, {
      edit: (current) => withAgreement(current, { depositName }),
      successText: `depositDetails.${hadName ? 'nameChanged' : 'nameAdded'}`,
    });
  };
};

export const DepositNameRow = ({ name, subject, closeAction, disabled, onRename }: Props) => {
  const [isEditing, setEditing] = useState(false);
  const { t } = useTranslation();

  const edit = () => {
    track(`${subject} ${name ? 'Change' : 'Add'} name button clicked`);
    setEditing(true);
  };

  // A call without an argument counts as giving up and is tracked as such; only `true` closes
  // silently.
  const close = (isDone = false) => {
    if (!isDone) track(closeAction);
    setEditing(false);
  };

  const save = (newName: string) => {
    track(`${subject} ${name ? 'Change name Confirm' : 'Add name confirm'} button clicked`);
    return onRename(newName);
  };

  return (
    <>
      <NameChangeOption
        title={t('depositDetails.nameTitle')}
        name={name}
        disabled={disabled}
        onPress={edit}
      />
      <DepositNamePrompt
        visible={isEditing}
        depositName={name}
        loading={disabled}
        onConfirm={save}
        onClose={close}
      />
    </>
  );
};
