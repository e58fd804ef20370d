// Events that several changes name in their `touches`.
import { Events } from '@/core/events';

/** Money has moved, or is held: between accounts, or to and from a card or a deposit. */
export const MONEY = [
  Events.RELOAD_PAYMENTS,
  Events.RELOAD_PROFILE,
  Events.RELOAD_CARDS,
  Events.RETECH_DEPOSITS,
];
