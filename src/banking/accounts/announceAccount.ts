// Tells every view that holds an account of its own which one the user has chosen elsewhere.
import { Events, emit } from '@/core/events';
import type { BankAccount } from '@/core/store/profileRecords';

export const announceAccount = (account: BankAccount) => {
  emit(Events.SET_CURRENT_ACCOUNT, account);
  emit(Events.SET_ACCOUNT_FOR_CONTEXT, account);
  emit(Events.SWIPE_TO_ACCOUNT, account);
};
