// The Russian texts and Day.js locale.
import 'dayjs/locale/ru';
import { firstTexts } from './firstTexts';
import { accounts } from './ru/accounts';
import { auth } from './ru/auth';
import { cards } from './ru/cards';
import { creditCards } from './ru/creditCards';
import { deposits } from './ru/deposits';
import { lending } from './ru/lending';
import { marketing } from './ru/marketing';
import { payments } from './ru/payments';
import { profiles } from './ru/profiles';
import { saver } from './ru/saver';
import { settings } from './ru/settings';
import { shared } from './ru/shared';
import { signing } from './ru/signing';
import { standing } from './ru/standing';

/**
 * The spread is shallow: if two modules used the same top-level name, the later one would replace
 * the whole group instead of merging with it. A module with its own `languageSelection`, for
 * example, would drop the one from `firstTexts`. Top-level names therefore have to be unique
 * across the modules.
 */
export const ru = {
  ...firstTexts.ru,
  ...shared,
  ...accounts,
  ...auth,
  ...cards,
  ...creditCards,
  ...deposits,
  ...lending,
  ...marketing,
  ...payments,
  ...profiles,
  ...saver,
  ...settings,
  ...signing,
  ...standing,
} as const;
