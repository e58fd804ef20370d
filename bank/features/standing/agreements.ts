// What standing orders and e-bill agreements have in common.
import type { Role } from '../../people/types.ts';
import { defineState } from '../../server/state.ts';
import { newId } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { executeOrFail } from '../payments/execution.ts';
import type { Order } from '../payments/orders.ts';
import { spendOwnLimit } from '../rights/limits.ts';

export const LONGEST_NAME = 25;

/** `hash` is the version that a change must name. */
export type Identity = {
  id: string;
  number: string;
  hash: string;
  containerId: string;
  /** The signatory whose limits its payments count against. */
  limitedBy?: Role;
};

export const payUnder = (world: World, { limitedBy }: Identity, payment: Order) =>
  executeOrFail(world, payment, () => limitedBy && spendOwnLimit(world, limitedBy, payment));

const counterOf = defineState((_: World) => ({ last: 410_200 }));

export const newIdentity = (world: World, prefix: string): Identity => {
  const id = String(++counterOf(world).last);
  return { id, number: `${prefix}-${id}`, hash: newId(), containerId: '' };
};

export const remove = <Item>(list: Item[], item: Item | undefined) => {
  if (item !== undefined && list.includes(item)) list.splice(list.indexOf(item), 1);
};
