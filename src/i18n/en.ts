// The English texts. Day.js has English built in.

import { accounts } from './en/accounts';
import { auth } from './en/auth';
import { cards } from './en/cards';
import { creditCards } from './en/creditCards';
import { deposits } from './en/deposits';
import { lending } from './en/lending';
import { marketing } from './en/marketing';
import { payments } from './en/payments';
import { profiles } from './en/profiles';
import { saver } from './en/saver';
import { settings } from './en/settings';
import { shared } from './en/shared';
import { signing } from './en/signing';
import { standing } from './en/standing';
import { firstTexts } from './firstTexts';

/**
 * The parts are merged at the top level only, and a later one wins. If two of them had the key
 * "consents", the whole object of the earlier one would be gone, not just the texts they share.
 * Top-level keys must therefore be unique across the parts, firstTexts included. as const keeps
 * each text as a literal type.
 */
export const en = {
  ...firstTexts.en,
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
