/*
 * Declares the order of an extra credit card as a change that reloads the cards afterwards.
 */
import { declareChange, makes } from '@/core/changes/change';
import { Events } from '@/core/events';
import { OrderCreditCardMessageDocument } from './additional.generated';

export const orderCreditCardMessage = declareChange(OrderCreditCardMessageDocument, {
  means: ({ message }) => makes(message),
  touches: [Events.RELOAD_CARDS],
});
