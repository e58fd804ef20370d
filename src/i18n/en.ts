// The English texts. The date library speaks English by itself.
import { accounts } from './en/accounts';
import { cards } from './en/cards';
import { creditCards } from './en/creditCards';
import { savings } from './en/savings';
import { settings } from './en/settings';
import { shared } from './en/shared';
import { intro } from './intro';

export const en = {
  ...intro.en,
  ...shared,
  ...accounts,
  ...cards,
  ...creditCards,
  ...savings,
  ...settings,
} as const;
