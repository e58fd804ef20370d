/*
 * Shows the list rows in their states: plain, failed, new, loading, folded, open and selected.
 * Most samples are fixed, but the two selectable lists work. They draw the same accounts and share
 * one selected id, which Rows holds, so a choice made in either list is passed down to both. The
 * remaining button does nothing when pressed.
 */
import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import CircleQuestionMarkIcon from 'lucide/dist/esm/icons/circle-question-mark.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useState } from 'react';
import { noop } from '@/core/values';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { LabelValue } from '@/ui/lists/LabelValue';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { SelectableListItemRow } from '@/ui/lists/SelectableListItemRow';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Specimen } from './Specimen';

/**
 * The field names match the props of both selectable rows, because each item is spread into them
 * whole. The ids serve as React keys and as the value of the selection, so they must be unique.
 */
const accounts = [
  { id: 1, title: 'Everyday account', details: 'EE38 7777 1234 5678 9012' },
  { id: 2, title: 'Savings', details: 'EE91 7777 9876 5432 1098' },
];
/**
 * Much longer than the other values, so it shows what LabelValue does with a text that cannot
 * stand on one line beside its label.
 */
const purpose = 'Invoice 2026-0415 for the repair of the kitchen tap and the hot water pipe in April';

/**
 * setAccount is handed over as it is, so a row must call onSelected with its item's id, not with
 * its index. Choosing Savings calls setAccount(2); then `item.id === account` holds for the second
 * item in both lists and for no other, which keeps the choice single.
 */
export const Rows = () => {
  // Holds an id and not an index. Ids start at 1 here, so the first account is selected at the
  // start; a 0 would match no row and leave both lists without a selection.
  const [account, setAccount] = useState(1);
  return (
    <>
      <Specimen name="StateWithIcon">
        <StateWithIcon title="Everyday account" details="1 204,50 EUR" icon={<Icon icon={WalletIcon} />} />
        <StateWithIcon
          title="Declined payment"
          details="Not enough money"
          icon={<Icon icon={ArrowRightLeftIcon} />}
          error
        />
        <StateWithIcon
          title="Bonus card"
          details="Order it in a minute"
          icon={<Icon icon={GiftIcon} />}
          isNew
        />
        <StateWithIcon title="Loading" icon={<Icon icon={CreditCardIcon} />} loading />
        <StateWithIcon
          title="Savings goal"
          details="A new bicycle"
          showLeftIcon={false}
          hideRightIcon
          rightSideElement={<SmallSideButton title="Change" onPress={noop} />}
          isRegularType={false}
        />
      </Specimen>
      <Specimen name="AccordionButton">
        <AccordionButton
          title="What does it cost?"
          icon={<Icon icon={CircleQuestionMarkIcon} />}
          details="Nothing. Payments in euros are free of charge in Estonia and Europe."
        />
        <AccordionButton
          title="Open at first"
          showLeftIcon={false}
          subTitle="With details"
          isOpen
          details="Here."
        />
      </Specimen>
      <Specimen name="LabelValue">
        <Paper style={{ paddingHorizontal: 16 }}>
          <LabelValue label="Beneficiary" value="Mari Maasikas" />
          <LabelValue label="Description" value={purpose} />
          <LabelValue label="Daily limit" value="500,00 EUR" valueDetail="320,00 EUR left" />
          <LabelValue label="Card" value="•••• 4821" icon={<Icon icon={CreditCardIcon} size={18} />} />
        </Paper>
      </Specimen>
      <Specimen name="SelectableListItem">
        <Paper>
          {accounts.map((item) => (
            <SelectableListItem
              key={item.id}
              {...item}
              isSelected={item.id === account}
              onSelected={setAccount}
            />
          ))}
        </Paper>
      </Specimen>
      <Specimen name="SelectableListItemRow">
        <Paper style={{ paddingHorizontal: 12 }}>
          {accounts.map((item) => (
            <SelectableListItemRow
              key={item.id}
              {...item}
              isSelected={item.id === account}
              onSelected={setAccount}
            />
          ))}
        </Paper>
      </Specimen>
    </>
  );
};
