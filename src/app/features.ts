// Every feature that has screens, links or loaders.
import type { Feature } from '@/banking/navigation/routes';
import { accounts } from '@/features/accounts/routes';
import { auth } from '@/features/auth/routes';
import { cardOrdering } from '@/features/card_ordering/routes';
import { cards } from '@/features/cards/routes';
import { creditCards } from '@/features/credit_cards/routes';
import { deposits } from '@/features/deposits/routes';
import { lending } from '@/features/lending/routes';
import { marketing } from '@/features/marketing/routes';
import { payments } from '@/features/payments/routes';
import { rights } from '@/features/rights/routes';
import { saver } from '@/features/saver/routes';
import { standing } from '@/features/standing/routes';

/**
 * Gathers the features' route objects into one list, so that code which needs them all can walk
 * through it without knowing each by name. A new feature needs both its import and its entry here;
 * without the entry, nothing that relies on this list finds it.
 */
export const features: Feature[] = [
  accounts,
  auth,
  cardOrdering,
  cards,
  creditCards,
  deposits,
  lending,
  marketing,
  payments,
  rights,
  saver,
  standing,
];
