// The Estonian texts, and the months and weekdays of the date library.
import 'dayjs/locale/et';
import { accounts } from './et/accounts';
import { cards } from './et/cards';
import { creditCards } from './et/creditCards';
import { savings } from './et/savings';
import { settings } from './et/settings';
import { shared } from './et/shared';
import { intro } from './intro';

export const et = {
  ...intro.et,
  ...shared,
  ...accounts,
  ...cards,
  ...creditCards,
  ...savings,
  ...settings,
} as const;
