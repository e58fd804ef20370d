import type { Feature } from '../server/feature.ts';
import { accounts } from './accounts/feature.ts';
import { auth } from './auth/feature.ts';
import { cardOrdering } from './card_ordering/feature.ts';
import { cards } from './cards/feature.ts';
import { creditCards } from './credit_cards/feature.ts';
import { deposits } from './deposits/feature.ts';
import { lending } from './lending/feature.ts';
import { marketing } from './marketing/feature.ts';
import { payments } from './payments/feature.ts';
import { profiles } from './profiles/feature.ts';
import { rights } from './rights/feature.ts';
import { saver } from './saver/feature.ts';
import { settings } from './settings/feature.ts';
import { signing } from './signing/feature.ts';
import { standing } from './standing/feature.ts';

/** Seeds run in this order, so a feature may build on the data of those before it. */
export const features: Feature[] = [
  auth,
  signing,
  profiles,
  accounts,
  payments,
  standing,
  cards,
  cardOrdering,
  creditCards,
  lending,
  deposits,
  saver,
  rights,
  settings,
  marketing,
];
