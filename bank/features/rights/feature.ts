// Authorised persons, their rights and their limits.

import type { AccountSource } from '../../server/context.ts';
import type { Feature } from '../../server/feature.ts';
import { amount } from '../../server/money.ts';

const DAILY_LIMIT = 200_000;

const availableLimits = ({ account }: AccountSource) => ({ adaily: amount(DAILY_LIMIT, account.currency) });

export const rights: Feature = {
  resolvers: { BankAccount: { availableLimits }, AccountBalance: { availableLimits } },
};
