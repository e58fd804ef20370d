// The Estonian texts and Day.js locale.
import 'dayjs/locale/et';
import { accounts } from './et/accounts';
import { auth } from './et/auth';
import { cards } from './et/cards';
import { creditCards } from './et/creditCards';
import { deposits } from './et/deposits';
import { lending } from './et/lending';
import { marketing } from './et/marketing';
import { payments } from './et/payments';
import { profiles } from './et/profiles';
import { saver } from './et/saver';
import { settings } from './et/settings';
import { shared } from './et/shared';
import { signing } from './et/signing';
import { standing } from './et/standing';
import { firstTexts } from './firstTexts';

export const et = {
  ...firstTexts.et,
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
