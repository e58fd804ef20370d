// Which payments this phone has entered as urgent: the bank's lists don't say.
import { getParsedItem, setItemData } from '@/core/storage';
import { markOf } from './paidRequests';

export const rememberUrgency = async (id: string, isUrgent: boolean) =>
  setItemData(await markOf('urgent-payment', id), String(isUrgent));

/** Undefined for a payment that was entered elsewhere. */
export const recallUrgency = async (id: string) =>
  (await getParsedItem<boolean>(await markOf('urgent-payment', id)).catch(() => null)) ?? undefined;
