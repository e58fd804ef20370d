import { Events } from '@/core/events';
import { declareChange, makes } from '@/core/graphql/change';
import { OrderCreditCardMessageDocument } from './additional.generated';

export const orderCreditCardMessage = declareChange(OrderCreditCardMessageDocument, {
  means: ({ message }) => makes(message),
  touches: [Events.RELOAD_CARDS],
});
