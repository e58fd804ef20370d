// The Russian texts, and the months and weekdays of the date library.
import 'dayjs/locale/ru';
import { intro } from './intro';
import { accounts } from './ru/accounts';
import { cards } from './ru/cards';
import { creditCards } from './ru/creditCards';
import { savings } from './ru/savings';
import { settings } from './ru/settings';
import { shared } from './ru/shared';

export const ru = {
  ...intro.ru,
  ...shared,
  ...accounts,
  ...cards,
  ...creditCards,
  ...savings,
  ...settings,
} as const;
