// Loads what home consists of, then the screens that are one tap away from it.
import { features } from '@/app/features';
import { wait } from '@/core/wait';
import { AccountStatementView } from '@/features/accounts/routes';
import { cardsTab } from '@/features/cards/routes';
import { savingTab } from '@/features/deposits/routes';
import { loansTab } from '@/features/lending/routes';
import { HomeAdvertisements, HomeOffers } from '@/features/marketing/routes';
import { paymentsTab } from '@/features/payments/routes';

const screens = [
  HomeAdvertisements,
  HomeOffers,
  ...features.flatMap(({ loaders = [] }) => loaders),
  AccountStatementView,
  paymentsTab.screen,
  cardsTab.screen,
  loansTab.screen,
  savingTab.screen,
];

/** In milliseconds: lets a press through, since evaluating a screen's code keeps the phone busy. */
const PAUSE = 50;

/** One at a time, so that a request made by a tap doesn't queue behind all of them. */
export const prefetchScreens = async () => {
  for (const screen of screens) {
    await screen.prefetch();
    await wait(PAUSE);
  }
};
