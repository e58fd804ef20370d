import { Events, emit } from '@/core/events';
import type { BankAccount } from '@/core/store/profileRecords';

/** Moves home's slider to an account that the user has chosen elsewhere. */
export const announceAccount = (account: BankAccount) => emit(Events.SWIPE_TO_ACCOUNT, account);
