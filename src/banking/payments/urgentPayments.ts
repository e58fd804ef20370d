// Remembers which payments were entered as urgent on this phone, as the bank's lists don't tell.
import { digestOf } from '@/core/digestOf';
import { getParsedItem, setItemData } from '@/core/storage';

const keyOf = async (id: string) => `urgent-payment:${await digestOf(id)}`;

export const rememberUrgency = async (id: string, isUrgent: boolean) =>
  setItemData(await keyOf(id), String(isUrgent));

/** Undefined for a payment that was entered elsewhere. */
export const recallUrgency = async (id: string) =>
  (await keyOf(id)
    .then(getParsedItem<boolean>)
    .catch(() => null)) ?? undefined;
