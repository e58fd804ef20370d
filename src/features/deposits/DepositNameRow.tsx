import { useState } from 'react';
import { NameChangeModalContent, NameChangeOption } from '@/banking/deposits/NameChangeOption';
import { failure } from '@/core/graphql/request';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { track } from './track';
import type { ChangeDeposit } from './useDeposit';

interface Props {
  name: string;
  /** The prefix of the analytics actions. */
  subject: string;
  closeAction: string;
  disabled: boolean;
  onRename: (name: string) => void;
}

export const renameDeposit = async (change: ChangeDeposit, oldName: string, depositName: string) =>
  stringContainsSpecialCharacters(depositName)
    ? failure('refused', 'recurringPaymentAgreementDetails.specialCharacterError')
    : change({ depositName }, oldName ? 'depositDetails.nameChanged' : 'depositDetails.nameAdded');

export const DepositNameRow = ({ name, subject, closeAction, disabled, onRename }: Props) => {
  const [isEditing, setEditing] = useState(false);
  const { t } = useTranslation();

  const edit = () => {
    track(`${subject} ${name ? 'Change' : 'Add'} name button clicked`);
    setEditing(true);
  };

  const close = () => {
    track(closeAction);
    setEditing(false);
  };

  const save = (newName: string) => {
    track(`${subject} ${name ? 'Change name Confirm' : 'Add name confirm'} button clicked`);
    setEditing(false);
    onRename(newName);
  };

  return (
    <>
      <NameChangeOption
        title={t('depositDetails.nameTitle')}
        name={name}
        disabled={disabled}
        onPress={edit}
      />
      {isEditing ? <NameChangeModalContent depositName={name} onSave={save} onClose={close} /> : null}
    </>
  );
};
