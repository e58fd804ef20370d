// The step that asks whom a debit card is for, and which account it draws on.
import { type ComponentProps, useState } from 'react';
import { SelectAccount } from '@/banking/accounts/SelectAccount';
import { type CardHolder, identityCodeError, missingInHolder } from '@/banking/cards/cardHolder';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { canChooseReceiver, type Orderer, otherReceiverKey } from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';
import { useMissing } from '@/ui/form/useMissing';
import { type CardData, holderOf } from './debitOrderRules';

/**
 * The ref and error come from the step's missing-field check and go straight to the row, so a
 * receiver's error shows there.
 */
interface SelectReceiverProps extends Pick<ComponentProps<typeof PickerRow>, 'ref' | 'error'> {
  orderer: Orderer;
  isForOther: boolean;
  onSelect: (isForOther: boolean) => void;
}

const SelectReceiver = ({ orderer, isForOther, onSelect, ...field }: SelectReceiverProps) => {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const label = t('cardsView.ordering.confirmation.confirmButton');
  // Shared by the row and the options, so the chosen text reads the same in both.
  const titleOf = (isOther: boolean) => t(isOther ? otherReceiverKey(orderer) : 'ovCard.orderNew.toYourself');
  // The options use the booleans themselves as ids: false is the orderer, true the other person.
  // The row is disabled where the orderer has no choice, but still shows who the card is for.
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
  cardData: CardData;
  enter: (changes: Partial<CardData>) => void;
  loading: boolean;
  onConfirm: () => void;
}

/**
 * Holds no entries itself: each field sends only its own change through enter, and the values come
 * back in cardData.
 */
export const ReceiverAndAccountSelect = ({ orderer, cardData, enter, loading, onConfirm }: Props) => {
  const { t } = useTranslation();
  const { isForOther, other, account } = cardData;
  // A represented person is chosen but not typed in, so the form appears only for another receiver
  // of the other kinds of orderer.
  const isTyped = isForOther && orderer.kind !== 'represented';
  const holder = holderOf(cardData, orderer);
  // Typed details are checked field by field. Otherwise there are no fields to mark, so a problem
  // with the holder's identity code is filed under the receiver and appears on the picker row.
  const missing = useMissing<keyof CardHolder | 'receiver'>(
    isTyped
      ? missingInHolder(holder, t, { acceptsAnyName: true })
      : { receiver: identityCodeError(holder.identityCode, t) },
  );
  // One guarded action for both the button and the form's submit, so neither can go around the
  // check.
  const next = missing.guard(onConfirm);

  // The details form edits the other person, while the check above reads the holder derived from
  // all the card data. Without an account there is no account field.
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
        onSelect={(chosen) => enter({ isForOther: chosen })}
      />
      {isTyped ? (
        <PersonDetailsForm
          holder={other}
          setHolder={(typed) => enter({ other: typed })}
          missing={missing}
          onSubmit={next}
          acceptsAnyName
        />
      ) : null}
      {account ? (
        <SelectAccount
          selectedAccount={account}
          setAccount={(chosen) => enter({ account: chosen })}
          eurAccountsOnly
        />
      ) : null}
    </StepLayout>
  );
};
