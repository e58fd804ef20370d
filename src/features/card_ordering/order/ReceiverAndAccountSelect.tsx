// The step that asks whom a debit card is for, and which account it draws on.
import { type ComponentProps, useState } from 'react';
import { SelectAccount } from '@/banking/accounts/SelectAccount';
import { type CardHolder, emptyHolder, identityCodeError, missingInHolder } from '@/banking/cards/cardHolder';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { useAbortOnChange } from '@/core/graphql/useAbortOnChange';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import {
  accountHolder,
  canChooseReceiver,
  type Orderer,
  otherReceiverKey,
  resolveHolder,
} from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';
import { useMissing } from '@/ui/form/useMissing';
import type { DebitOrder } from './debitOrderRules';

interface SelectReceiverProps extends Pick<ComponentProps<typeof PickerRow>, 'ref' | 'error'> {
  orderer: Orderer;
  isForOther: boolean;
  onSelect: (isForOther: boolean) => void;
}

const SelectReceiver = ({ orderer, isForOther, onSelect, ...field }: SelectReceiverProps) => {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const label = t('cardsView.ordering.confirmation.confirmButton');
  const titleOf = (isOther: boolean) => t(isOther ? otherReceiverKey(orderer) : 'ovCard.orderNew.toYourself');
  return (
    <>
      <PickerRow
        {...field}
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
  /** What was entered when the step was last left. */
  order: Pick<DebitOrder, 'holder' | 'account'>;
  loading: boolean;
  /** The signal aborts when the user changes the entries or leaves the step. */
  onConfirm: (entries: Pick<DebitOrder, 'holder' | 'account'>, signal?: AbortSignal) => void;
}

export const ReceiverAndAccountSelect = ({ orderer, order, loading, onConfirm }: Props) => {
  const { t } = useTranslation();
  const { eurAccounts, user } = orderer;
  const currentNumber = useCurrentAccountsSelector()?.accountNumber;
  const wasEntered = order.holder.identityCode !== '';
  const [account, setAccount] = useState(
    (wasEntered && order.account) ||
      (eurAccounts.find(({ accountNumber }) => accountNumber === currentNumber) ?? eurAccounts[0]),
  );
  const isRepresented = orderer.kind === 'represented';
  const [isForOther, setForOther] = useState(
    wasEntered
      ? order.holder.identityCode !== user.identityCode
      : isRepresented && canChooseReceiver(orderer),
  );
  const isTyped = isForOther && !isRepresented;
  const [typed, setTyped] = useState(wasEntered && isTyped ? order.holder : emptyHolder);
  const other = isRepresented ? accountHolder(orderer) : typed;
  const holder = isForOther ? other : user;
  const getSignal = useAbortOnChange(
    JSON.stringify([resolveHolder(holder, orderer), account?.accountNumber]),
  );
  useBackStep({ hasEntries: isTyped && typed !== emptyHolder });
  const missing = useMissing<keyof CardHolder | 'receiver'>(
    isTyped
      ? missingInHolder(holder, t, { acceptsAnyName: true })
      : { receiver: identityCodeError(holder.identityCode, t) },
  );
  const next = missing.guard(() => onConfirm({ holder, account }, getSignal()));

  return (
    <StepLayout
      step={1}
      title={t('cardsView.ordering.cardData.title')}
      footer={
        <PrimaryButton
          title={t('next')}
          leadsOn
          handleClick={next}
          incomplete={missing.isIncomplete}
          loading={loading}
        />
      }
    >
      <SelectReceiver
        {...missing.at('receiver')}
        orderer={orderer}
        isForOther={isForOther}
        onSelect={setForOther}
      />
      {isTyped ? (
        <PersonDetailsForm
          holder={holder}
          setHolder={setTyped}
          missing={missing}
          onSubmit={next}
          acceptsAnyName
        />
      ) : null}
      {account ? <SelectAccount selectedAccount={account} setAccount={setAccount} eurAccountsOnly /> : null}
    </StepLayout>
  );
};
