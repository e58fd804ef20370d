import { useState } from 'react';
import type { BankAccount } from '@/core/store/profileRecords';
import { type SortId, sortPayments } from '@/features/payments/sorting';
import { type Group, isSelectable, paidFrom } from './bulkRules';

/** Which payments of the group the user sees, by tab, account and order, and which of them are selected. */
export const useBulkSelection = ({ ordinary, joint }: Group, beginsWithJoint = false) => {
  const [prefersJoint, setPrefersJoint] = useState(beginsWithJoint);
  const [chosenAccount, setChosenAccount] = useState<BankAccount>();
  const [sortId, setSortId] = useState<SortId>('0');
  const [selectedIds, setSelectedIds] = useState<string[]>([]);

  // The chosen tab, unless only the other one has payments.
  const isJoint = joint.length > 0 && (prefersJoint || ordinary.length === 0);
  const ofTab = isJoint ? joint : ordinary;
  // Once the chosen account has no payment left, all accounts are shown again.
  const account = paidFrom(ofTab, chosenAccount).length > 0 ? chosenAccount : undefined;
  const listed = sortPayments(paidFrom(ofTab, account), sortId);
  const selectable = listed.filter(isSelectable);
  const selection = selectable.filter(({ id }) => selectedIds.includes(id));
  const isAllSelected = selection.length === selectable.length;

  const deselectAll = () => setSelectedIds([]);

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
    toggle: (id: string) =>
      setSelectedIds((last) => (last.includes(id) ? last.filter((other) => other !== id) : [...last, id])),
    toggleAll: () => setSelectedIds(isAllSelected ? [] : selectable.map(({ id }) => id)),
  };
};

export type BulkSelection = ReturnType<typeof useBulkSelection>;
