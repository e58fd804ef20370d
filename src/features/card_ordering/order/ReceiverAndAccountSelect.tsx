// The step that asks whom a debit card is for, and which account it draws on.
import { useState } from 'react';
import { SelectAccount } from '@/banking/accounts/SelectAccount';
import { type CardHolder, initialExtraCardInfo, isHolderComplete } from '@/banking/cards/orderSteps';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { useAbortOnChange } from '@/core/graphql/useAbortOnChange';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import { checkIdentityCode, PERSONAL_CODE_LENGTH } from '@/core/validation/personalCode';
import {
  accountHolder,
  canChooseReceiver,
  type Orderer,
  otherReceiverKey,
  resolveHolder,
} from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FieldError } from '@/ui/form/FieldError';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';
import type { DebitOrder } from './debitOrderRules';

interface SelectReceiverProps {
  orderer: Orderer;
  isForOther: boolean;
  onSelect: (isForOther: boolean) => void;
}

const SelectReceiver = ({ orderer, isForOther, onSelect }: SelectReceiverProps) => {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const label = t('cardsView.ordering.confirmation.confirmButton');
  const titleOf = (isOther: boolean) => t(isOther ? otherReceiverKey(orderer) : 'ovCard.orderNew.toYourself');
  return (
    <>
      <PickerRow
        label={label}
        value={titleOf(isForOther)}
        disabled={!canChooseReceiver(orderer)}
        onPress={() => setOpen(true)}
      />
      <Select
        visible={isOpen}
        title={label}
        options={[false, true].map((id) => ({ id, title: titleOf(id) }))}
        selectedId={isForOther}
        onSelect={({ id }) => onSelect(id === true)}
        onClosed={() => setOpen(false)}
      />
    </>
  );
};

interface Props {
  orderer: Orderer;
  loading: boolean;
  /** The signal aborts when the user changes the entries or leaves the step. */
  onConfirm: (entries: Pick<DebitOrder, 'holder' | 'account'>, signal?: AbortSignal) => void;
}

export const ReceiverAndAccountSelect = ({ orderer, loading, onConfirm }: Props) => {
  const { t } = useTranslation();
  const { eurAccounts, user } = orderer;
  const currentNumber = useCurrentAccountsSelector()?.accountNumber;
  const [account, setAccount] = useState(
    eurAccounts.find(({ accountNumber }) => accountNumber === currentNumber) ?? eurAccounts[0],
  );
  const [isForOther, setForOther] = useState(false);
  const [holder, setHolder] = useState(user);
  const [hasCodeError, setCodeError] = useState(false);
  const getSignal = useAbortOnChange(
    JSON.stringify([resolveHolder(holder, orderer), account?.accountNumber]),
  );

  const isRepresented = orderer.kind === 'represented';

  const checkCode = (code: string) => {
    const isValid = checkIdentityCode(code);
    setCodeError(!isValid);
    return isValid;
  };

  const selectReceiver = (isOther: boolean) => {
    const other = isRepresented ? accountHolder(orderer) : initialExtraCardInfo;
    setForOther(isOther);
    setHolder(isOther ? other : user);
    setCodeError(false);
  };

  const editHolder = (edited: CardHolder) => {
    setHolder(edited);
    if (edited.identityCode.length === PERSONAL_CODE_LENGTH) checkCode(edited.identityCode);
  };

  const next = () => {
    if (checkCode(holder.identityCode)) onConfirm({ holder, account }, getSignal());
  };

  return (
    <StepLayout
      step={1}
      title={t('cardsView.ordering.cardData.title')}
      footer={
        <PrimaryButton
          title={t('next')}
          handleClick={next}
          disabled={hasCodeError || !isHolderComplete(holder)}
          loading={loading}
        />
      }
    >
      <SelectReceiver orderer={orderer} isForOther={isForOther} onSelect={selectReceiver} />
      {isForOther && !isRepresented ? (
        <PersonDetailsForm
          extraCardInfo={holder}
          updateForm={editHolder}
          identityCodeError={hasCodeError}
          onBlur={() => checkCode(holder.identityCode)}
          onSubmit={next}
          acceptsAnyName
        />
      ) : (
        <FieldError message={hasCodeError && t('ovCard.orderNew.form.personalCodeError')} />
      )}
      {account ? <SelectAccount selectedAccount={account} setAccount={setAccount} eurAccountsOnly /> : null}
    </StepLayout>
  );
};
