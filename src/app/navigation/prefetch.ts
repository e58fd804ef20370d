// Loads what home consists of, then the screens that are one tap away from it.
import { features } from '@/app/features';
import { getState } from '@/core/store/store';
import { wait } from '@/core/wait';
import { AccountStatementView } from '@/features/accounts/routes';
import { cardsTab } from '@/features/cards/routes';
import { savingTab } from '@/features/deposits/routes';
import { loansTab } from '@/features/lending/routes';
import { HomeAdvertisements, HomeOffers } from '@/features/marketing/routes';
import { LastPaymentsView, paymentsTab } from '@/features/payments/routes';

const homeParts = [HomeAdvertisements, HomeOffers, ...features.flatMap(({ loaders = [] }) => loaders)];

const nextScreens = [
  AccountStatementView,
  LastPaymentsView,
  paymentsTab.screen,
  cardsTab.screen,
  loansTab.screen,
  savingTab.screen,
];

/** In milliseconds: lets a press through, since evaluating a screen's code keeps the phone busy. */
const PAUSE = 50;

/** In milliseconds: lets home render what it has just loaded. */
const SETTLING = 1000;

const isOpeningHome = () => {
  const { authentication, profile } = getState();
  return authentication.inProgress || (authentication.authenticated && !profile.profileLoaded);
};

/** Resolves once home is usable. */
const homeHasSettled = async () => {
  if (!isOpeningHome()) return;
  while (isOpeningHome()) await wait(SETTLING);
  await wait(SETTLING);
};

/** One at a time, so that a request made by a tap doesn't queue behind all of them. */
export const prefetchScreens = async () => {
  for (const part of homeParts) {
    await part.prefetch();
    await wait(PAUSE);
  }
  for (const screen of nextScreens) {
    await homeHasSettled();
    await screen.prefetch();
    await wait(PAUSE);
  }
};
