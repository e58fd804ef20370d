/*
 * Decides how a new card starts out and plays the postal delivery of plastic ones. The demo event
 * gathers the plastic cards of the person's customers that are in an inactive state, moves each to
 * waiting for activation, clears its count of wrong codes, and reports its last digits and CVC.
 */
import type { Person } from '../../people/types.ts';
import type { DemoEvent } from '../../server/feature.ts';
import { defineState } from '../../server/state.ts';
import { DAY } from '../../server/values.ts';
import { type Card, cardsOf } from '../cards/cards.ts';

/** A virtual card can be activated at once; a plastic one is posted. */
export const dispatchOf = (isVirtual: boolean, now: number) =>
  isVirtual ? ({ isVirtual, state: 'CARD_WAITING_ACTIVATION' } as const) : { arrivesAt: now + 5 * DAY };

export const activationOf = defineState((_: Card) => ({ wrongCodes: 0, isCodeVerified: false }));

export const inactiveStates = [
  'CARD_ORDERED',
  'CARD_IN_PRODUCTION',
  'CARD_READY_FOR_USE',
  'CARD_WAITING_ACTIVATION',
];

export const isNewPlasticCard = ({ isVirtual, state }: Card) => !isVirtual && inactiveStates.includes(state);

const newCardsOf = ({ roles }: Person) =>
  roles.flatMap(({ customer }) => cardsOf(customer)).filter(isNewPlasticCard);

export const cardDeliveryEvent: DemoEvent = {
  label: 'receives the ordered cards by post',
  isFor: (person) => newCardsOf(person).length > 0,
  run: ({ person }) => {
    // CARD_WAITING_ACTIVATION is itself an inactive state, so a second run finds the same cards
    // and delivers them again.
    const cards = newCardsOf(person);
    for (const card of cards) {
      // The hash stays: an application that hasn't reloaded its cards can still activate this one.
      card.state = 'CARD_WAITING_ACTIVATION';
      activationOf(card).wrongCodes = 0;
    }
    const descriptions = cards.map(
      ({ number, cvc }) => `The card *${number.slice(-4)} has arrived; its CVC is ${cvc}.`,
    );
    // Joining an empty list gives an empty string, which falls through to the other message.
    return descriptions.join(' ') || 'No card has been ordered.';
  },
};
