import { declareChange, makes } from '@/core/changes/change';
import { Events } from '@/core/events';
import { AddDebitCardV2Document } from './order.generated';

/** It may change the contact address, and its fee the balance. */
export const addDebitCard = declareChange(AddDebitCardV2Document, {
  means: ({ addDebitCard: order }) => makes(order),
  touches: [Events.RELOAD_PROFILE, Events.RELOAD_CARDS],
});
