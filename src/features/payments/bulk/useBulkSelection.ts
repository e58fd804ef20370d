import { useState } from 'react';
import { listKeyOf } from '@/banking/payments/paymentLists';
import type { BankAccount } from '@/core/store/profileRecords';
import { type SortId, sortPayments } from '@/features/payments/sorting';
import { type Group, isSelectable, paidFrom } from './bulkRules';

/** Which payments of the group the user sees, by tab, account and order, and which of them are selected. */
export const useBulkSelection = ({ ordinary, joint }: Group, beginsWithJoint = false) => {
  const [prefersJoint, setPrefersJoint] = useState(beginsWithJoint);
  const [chosenAccount, setChosenAccount] = useState<BankAccount>();
  const [sortId, setSortId] = useState<SortId>('0');
  const [selectedKeys, setSelectedKeys] = useState<string[]>([]);

  // The chosen tab, unless only the other one has payments.
  const isJoint = joint.length > 0 && (prefersJoint || ordinary.length === 0);
  const ofTab = isJoint ? joint : ordinary;
  // Once the chosen account has no payment left, all accounts are shown again.
  const account = paidFrom(ofTab, chosenAccount).length > 0 ? chosenAccount : undefined;
  const listed = sortPayments(paidFrom(ofTab, account), sortId);
  const selectable = listed.filter(isSelectable);
  const selection = selectable.filter((payment) => selectedKeys.includes(listKeyOf(payment)));
  const isAllSelected = selection.length === selectable.length;

  const deselectAll = () => setSelectedKeys([]);

  return {
    isJoint,
    ofTab,
    account,
    sortId,
    listed,
    canSelect: selectable.length > 0,
    selection,
    isAllSelected,
    setSortId,
    deselectAll,
    showTab: (tab: { isJoint: boolean }) => {
      setPrefersJoint(tab.isJoint);
      deselectAll();
    },
    showAccount: (chosen?: BankAccount) => {
      setChosenAccount(chosen);
      deselectAll();
    },
    toggle: (key: string) =>
      setSelectedKeys((last) =>
        last.includes(key) ? last.filter((other) => other !== key) : [...last, key],
      ),
    toggleAll: () => setSelectedKeys(isAllSelected ? [] : selectable.map(listKeyOf)),
  };
};

export type BulkSelection = ReturnType<typeof useBulkSelection>;
